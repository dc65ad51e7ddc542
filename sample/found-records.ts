import { setImmediate as nextTurn } from 'node:timers/promises'
import type { FoundDocument } from '../src/api/judicial'
import type { FoundRisk, FoundRisks, RiskFilter, RiskType } from '../src/api/risk-scan'
import { comparable, marked, wordsOf } from './company-search'
import { dimensions, recordsOf } from './dimensions'
import type { Row } from './dimensions/record-list'
import { findDocument } from './dimensions/related-documents'
import { findOrder } from './orders'
import { pageOf } from './paging'
import { companies, established } from './world'
import { traceOf, type JudicialCase } from './world/cases'
import { isCompany, type Party } from './world/entities'
import { findCompany, findPerson, hasPage } from './world/links'
import { regionName, regionPath } from './world/regions'

/** A field of the search takes a field of the company's record, or is made of it. */
type Source = string | ((row: Row, subject: Party, judicialCase?: JudicialCase) => unknown)

interface FoundKind {
  name: string
  /** Dimension in which a company has these records. */
  code: string
  date: string
  fields: Record<string, Source>
  /** What takes long to make and is made only for the rows that are shown. */
  details?: Record<string, Source>
}

const nameOf = (_: Row, { name }: Party) => name

interface Side {
  standPointCn: string
  roleList: { entityName: string }[]
}
/** Who stands on the first or second side of a case. */
const side =
  (field: string, index: number): Source =>
  (row) =>
    (row[field] as Side[])[index]?.roleList.map(({ entityName }) => entityName) ?? []
const sidesIn = (field: string) => ({ applicant: side(field, 0), defendant: side(field, 1) })

const listing: FoundKind['fields'] = {
  entity_name: nameOf,
  inreason: 'inReason',
  exec_org: 'inRegOrg',
  risk_date: 'inDate',
}

const enforced: FoundKind['fields'] = {
  entity_name: nameOf,
  risk_doc_code: 'caseCode',
  exec_org: 'courtName',
  risk_date: 'regDate',
}

/** The sides as the document itself names them. */
const rolesIn =
  (field: 'entityName' | 'roleName'): Source =>
  ({ id }, subject) =>
    findDocument(subject, String(id))
      ?.roleList?.filter(({ workUnit }) => !workUnit)
      .map((role) => role[field])

export const foundKinds: Record<RiskType, FoundKind> = {
  dishonesty: {
    name: '失信被执行人',
    code: 'dishonesty',
    date: 'publishDate',
    fields: {
      ...enforced,
      performance: 'performance',
      gist_code: 'gistId',
      publish_date: 'publishDate',
    },
  },
  executed: {
    name: '被执行人',
    code: 'zxz',
    date: 'regDate',
    fields: { ...enforced, risk_price: 'execMoney' },
  },
  case_end: {
    name: '终本案件',
    code: 'zb',
    date: 'publishDate',
    fields: {
      ...enforced,
      risk_price: 'execMoney',
      unexec_money: 'unexecMoney',
      reg_date: 'regDate',
      risk_date: 'publishDate',
    },
  },
  judgement: {
    name: '裁判文书',
    code: 'judgement',
    date: 'judgeDate',
    fields: {
      title: 'title',
      risk_doc_code: 'caseCode',
      case_cause: 'reason',
      judge_date: 'judgeDate',
      publish_date: 'publishDate',
    },
    details: { related_entity: rolesIn('entityName'), related_entity_role: rolesIn('roleName') },
  },
  court_notice: {
    name: '开庭公告',
    code: 'courtNotice',
    date: 'openTime',
    fields: {
      risk_doc_code: 'caseCode',
      ...sidesIn('roleGroupList'),
      case_cause: 'caseCause',
      exec_org: 'court',
      risk_date: 'openTime',
    },
  },
  court_lian: {
    name: '立案信息',
    code: 'courtLian',
    date: 'regDate',
    fields: {
      risk_doc_code: 'caseCode',
      ...sidesIn('parties'),
      case_cause: 'caseReason',
      risk_date: ({ regDate }) => String(regDate).slice(0, 10),
    },
  },
  bankruptcy: {
    name: '破产重整',
    code: 'bankruptcyOpenCase',
    date: 'publicationDate',
    fields: {
      risk_doc_code: 'caseCode',
      defendant: (_, { name }) => [name],
      applicant: ({ applicantList }) =>
        Array.isArray(applicantList)
          ? applicantList.map(({ entityName }: { entityName: string }) => entityName)
          : [],
      case_type: 'caseType',
      exec_org: 'court',
      risk_date: 'publicationDate',
    },
  },
  court: {
    name: '法院公告',
    code: 'court',
    date: 'publishDate',
    fields: {
      risk_doc_code: (_row, _subject, judicialCase) => judicialCase?.number,
      ...sidesIn('roleGroupList'),
      type: 'type',
      exec_org: 'court',
      publish_date: 'publishDate',
    },
  },
  court_auction: {
    name: '司法拍卖',
    code: 'justiceAuction',
    date: 'aucdate',
    fields: {
      title: 'title',
      risk_price: 'startPrice',
      exec_org: 'courtname',
      related_entity: (_, { name }) => [name],
      risk_date: 'aucdate',
    },
  },
  case_abnormal: { name: '经营异常', code: 'dataCaseAbnormity', date: 'inDate', fields: listing },
  admin_punishment: {
    name: '行政处罚',
    code: 'punishmentXzcf',
    date: 'penaltyDate',
    fields: {
      risk_doc_code: 'docNo',
      exec_org: 'penaltyOrg',
      content: 'illegalFact',
      entity_name: nameOf,
      risk_date: 'penaltyDate',
    },
  },
  limit_consume: {
    name: '限制高消费',
    code: 'xzgxfxz',
    date: 'publishDate',
    fields: {
      risk_doc_code: 'caseCode',
      entity_name: 'entityName',
      related_entity: (_, { name }) => [name],
      applicant: ({ applicant }) => [applicant],
      risk_date: 'regDate',
      publish_date: 'publishDate',
      pdf_url: ({ caseCode, courtName, entityName, regDate, applicant }, { name }) =>
        `https://court.example.com/order.pdf?${new URLSearchParams({
          kind: 'limit',
          company: name,
          person: String(entityName),
          number: String(caseCode),
          court: String(courtName),
          applicant: String(applicant),
          date: String(regDate),
        })}`,
    },
  },
  tax_illegal: {
    name: '税收违法',
    code: 'taxBreakLaw',
    date: 'evalDate',
    fields: { entity_name: nameOf, eval_reason: 'evalReason', illegal: 'illegal', eval_date: 'evalDate' },
  },
  tax_arrears: {
    name: '欠税公告',
    code: 'taxOwn',
    date: 'evalDate',
    fields: {
      entity_name: nameOf,
      tax_type: 'taxType',
      risk_price: 'taxSum',
      tax_sum_new: 'taxSumNew',
      eval_date: 'evalDate',
    },
  },
  tax_abnormal: {
    name: '非正常户',
    code: 'taxAbnormal',
    date: 'evalDate',
    fields: { entity_name: nameOf, eval_date: 'evalDate' },
  },
  xjpg: {
    name: '询价评估',
    code: 'inquiryEvaluation',
    date: 'publishDate',
    fields: {
      risk_doc_code: 'caseCodeWash',
      property_right: 'propertyRight',
      risk_price: 'result',
      related_entity: (_, { name }) => [name],
      // The search has these two the other way round.
      applicant: (_, { name }) => [name],
      defendant: (_row, _subject, judicialCase) => (judicialCase ? [judicialCase.plaintiff.name] : []),
      exec_org: 'court',
      publish_date: 'publishDate',
    },
  },
  violation: {
    name: '严重违法',
    code: 'dataCaseSeriousBreakLaw',
    date: 'inDate',
    fields: listing,
  },
}

interface Found {
  type: RiskType
  subject: Party
  row: Row
  judicialCase?: JudicialCase
  /** What is searched, as it is compared. */
  text: string
  date: string
  year: string
  /** Code of the province. */
  region: string
}

const read = (
  source: Source,
  { row, subject, judicialCase }: Pick<Found, 'row' | 'subject' | 'judicialCase'>,
) => (typeof source === 'string' ? row[source] : source(row, subject, judicialCase))

const readAll = (fields: Record<string, Source>, found: Pick<Found, 'row' | 'subject' | 'judicialCase'>) =>
  Object.fromEntries(Object.entries(fields).map(([field, source]) => [field, read(source, found)]))

/** Fields in which words are looked for and marked. */
const searched = [
  'entity_name',
  'risk_doc_code',
  'gist_code',
  'title',
  'applicant',
  'defendant',
  'related_entity',
]

function foundIn(subject: Party, type: RiskType): Found[] {
  const { code, date, fields } = foundKinds[type]
  if (!dimensions[code]) return []
  const records = recordsOf(subject, code)
  return records.page().map((row, index) => {
    const trace = traceOf(subject, code, index)
    const judicialCase = trace?.judicialCase
    const district = judicialCase?.region ?? (isCompany(subject) ? subject.region : '')
    const texts = readAll(fields, { row, subject, judicialCase })
    const day = String(row[date] || trace?.date || '')
    return {
      type,
      subject,
      row,
      judicialCase,
      text: comparable(searched.flatMap((field) => texts[field] ?? []).join('\n')),
      date: day,
      year: day.slice(0, 4),
      region: district && regionPath(district)[0]!,
    }
  })
}

const subjects = [...companies, ...established.persons]
const known = new Map<Party, Found[]>()

/** What can be found of a company or person. It is made once. */
function foundOf(subject: Party) {
  const found =
    known.get(subject) ?? Object.keys(foundKinds).flatMap((type) => foundIn(subject, type as RiskType))
  known.set(subject, found)
  return found
}

/** Makes what can be found before somebody searches. Other requests are answered in between. */
export async function prepareSearch() {
  for (const subject of subjects) {
    foundOf(subject)
    await nextTurn()
  }
}

/** Both sides of a case have its records; a search finds them once. */
function withoutTwins(found: Found[]) {
  const seen = new Set<string>()
  return found.filter(({ type, judicialCase, date, row, subject }) => {
    const key = `${type} ${judicialCase ? `${judicialCase.id} ${date}` : `${subject.id} ${String(row.id)}`}`
    return !seen.has(key) && seen.add(key)
  })
}

/** Whether those who are meant stand on the other side of the case than whose record it is. */
const isOnlyAgainst = ({ subject, judicialCase }: Found, isMeant: (party: Party) => boolean) =>
  !isMeant(subject) && judicialCase && [judicialCase.plaintiff, judicialCase.defendant].some(isMeant)

/** The records in which all the words occur, newest first. Of whom they name, they are those of the own page. */
function findRecords(keyword: string, only?: RiskType) {
  const words = wordsOf(keyword)
  const has = (text: string) => words.length > 0 && words.every((word) => text.includes(word))
  const isNamed = (party: Party) => hasPage(party) && has(comparable(party.name))
  const isOfOtherSide = (found: Found) => isOnlyAgainst(found, isNamed)
  const found = subjects
    .flatMap(foundOf)
    .filter((one) => (!only || one.type === only) && has(one.text) && !isOfOtherSide(one))
  return withoutTwins(found).sort((one, other) => other.date.localeCompare(one.date))
}

const separator = '~'

/** Names a record and whose it is. */
const idOf = ({ subject, row }: Found) => `${subject.id}${separator}${String(row.id)}`

/** Whose a record is that a page asks for: the search says so itself, otherwise the order does. */
export function ownerOf(id: string, orderNo: string): { subject?: Party; id: string } {
  const [owner, own] = id.split(separator)
  return own
    ? { subject: findCompany(owner!) ?? findPerson(owner!), id: own }
    : { subject: findOrder(orderNo)?.subject, id }
}

function highlightOf(fields: Row, words: string[]): FoundRisk['highlight'] {
  const entries = searched.flatMap((field): [string, string | string[] | number[]][] => {
    const value = fields[field] as string | string[] | undefined
    if (!Array.isArray(value)) {
      const markup = value && marked(value, words)
      return markup ? [[field, markup]] : []
    }
    const hits = value.flatMap((item, index) => {
      const markup = marked(String(item), words)
      return markup ? [{ markup, index }] : []
    })
    if (!hits.length) return []
    return [
      [field, hits.map(({ markup }) => markup)],
      [`${field}_index`, hits.map(({ index }) => index)],
    ]
  })
  return entries.length ? Object.fromEntries(entries) : undefined
}

function foundRow(found: Found, words: string[]): FoundRisk {
  const { fields, details } = foundKinds[found.type]
  const texts = readAll({ ...fields, ...details }, found)
  return { ...texts, risk_type: found.type, data_id: idOf(found), highlight: highlightOf(texts, words) }
}

const filterFields = { region: 'region', risk_type: 'type', year: 'year' } as const
type FilterField = keyof RiskFilter

const fits = (found: Found, filter: RiskFilter, except?: FilterField) =>
  (Object.keys(filterFields) as FilterField[]).every(
    (field) => field === except || !filter[field] || found[filterFields[field]] === filter[field],
  )

const entryNames: Record<FilterField, (code: string) => string> = {
  region: regionName,
  risk_type: (code) => foundKinds[code as RiskType].name,
  year: (code) => `${code}年`,
}

/** What one filter offers: everything that the other filters leave. */
function entriesOf(field: FilterField, found: Found[], filter: RiskFilter) {
  const counts = new Map<string, number>()
  for (const one of found) {
    const code = one[filterFields[field]]
    if (code && fits(one, filter, field)) counts.set(code, (counts.get(code) ?? 0) + 1)
  }
  return [...counts]
    .map(([code, count]) => ({ code, name: entryNames[field](code), count }))
    .sort((one, other) =>
      field === 'year' ? Number(other.code) - Number(one.code) : other.count - one.count,
    )
}

/** What the risk search finds. */
export function searchRisks(
  keyword: string,
  filter: RiskFilter,
  page: number,
  size: number,
): Omit<FoundRisks, 'orderNo'> {
  const found = findRecords(keyword)
  const rows = found.filter((one) => fits(one, filter))
  return {
    list: pageOf(rows, page, size).map((one) => foundRow(one, wordsOf(keyword))),
    total: rows.length,
    aggregation: {
      region: entriesOf('region', found, filter),
      risk_type: entriesOf('risk_type', found, filter),
      year: entriesOf('year', found, filter),
    },
  }
}

/**
 * The judgement documents about a party or with a case number, as the search for them lists them. Who has no page
 * has no records either: those of the other side don't say where they stood and how it ended for them.
 */
export function searchDocuments(keyword: string): FoundDocument[] {
  const words = wordsOf(keyword)
  const isNamed = ({ name }: Party) => words.every((word) => comparable(name).includes(word))
  return findRecords(keyword, 'judgement').map((found) => {
    const { title, caseCode, standPoint, winLosse, reason, judgeDate, publishDate } =
      found.row as unknown as FoundDocument
    const standing = isOnlyAgainst(found, isNamed)
      ? { standPoint: '', winLosse: '' }
      : { standPoint, winLosse }
    return { docId: idOf(found), title, caseCode, ...standing, reason, judgeDate, publishDate }
  })
}
