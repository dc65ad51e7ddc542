import { heardOn, judgedOn } from '../world/cases'
import { lastDayOf } from '../world/entities'
import type { RecordSource } from '../world/makers'
import { Random } from '../world/random'
import { fullRegionName } from '../world/regions'
import { courtOf, disputeOf, numberOf, rolesOf, sidesOf, taggedFor, writtenDate } from './disputes'
import type { Dimensions, Fields } from './record-list'

const partiesIn = (source: RecordSource) => rolesOf(source).map(([role, { name }]) => `${role}${name}`)
const causeOf = (source: RecordSource) => disputeOf(source).cause

const rooms = ['第三法庭', '第七法庭', '第十二法庭', '互联网法庭']
const hours = ['09:15', '10:30', '14:00', '15:20']

function hearing(source: RecordSource, day = source.date) {
  const random = new Random(`${numberOf(source)} hearing`)
  const [hour, minute] = random.pick(hours).split(':')
  const [first, second] = partiesIn(source)
  const place = `${courtOf(source)}${random.pick(rooms)}`
  return {
    time: `${day} ${hour}:${minute}`,
    text: `${place}定于${writtenDate(day)}${Number(hour)}时${minute}分公开开庭审理${first}与${second}${causeOf(source)}一案。公民可以凭有效身份证件旁听。特此公告。`,
  }
}

const hearings: Fields = {
  caseCode: numberOf,
  caseUniqueId: 'caseId',
  openTime: (source) => hearing(source).time,
  roleGroupList: sidesOf,
  caseCause: causeOf,
  court: courtOf,
  areaName: ({ region, index }) => (index % 11 === 7 ? '' : fullRegionName(region)),
  contentList: (source) => taggedFor(source, hearing(source).text),
}

/** Announcements to a party that can't be reached otherwise, by kind. */
const announcements: Record<string, (source: RecordSource) => string> = {
  起诉状副本及开庭传票: (source) =>
    `${summons(source)}现依法向你方公告送达起诉状副本、应诉通知书、举证通知书及开庭传票。自本公告发出之日起，经过三十日即视为送达。提出答辩状的期限为公告送达期满后的十五日内。逾期将依法缺席裁判。`,
  开庭传票: (source) =>
    `${summons(source)}因变更开庭时间，现依法向你方公告送达开庭传票。自本公告发出之日起，经过三十日即视为送达。请你方准时到庭参加诉讼，逾期将依法缺席审理。`,
  其他: (source) => `${summons(source)}现依法公告通知你方到本院领取鉴定意见书及相关材料，逾期视为送达。`,
}

function summons(source: RecordSource) {
  const { plaintiff, defendant, cause } = disputeOf(source)
  return `${defendant.name}：本院受理原告${plaintiff.name}诉你方${cause}一案，`
}

const kindOf = (source: RecordSource) => new Random(numberOf(source)).pick(Object.keys(announcements))

/** A case ends with its judgement, once that has come. */
const endOf = (source: RecordSource) => {
  const end = judgedOn(disputeOf(source))
  return end <= lastDayOf(source.subject) ? end : ''
}
const stateOf = (source: RecordSource) => (endOf(source) ? '已结案' : '审理中')

const filings: Fields = {
  caseCode: numberOf,
  caseUniqueId: 'caseId',
  caseReason: causeOf,
  caseStatus: stateOf,
  regDate: ({ date }) => `${date} 00:00:00`,
  openDate: (source) => `${hearing(source, heardOn(disputeOf(source))).time}:00`,
  endDate: (source) => endOf(source) && `${endOf(source)} 00:00:00`,
  caseType: () => '民事案件',
  parties: sidesOf,
  courtname: courtOf,
  department: ['民事审判第一庭', '民事审判第二庭', '速裁庭'],
  judge: 'person',
  judgeAssistant: 'person',
}

const procedure: Fields = {
  caseCode: numberOf,
  caseStat: stateOf,
  openTime: 'date',
  reason: causeOf,
  caseType: () => '民事一审',
  areaName: 'region',
  litigant: (source) => partiesIn(source).join('；'),
  accuser: (source) => disputeOf(source).plaintiff.name,
  defender: (source) => disputeOf(source).defendant.name,
  others: (source) => (source.index % 4 === 1 ? '杭州栎汀物流有限公司' : ''),
  trialTime: (source) => heardOn(disputeOf(source)),
  closeTime: endOf,
  program: (source) => ['立案', '排期开庭', '审理', ...(endOf(source) ? ['结案'] : [])].join(' → '),
  target: (source) => {
    const { amount } = disputeOf(source)
    return amount ? `${amount}元` : ''
  },
}

/** What the courts publish of a case while it runs. */
export const courtRecords: Dimensions = {
  courtNotice: {
    fields: hearings,
    details: {
      caseNo: numberOf,
      litigantList: (source) => taggedFor(source, partiesIn(source).join('，')),
    },
  },
  court: {
    fields: {
      type: kindOf,
      roleGroupList: sidesOf,
      publishDate: 'date',
      court: courtOf,
      contentList: (source) => taggedFor(source, announcements[kindOf(source)]!(source)),
    },
  },
  courtLian: { fields: filings },
  /** The same filings as the courts' own pages follow them. */
  trialProcedure: { countedAs: 'courtLian', place: 'group', rowsKey: 'splcList', fields: procedure },
}
