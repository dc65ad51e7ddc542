import type { Dimensions, Fields } from './record-list'

const executed: Fields = {
  entityName: 'subject',
  caseCode: 'executionCase',
  execMoney: 'caseAmount',
  regDate: 'date',
  caseState: ['执行中'],
  status: ['无失信', '未下架'],
  courtName: 'court',
  isRelateCourtDoc: () => '0',
}

const dishonest: Fields = {
  entityName: 'subject',
  caseCode: 'executionCase',
  caseUniqueId: 'caseId',
  regDate: 'date',
  courtName: 'court',
  publishDate: 'dateAfter',
  areaName: 'region',
  gistId: 'civilCase',
  gistUnit: 'court',
  disruptTypeName: ['有履行能力而拒不履行生效法律文书确定义务', '违反财产报告制度'],
  performance: ['全部未履行', '部分未履行'],
  duty: 'text',
}

const limited: Fields = {
  entityName: 'subject',
  caseCode: 'executionCase',
  applicant: 'applicant',
  companyInfo: 'company',
  regDate: 'date',
  publishDate: 'dateAfter',
}

/** What the courts enforce against somebody, as the judicial pages ask for it. */
export const riskLists: Dimensions = {
  bzxrList: { countedAs: 'zxz', place: 'group', fields: executed },
  sxrsxzList: { countedAs: 'dishonesty', place: 'group', fields: dishonest },
  sxrlsList: { countedAs: 'dishonestyHistory', place: 'group', fields: dishonest },
  xzgxfxzList: { countedAs: 'xzgxfxz', place: 'group', fields: limited },
  xzgxflsList: { countedAs: 'xzgxfls', place: 'group', fields: limited },
}
