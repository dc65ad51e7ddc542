import { caseNumber } from '../world/cases'
import { makers, partyCode, type RecordSource } from '../world/makers'
import { dayAfter, Random } from '../world/random'
import { sharesOf } from './equity-pledges'
import type { Dimension, Dimensions, Fields } from './record-list'

const stateNames = [
  '',
  '股权冻结|冻结',
  '股权冻结|续行冻结',
  '股权变更',
  '股权冻结|失效',
  '股权冻结|解除冻结',
]
const renewed = 2
const released = 5

const years = 3

/** Whose shares are frozen, until when and by which papers; every field of the record reads it. */
function freezeOf(source: RecordSource, states: number[]) {
  const { subject, code, index, date, region } = source
  const random = new Random(`${subject.name} ${code} ${index} freeze`)
  const { holder, worth } = sharesOf(source)
  return {
    state: states[index % states.length]!,
    holder,
    notice: caseNumber(date, region, '执保', random),
    ruling: `（${date.slice(0, 4)}）执裁字第${random.int(10, 999)}号`,
    amount: `${worth}万元人民币`,
    end: dayAfter(`${Number(date.slice(0, 4)) + years}${date.slice(4)}`, -1),
  }
}

/** A frozen share, once as the registry lists it and once as the court's request. */
function fields(states: number[]): Fields {
  const get = (source: RecordSource) => freezeOf(source, states)
  const ifReleased = (text: (source: RecordSource) => string) => (source: RecordSource) =>
    get(source).state === released ? text(source) : ''
  return {
    courtNo: (source) => get(source).notice,
    bzxr: (source) => get(source).holder.name,
    // The row and the record in full know the party by other names.
    entid: (source) => (get(source).holder.isPerson ? '' : get(source).holder.id),
    personid: (source) => (get(source).holder.isPerson ? get(source).holder.id : ''),
    moneyNum: (source) => get(source).amount,
    courtName: 'court',
    status: (source) => stateNames[get(source).state],
    frost: (source) => `${source.date} 至 ${get(source).end}`,
    pubdate: 'dateAfter',
    frostNo: (source) => get(source).ruling,
    forFromTo: (source) => `${source.date} 至 ${get(source).end}`,
    thawDocNo: ifReleased((source) => get(source).ruling.replace('裁字', '裁解字')),
    thawDate: ifReleased(({ daysLater }) => daysLater(240)),
    thawComment: ifReleased(() => '执行法院通知解除冻结'),
    thawAuth: ifReleased(() => '原冻结法院'),
    detail(source) {
      const { index, date, random } = source
      // Not every request was published in full.
      if (index % 7 === 5) return undefined
      const { state, holder, notice, ruling, amount, end } = get(source)
      return {
        statusCode: state,
        court: makers.court(source),
        exeNo: notice,
        exeMatter: state === renewed ? '公示续行冻结股权、其他投资权益' : '公示冻结股权、其他投资权益',
        frostNo: ruling,
        frozenEquityTargetEnt: holder.name,
        frozenEquityTargetEntId: holder.id,
        frozenEquityTargetEntType: holder.isPerson ? 1 : 2,
        exeName: holder.name,
        exeConam: amount,
        blictype: holder.isPerson ? '居民身份证' : '营业执照',
        blicno: partyCode(holder),
        frostFrom: date,
        frostTo: end,
        froterm: `${years}年`,
        alien: '丽水空谷信息咨询有限公司',
        exedate: date,
        ablictype: '营业执照',
        ablicno: `9133${random.digits(14)}`,
        invrea: '冻结期限届满，未续行冻结',
        idate: end,
        redate: source.daysLater(240),
      }
    },
  }
}

const current: Dimension = { fields: fields([1, 2]) }
const past: Dimension = { fields: fields([5, 4, 3]) }

/** Shares that a court has frozen. */
export const freezes: Dimensions = {
  caseSfxz: current,
  caseSfxzHistory: past,
  // The same freezes as the courts' own pages ask for them.
  sfxzlrList: { ...current, countedAs: 'caseSfxz', place: 'registration' },
  sfxzlsList: { ...past, countedAs: 'caseSfxzHistory', place: 'registration' },
}
