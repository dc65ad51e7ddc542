import { isCompany, noEntityId, type Party } from '../world/entities'
import { linksOf } from '../world/links'
import type { Maker, RecordSource } from '../world/makers'
import { courtsOf, disputeOf, inYuan } from './disputes'
import type { Dimensions, Fields } from './record-list'

const finalCase: Fields = {
  caseCode: 'executionCase',
  caseUniqueId: 'caseId',
  entityName: 'subject',
  entityId: 'subjectCode',
  unexecMoney: 'unpaidAmount',
  execMoney: 'caseAmount',
  courtName: 'court',
  regDate: 'enforcedOn',
  publishDate: 'dateAfter',
  caseState: ['终结本次执行'],
}

const isPaidInPart = ({ index }: RecordSource) => index % 2 === 0
const unpaid: Maker = (source) => (isPaidInPart(source) ? '部分未履行' : '全部未履行')

const dishonesty = (states: string[], exitDate: Fields[string] = 'dateOfEnd'): Fields => ({
  entityName: 'subject',
  caseCode: 'executionCase',
  caseUniqueId: 'caseId',
  status: states,
  regDate: 'enforcedOn',
  courtName: 'court',
  publishDate: 'dateAfter',
  partyTypeName: ({ subject }) => (subject.isPerson ? '自然人' : '企业法人'),
  areaName: 'region',
  gistId: 'civilCase',
  gistUnit(source) {
    const { region, appeal } = disputeOf(source)
    const { first, second } = courtsOf({ region })
    return appeal && source.date > appeal.date ? second : first
  },
  relateType: ['有履行能力而拒不履行', '违反财产报告制度', '违反限制消费令'],
  disruptTypeName: ['有履行能力而拒不履行生效法律文书确定义务', '违反财产报告制度', '违反限制消费令'],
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

/** What became of claims that a court enforces. */
export const enforcement: Dimensions = {
  zb: { fields: finalCase },
  zbls: { fields: finalCase },
  dishonesty: { fields: dishonesty(['已立案', '执行中']) },
  dishonestyHistory: { fields: dishonesty(['已结案'], ({ daysLater }) => daysLater(700)) },
  xzgxfxz: { fields: limit, details: order },
  xzgxfls: { fields: limit, details: order },
}
