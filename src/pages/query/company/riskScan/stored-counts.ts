import type { DimensionCountMap } from '@/api/company'
import { localStore } from '@/platform/local-store'

/** Where the scan finds a number, and the dimension of the company's page that tells it. */
const maps = {
  sfMap: {
    sxrsxzCount: 'dishonesty',
    xzgxfxzCount: 'xzgxfxz',
    bzxrzxzCount: 'zxz',
    bzxrzbCount: 'zb',
    xjpgCount: 'inquiryEvaluation',
    sfxzCount: 'judicialAssistance',
    justiceAuctionCount: 'justiceAuction',
    splcCount: 'trialProcedure',
    sxrlsCount: 'dishonestyHistory',
    xzgxflsCount: 'xzgxfls',
    bzxrlsCount: 'ls',
  },
  jyfxMap: {
    pcczCount: 'bankruptcyOpenCase',
    qsggCount: 'taxOwn',
    gqczCount: 'guQuanChuZhi',
    gqdjCount: 'caseSfxz',
    gqzyCount: 'stockImpawnNow',
    tddyCount: 'landMortgagor',
    dcdyCount: 'riskMort',
    jyzxCount: 'cancelEasy',
    qsxxCount: 'dsRiskLiquidation',
  },
  xzcfMap: {
    swyzwfCount: 'taxBreakLaw',
    fzchCount: 'taxAbnormal',
    jyyclrCount: 'dataCaseAbnormity',
    yzwflrCount: 'dataCaseSeriousBreakLaw',
    ssxxcfCount: 'ssxxcf',
    hgcfCount: 'hgcf',
    hbcfCount: 'hbcf',
    syjcfCount: 'syjcf',
    ybjcfCount: 'ybjcf',
    xyzgcfCount: 'xyzgcf',
    xzcfCount: 'gsxzcf',
    hgsxCount: 'customerDishonesty',
    jyyclsCount: 'jyycls',
    yzwflsCount: 'yzwfls',
  },
  jyxxMap: { tdzrCount: 'landTransfer' },
  gsMap: { bgxxCount: 'companyIndustryCommerceChange' },
} satisfies Record<string, Record<string, string>>

/** Whose numbers are stored. Those of another company would say something false. */
const ownerKey = 'riskScanOrderNo'

/** A reply without any number says nothing: all its dimensions would read as empty. */
export const hasNumbers = (counts?: DimensionCountMap | null): counts is DimensionCountMap =>
  Object.values(counts ?? {}).some((count) => count != null)

/** Keeps the numbers of a company's page for the scan of its risks. */
export function storeScanCounts(orderNo: string, counts: DimensionCountMap) {
  for (const [map, codes] of Object.entries(maps)) {
    const badges = Object.entries(codes).map(([key, code]) => [
      key,
      { badge: Number(counts[`${code}Count`]) || 0 },
    ])
    localStore.set(map, JSON.stringify(Object.fromEntries(badges)))
  }
  localStore.set(ownerKey, orderNo)
}

type Stored = Record<string, { badge?: number | string } | null>

function readMap(key: string): Stored {
  try {
    return (JSON.parse(localStore.get(key) || '{}') ?? {}) as Stored
  } catch {
    return {}
  }
}

/** The stored numbers of a company by their key; nothing when they are another's. */
export function readScanCounts(orderNo: string): Record<string, number> | undefined {
  if (localStore.get(ownerKey) !== orderNo) return undefined
  const entries = Object.keys(maps).flatMap((map) => Object.entries(readMap(map)))
  return Object.fromEntries(entries.map(([key, entry]) => [key, Number(entry?.badge) || 0]))
}
