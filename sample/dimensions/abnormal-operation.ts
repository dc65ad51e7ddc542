import { isCompany } from '../world/entities'
import type { Maker, RecordSource } from '../world/makers'
import type { Dimension, Dimensions, Fields } from './record-list'

/** Why companies are listed, and what takes them off the list. */
const reasons = [
  ['未依照《企业信息公示暂行条例》第八条规定的期限公示年度报告', '已补报未报年份的年度报告并公示'],
  ['通过登记的住所或者经营场所无法联系', '通过登记的住所或者经营场所可以重新取得联系'],
  ['公示企业信息隐瞒真实情况、弄虚作假', '已更正所公示的信息'],
]
function reasonOf({ subject, index, date }: RecordSource) {
  const reason = (subject.name.length + index) % 3
  // The first report is due in the middle of a company's second year.
  const isDue = isCompany(subject) && date > `${parseInt(subject.founded) + 1}-07`
  return reasons[reason || Number(!isDue)]!
}

const seriousReasons = ['被列入经营异常名录届满三年仍未履行相关义务', '提交虚假材料取得公司登记']

const inReason: Maker = (source) => reasonOf(source)[0]
// The registration names the authorities otherwise.
const listing: Fields = { inDate: 'date', inRegOrg: 'authority', yrRegOrg: 'authority', inReason }
const removal: Fields = {
  outDate: 'dateAfter',
  outRegOrg: 'authority',
  ycRegOrg: 'authority',
  outReason: (source) => reasonOf(source)[1],
}

/** The listings that the company's own page is known by. */
const written = ['2025-07-09', '2024-11-21', '2022-07-11'].map((inDate, index) => ({
  inDate,
  inReason: reasons[index]![0],
}))

const serious: Fields = { ...listing, inReason: seriousReasons }

const lists = {
  dataCaseAbnormity: { fields: listing, written: { 杭州珩渡智能装备股份有限公司: written } },
  jyycls: { fields: { ...listing, ...removal } },
  dataCaseSeriousBreakLaw: { fields: serious },
  yzwfls: { fields: { ...serious, ...removal, outReason: () => '列入届满三年且未再发生此类情形' } },
} satisfies Dimensions

/** The same listings as the pages of the registration ask for them. */
const registered = (code: keyof typeof lists): Dimension => ({
  ...lists[code],
  countedAs: code,
  place: 'registration',
})

export const abnormalOperation: Dimensions = {
  ...lists,
  jyyclrList: registered('dataCaseAbnormity'),
  jyyclsList: registered('jyycls'),
  yzwflrList: registered('dataCaseSeriousBreakLaw'),
  yzwflsList: registered('yzwfls'),
  customsException: {
    fields: {
      inReason: ['未按规定向海关提交年度报告', '海关核查中发现通过登记的住所无法联系'],
      inDate: 'date',
      inRegOrg: 'customs',
    },
  },
}
