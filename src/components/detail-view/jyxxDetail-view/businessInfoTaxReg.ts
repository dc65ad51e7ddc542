import { defineDimensionList } from '../dimension-list'

/** The record has one kind of document for both persons. */
const documentKind = { label: '证件种类', value: 'cardType' }

export default defineDimensionList({
  title: '税务登记',
  apiName: 'detail',
  extractType: 'swdj',
  hasAdvert: true,
  card: {
    layout: 'cells',
    lines: [
      [
        { label: '区域名称', value: 'areaName' },
        { label: '税务局分类', value: 'taxOrgType' },
      ],
      { label: '信息发布税务局', value: 'taxOrg' },
      { label: '管理或征管机关', value: 'managerOrg' },
      { label: '纳税人名称', value: 'regName' },
      { label: '纳税人识别码', value: 'taxNo' },
      { label: '法定代表人(负责人)姓名', value: 'frName' },
      [documentKind, { label: '法定代表人证件号码', value: 'cardNo' }],
      { label: '财务负责人姓名', value: 'financeName' },
      [documentKind, { label: '财务负责人证件号码', value: 'financeCardNo' }],
      { label: '生产经营地址', value: 'address' },
    ],
  },
})
