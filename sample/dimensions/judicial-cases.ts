import type { CaseFlow, CaseRecord, JudicialCase as CaseReply } from '../../src/api/judicial'
import { casesOf, enforcedOn, placesInCase, titleOf, traceOf, type JudicialCase } from '../world/cases'
import type { Company, Party } from '../world/entities'
import { hasPage } from '../world/links'
import { courtRecords } from './court-records'
import { courtsOf } from './disputes'
import { enforcement } from './enforcement'
import { evaluations } from './evaluations'
import { judgements } from './judgements'
import { RecordList, type Dimensions, type Row } from './record-list'

/** A case writes amounts out. */
const inYuan = (field: string, value: unknown) =>
  /Money$/.test(field) && value ? `${String(value)}元` : value

type TextField = Exclude<keyof CaseRecord, 'id' | 'dataDim' | 'dataDimCn' | 'case_time'>

/** How a case names the records of a company's dimensions, and which fields it takes from them. */
const recordKinds: Record<string, { dim: string; name: string; texts: Partial<Record<TextField, string>> }> =
  {
    courtLian: { dim: 'laxx', name: '立案信息', texts: {} },
    courtNotice: { dim: 'ktgg', name: '开庭公告', texts: {} },
    court: { dim: 'fygg', name: '法院公告', texts: { type: 'type' } },
    judgement: { dim: 'cpws', name: '裁判文书', texts: { result_content: 'result' } },
    zxz: { dim: 'bzxr', name: '被执行人', texts: { defendant: 'entityName', defendant_price: 'execMoney' } },
    dishonesty: {
      dim: 'sxr',
      name: '失信被执行人',
      texts: { defendant: 'entityName', performance: 'performance', disrupt_type_name: 'disruptTypeName' },
    },
    xzgxfxz: { dim: 'xzgxf', name: '限制高消费', texts: { defendant: 'entName' } },
    zb: {
      dim: 'bzxr_end',
      name: '终本案件',
      texts: { defendant: 'entityName', exec_money: 'execMoney', defendant_price: 'unexecMoney' },
    },
    inquiryEvaluation: { dim: 'xjpg', name: '询价评估', texts: {} },
  }

/** Where records are once they are past. A case goes on telling of them. */
const pastCodes: Record<string, string> = {
  zxz: 'ls',
  dishonesty: 'dishonestyHistory',
  xzgxfxz: 'xzgxfls',
  zb: 'zbls',
}

const civil = new Set(['courtLian', 'courtNotice', 'court', 'judgement'])

/** Where those records are. */
const sources: Dimensions = {
  ...courtRecords,
  ...enforcement,
  ...evaluations,
  ...judgements,
}

interface Trace {
  code: string
  date: string
  record: CaseRecord
}

/** What other records tell of a case, newest first: those of the company, and what is enforced against the defendant. */
function tracesOf(judicialCase: JudicialCase, subject: Party): Trace[] {
  const debtor = hasPage(judicialCase.defendant) ? judicialCase.defendant : subject
  return Object.entries(recordKinds)
    .flatMap(([kind, { dim, name, texts }]) =>
      [kind, pastCodes[kind] ?? []].flat().flatMap((code) => {
        const owner = civil.has(code) ? subject : debtor
        const records = new RecordList(sources[code]!, owner, code)
        return placesInCase(judicialCase, owner, code).map((index): Trace => {
          const { date } = traceOf(owner, code, index)!
          const row = records.record(`${code}-${index}`) as Row
          const fields = Object.entries(texts).map(([field, source]) => [field, inYuan(source, row[source])])
          const id = owner === subject ? row.id : `${owner.id}~${String(row.id)}`
          const record = { id, dataDim: dim, dataDimCn: name, case_time: date, ...Object.fromEntries(fields) }
          return { code, date, record: record as CaseRecord }
        })
      }),
    )
    .sort((one, other) => other.date.localeCompare(one.date))
}

const sides = (first: [string, Party], second: [string, Party]) => ({
  process_accuser: [{ entity_type: first[0], entity_name: first[1].name }],
  process_defendant: [{ entity_type: second[0], entity_name: second[1].name }],
})

interface Stage extends CaseFlow {
  date: string
}

/** The proceedings of a case, newest first. */
function stagesOf(judicialCase: JudicialCase, subject: Party): Stage[] {
  const { id, plaintiff, defendant, cause, filed, number, appeal, enforcementNumber } = judicialCase
  const traces = tracesOf(judicialCase, subject)
  const isLate = ({ date }: Trace) => Boolean(appeal && date > appeal.date)
  const enforced = traces.filter(({ code }) => !civil.has(code))
  const decided = traces.filter(({ code }) => civil.has(code))
  const court = courtsOf(judicialCase)
  const stage = (name: string, date: string, code: string, courtName: string, records: Trace[]) => ({
    vid: `${id}-${name}`,
    date,
    process_name: { case_process: name },
    process_case_code: code,
    process_case_cause: { case_cause: cause },
    process_courtFirst: { court_name: courtName },
    process_data: records.map(({ record }) => record),
  })
  const stages: Stage[] = [
    {
      ...stage(
        '民事一审',
        filed,
        number,
        court.first,
        decided.filter((trace) => !isLate(trace)),
      ),
      ...sides(['原告', plaintiff], ['被告', defendant]),
    },
  ]
  if (appeal)
    stages.unshift({
      ...stage('民事二审', appeal.date, appeal.number, court.second, decided.filter(isLate)),
      ...sides(['上诉人', defendant], ['被上诉人', plaintiff]),
    })
  if (enforced.length)
    stages.unshift({
      ...stage('首次执行', enforcedOn(judicialCase), enforcementNumber!, court.first, enforced),
      ...sides(['申请执行人', plaintiff], ['被执行人', defendant]),
    })
  return stages
}

const kindsOf = (stages: Stage[]) => [
  '民事案件',
  ...(stages[0]!.process_name?.case_process === '首次执行' ? ['执行案件'] : []),
]

export function caseReply(judicialCase: JudicialCase, subject: Party): CaseReply {
  const stages = stagesOf(judicialCase, subject)
  return {
    case_title: titleOf(judicialCase),
    case_typeAll: kindsOf(stages).join('、'),
    case_data_dim_cn: [
      ...new Set(stages.flatMap(({ process_data = [] }) => process_data.map(({ dataDimCn }) => dataDimCn))),
    ],
    case_flows: stages,
  }
}

const joined = (texts: (string | undefined)[]) => [...new Set(texts.filter(Boolean))].join('、')

function caseRow(judicialCase: JudicialCase, company: Company): Row {
  const { id, plaintiff, cause, amount } = judicialCase
  const stages = stagesOf(judicialCase, company)
  const isEnforced = kindsOf(stages).length > 1
  const point = ({ date, process_name }: Stage) => `${date} ${process_name?.case_process}`
  return {
    caseTitle: titleOf(judicialCase),
    typeAll: kindsOf(stages).join('、'),
    caseIdentity: (plaintiff === company ? ['原告', '申请执行人'] : ['被告', '被执行人'])
      .slice(0, isEnforced ? 2 : 1)
      .join('、'),
    caseCodeAll: joined(stages.map(({ process_case_code }) => process_case_code)),
    caseCause: cause,
    casePrice: amount ? `${amount.toLocaleString('en-US')}元` : '',
    courtAll: joined(stages.map(({ process_courtFirst }) => process_courtFirst?.court_name).reverse()),
    processFirst: point(stages.at(-1)!),
    processLast: point(stages[0]!),
    queryVid: id,
  }
}

const made = new Map<Company, Row[]>()

/** Each row takes a look at all that the company has of its case. */
function caseRows(company: Company) {
  if (!made.has(company))
    made.set(
      company,
      casesOf(company).map((one) => caseRow(one, company)),
    )
  return made.get(company)!
}

export const judicialCases: Dimensions = {
  sfaj: {
    countRows: (company) => casesOf(company).length,
    rows: caseRows,
  },
}
