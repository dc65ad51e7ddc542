import { isCompany, noEntityId, type Party } from '../world/entities'
import type { Dimensions, Fields } from './record-list'

const states = ['已立案', '执行中', '已结案']

const finalCase: Fields = {
  caseCode: 'executionCase',
  caseUniqueId: 'caseId',
  entityName: 'subject',
  entityId: 'number',
  unexecMoney: 'caseAmount',
  execMoney: 'caseAmount',
  courtName: 'court',
  regDate: 'date',
  publishDate: 'dateAfter',
}

const dishonesty: Fields = {
  entityName: 'subject',
  caseCode: 'executionCase',
  caseUniqueId: 'caseId',
  status: states,
  regDate: 'date',
  courtName: 'court',
  publishDate: 'dateAfter',
  partyTypeName: ['企业法人', '其他组织'],
  areaName: 'region',
  gistId: 'civilCase',
  gistUnit: 'court',
  relateType: ['有履行能力而拒不履行', '违反财产报告制度', '违反限制消费令'],
  disruptTypeName: ['有履行能力而拒不履行生效法律文书确定义务', '违反财产报告制度', '违反限制消费令'],
  performedPart: ['全部未履行', '部分履行'],
  unPerformPart: ['全部未履行', '部分未履行'],
  performance: ['全部未履行', '部分未履行'],
  duty: 'text',
  exitDate: 'dateOfEnd',
}

const limit: Fields = {
  caseCode: 'executionCase',
  caseUniqueId: 'caseId',
  entName: 'subject',
  // The backend writes parties as JSON, as one record or as a plain name.
  relatedList: (source) =>
    source.index % 3 === 1
      ? source.party('related').name
      : JSON.stringify([
          {
            ent_name: source.party('related').name,
            ent_id: source.party('related').id,
            ent_type: source.party('related').isPerson ? '1' : '2',
          },
        ]),
  applicationList: (source) => {
    const { name, id, isPerson } = source.party('applicant')
    return [{ entityName: name, entityId: id, entityType: isPerson ? '1' : '2' }]
  },
  court: 'court',
  regDate: 'date',
  publishDate: 'dateAfter',
  // The courts' own list names the same people in plain texts.
  entityName: 'representative',
  personid: ({ subject }) => (isCompany(subject) ? (subject.representative?.id ?? noEntityId) : subject.id),
  entityId: 'number',
  companyInfo: ({ subject, index }) => (index % 4 === 1 ? '' : subject.name),
  company: 'subject',
  applicant: (source) => source.party('applicant').name,
  courtName: 'court',
}

const partyIn = ({ name, id, isPerson }: Party) => ({ ent_name: name, entid: id, ent_type: isPerson ? 1 : 2 })

/** A limit in full. */
const order: Fields = {
  headerName: 'representative',
  applicationList: (source) => [partyIn(source.party('applicant'))],
  relateList: ({ subject }) => [partyIn(subject)],
}

/** What became of claims that a court enforces. */
export const enforcement: Dimensions = {
  zb: { fields: finalCase },
  zbls: { fields: finalCase },
  dishonesty: { fields: dishonesty },
  dishonestyHistory: { fields: dishonesty },
  xzgxfxz: { fields: limit, details: order },
  xzgxfls: { fields: limit, details: order },
}
