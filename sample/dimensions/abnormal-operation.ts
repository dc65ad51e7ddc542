import type { Dimensions, Fields } from './records'

const reasons = [
  '未依照《企业信息公示暂行条例》第八条规定的期限公示年度报告',
  '通过登记的住所或者经营场所无法联系',
  '公示企业信息隐瞒真实情况、弄虚作假',
]

const listing: Fields = { inDate: 'date', inRegOrg: 'authority', inReason: reasons }
const removal: Fields = {
  outDate: 'dateAfter',
  outRegOrg: 'authority',
  outReason: ['已补报未报年份的年度报告并公示', '已办理住所变更登记'],
}

export const abnormalOperation: Dimensions = {
  dataCaseAbnormity: {
    fields: listing,
    written: {
      杭州珩渡智能装备股份有限公司: ['2025-07-09', '2024-11-21', '2022-07-11'].map((inDate, index) => ({
        inDate,
        inRegOrg: '杭州市余杭区市场监督管理局',
        inReason: reasons[index],
      })),
    },
  },
  jyycls: { fields: { ...listing, ...removal } },
}
