import type { Dimensions, Fields } from './record-list'

const stateNames = [
  '',
  '股权冻结|冻结',
  '股权冻结|续行冻结',
  '股权变更',
  '股权冻结|失效',
  '股权冻结|解除冻结',
]

const freeze = (codes: number[]): Fields =>
  ({
    courtNo: 'executionCase',
    bzxr: 'party',
    // The row and the record in full know the party by other names.
    entid: (source) => (source.party('bzxr').isPerson ? '' : source.party('bzxr').id),
    personid: (source) => (source.party('bzxr').isPerson ? source.party('bzxr').id : ''),
    moneyNum: ({ random }) => `${random.int(20, 900) * 10}万元人民币`,
    courtName: 'court',
    status: ({ index }) => stateNames[codes[index % codes.length]!],
    frost: ({ date }) => `${date} 至 ${Number(date.slice(0, 4)) + 3}${date.slice(4)}`,
    pubdate: 'dateAfter',
    detail(source) {
      const { index, date, random } = source
      const party = source.party('bzxr')
      const end = `${Number(date.slice(0, 4)) + 3}${date.slice(4)}`
      return {
        statusCode: codes[index % codes.length],
        exeMatter: '公示冻结股权、其他投资权益',
        frostNo: `（${date.slice(0, 4)}）执裁字第${random.int(10, 999)}号`,
        frozenEquityTargetEnt: party.name,
        frozenEquityTargetEntId: party.id,
        frozenEquityTargetEntType: party.isPerson ? 1 : 2,
        exeConam: `${random.int(20, 900) * 10}万元人民币`,
        blictype: party.isPerson ? '居民身份证' : '营业执照',
        blicno: party.isPerson ? `3301**********${random.digits(4)}` : `9133${random.digits(14)}`,
        frostFrom: date,
        frostTo: end,
        froterm: '1095天',
        alien: '丽水空谷信息咨询有限公司',
        exedate: date,
        invrea: '冻结期限届满，未续行冻结',
        idate: end,
        redate: end,
      }
    },
  }) satisfies Fields

/** Shares that a court has frozen. */
export const freezes: Dimensions = {
  caseSfxz: { fields: freeze([1, 2]) },
  caseSfxzHistory: { fields: freeze([5, 4, 3]) },
}
