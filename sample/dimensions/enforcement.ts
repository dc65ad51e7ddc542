import { placesInCase } from '../world/cases'
import { isCompany, noEntityId, type Party } from '../world/entities'
import { linksOf } from '../world/links'
import type { Maker, RecordSource } from '../world/makers'
import { courtsOf, disputeOf, inYuan } from './disputes'
import type { Dimension, Dimensions, Fields } from './record-list'

/** A judgement that a court enforces. */
const enforced: Fields = {
  caseCode: 'executionCase',
  caseUniqueId: 'caseId',
  entityName: 'subject',
  entid: 'subjectId',
  entityId: 'subjectCode',
  execMoney: 'caseAmount',
  courtName: 'court',
  regDate: 'enforcedOn',
}

const executions = (states: string[]): Dimension => ({
  fields: { ...enforced, caseState: states, relateType: ['案件当事人', '被执行人'] },
})

const finalCase: Fields = {
  ...enforced,
  unexecMoney: 'unpaidAmount',
  publishDate: 'dateAfter',
  caseState: ['终结本次执行'],
}

const isPaidInPart = ({ index }: RecordSource) => index % 2 === 0
const unpaid: Maker = (source) => (isPaidInPart(source) ? '部分未履行' : '全部未履行')

const conducts = ['有履行能力而拒不履行生效法律文书确定义务', '违反财产报告制度', '违反限制消费令']
const conduct: Maker = ({ index }) => conducts[index % 3]

const dishonesty = (states: string[], exitDate: Fields[string] = 'dateOfEnd'): Fields => ({
  ...enforced,
  status: states,
  publishDate: 'dateAfter',
  partyTypeName: ({ subject }) => (subject.isPerson ? '自然人' : '企业法人'),
  areaName: 'region',
  // The last judgement is the one that a court enforces.
  gistId: (source) => disputeOf(source).appeal?.number ?? disputeOf(source).number,
  gistUnit: (source) => courtsOf(disputeOf(source))[disputeOf(source).appeal ? 'second' : 'first'],
  relateType: conduct,
  disruptTypeName: conduct,
  performedPart: (source) => (isPaidInPart(source) ? '部分履行' : '未履行'),
  unPerformPart: unpaid,
  performance: unpaid,
  duty(source) {
    const { plaintiff, amount } = disputeOf(source)
    return `向${plaintiff.name}支付${amount ? inYuan(amount) : '案款'}，并加倍支付迟延履行期间的债务利息`
  },
  exitDate,
})

/** The company for which somebody is limited. */
const companyOf = (subject: Party) => (isCompany(subject) ? subject : linksOf(subject)[0]?.company)

const limit: Fields = {
  caseCode: 'executionCase',
  caseUniqueId: 'caseId',
  entName: 'representative',
  // The backend writes parties as JSON, as one record or as a plain name.
  relatedList({ subject, index }) {
    const { name, id } = companyOf(subject) ?? subject
    return index % 3 === 1 ? name : JSON.stringify([{ ent_name: name, ent_id: id, ent_type: '2' }])
  },
  applicationList: (source) => {
    const { name, id, isPerson } = disputeOf(source).plaintiff
    return [{ entityName: name, entityId: id, entityType: isPerson ? '1' : '2' }]
  },
  court: 'court',
  regDate: 'enforcedOn',
  publishDate: 'dateAfter',
  // The courts' own list names the same people in plain texts.
  entityName: 'representative',
  personid: ({ subject }) => (isCompany(subject) ? (subject.representative?.id ?? noEntityId) : subject.id),
  entityId: 'representativeCode',
  companyInfo: ({ subject, index }) => (index % 4 === 1 ? '' : companyOf(subject)?.name),
  company: ({ subject }) => companyOf(subject)?.name,
  applicant: (source) => disputeOf(source).plaintiff.name,
  courtName: 'court',
}

const partyIn = ({ name, id, isPerson }: Party) => ({ ent_name: name, entid: id, ent_type: isPerson ? 1 : 2 })

/** A limit in full. */
const order: Fields = {
  headerName: 'representative',
  applicationList: (source) => [partyIn(disputeOf(source).plaintiff)],
  relateList: ({ subject }) => [partyIn(subject)],
}

/** Whether somebody stands, or stood, on the courts' public list for a debt, and where its documents are. */
export const publicity: Fields = {
  status({ judicialCase, subject }) {
    const isOn = (code: string) => placesInCase(judicialCase!, subject, code).length > 0
    return isOn('dishonesty') ? '未下架' : isOn('dishonestyHistory') ? '已下架' : '无失信'
  },
  bzxrGistId: ({ code, index }) => `${code}-${index}`,
  sxrGistId: () => '',
  isRelateCourtDoc: () => 1,
}

const lists = {
  zxz: executions(['执行中']),
  ls: executions(['执行完毕', '终结执行']),
  zb: { fields: finalCase },
  zbls: { fields: finalCase },
  dishonesty: { fields: dishonesty(['已立案', '执行中']) },
  dishonestyHistory: { fields: dishonesty(['已结案'], ({ daysLater }) => daysLater(700)) },
  xzgxfxz: { fields: limit, details: order },
  xzgxfls: { fields: limit, details: order },
} satisfies Dimensions

/** The same records as the judicial pages ask for them, with their number under a key of its own. */
const grouped = (code: keyof typeof lists, countKey: string): Dimension => ({
  ...lists[code],
  countedAs: code,
  place: 'group',
  counts: (count) => ({ [countKey]: count }),
})

/** What courts enforce against somebody, and what became of it. */
export const enforcement: Dimensions = {
  ...lists,
  bzxrList: { countedAs: 'zxz', place: 'group', fields: { ...lists.zxz.fields, ...publicity } },
  zxzList: grouped('zxz', 'bzxrzxzCount'),
  lsList: grouped('ls', 'bzxrlsCount'),
  zbList: grouped('zb', 'bzxrzbCount'),
  zblsList: grouped('zbls', 'bzxrzblsCount'),
  sxrsxzList: grouped('dishonesty', 'sxrsxzCount'),
  sxrlsList: grouped('dishonestyHistory', 'sxrlsCount'),
  xzgxfxzList: grouped('xzgxfxz', 'xzgxfxzCount'),
  xzgxflsList: grouped('xzgxfls', 'xzgxflsCount'),
}
