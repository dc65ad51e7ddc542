import type { DimensionCountMap } from '@/api/company'
import { listOf } from '@/common/texts'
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

/** A company that the scanned one belongs to, or that belongs to it. */
export interface RelatedCompanyEntry {
  name: string
  entIdentityId: string | number
  /** 1: a holder, 2: held by the scanned company, 3: its branch. */
  type: number
  /** The share that is held. */
  proportion?: string
}

/** What a scan shows before it asks for anything. */
export interface ScanNumbers {
  counts: Record<string, number>
  related: RelatedCompanyEntry[]
  relatedCount: number
}

/** The numbers of a company's page, by the keys of the scan. Some come under these already, not under their code. */
export const scanCounts = (counts: DimensionCountMap): Record<string, number> =>
  Object.fromEntries(
    Object.values(maps)
      .flatMap((codes) => Object.entries(codes))
      .map(([key, code]) => [key, Number(counts[`${code}Count`] ?? counts[key]) || 0]),
  )

/** A stored record or list, or nothing. Some come as their text. */
function read<Value>(key: string): Value | undefined {
  const value = localStore.get<Value>(key)
  if (typeof value !== 'string') return value
  try {
    return (JSON.parse(value) as Value | null) ?? undefined
  } catch {
    return undefined
  }
}

type StoredMap = Record<string, { badge?: number | string; count?: number | string } | null>

/** Whoever opens the scan by its address may store all that it shows under these keys. */
const statisticsKey = 'dataListMap'
const relatedKey = 'glfxList'
const relatedCountKey = 'glfxCount'

export function readGivenNumbers(): ScanNumbers | undefined {
  const keys = [...Object.keys(maps), statisticsKey, relatedKey, relatedCountKey]
  if (keys.every((key) => localStore.get(key) === '')) return undefined
  const badges = Object.entries(maps).flatMap(([map, codes]) => {
    const stored = read<StoredMap>(map)
    return Object.keys(codes).map((key) => [key, Number(stored?.[key]?.badge) || 0])
  })
  const statistics = Object.entries(read<StoredMap>(statisticsKey) ?? {}).map(([key, entry]) => [
    key,
    Number(entry?.count) || 0,
  ])
  return {
    counts: Object.fromEntries([...statistics, ...badges]),
    related: listOf(read<RelatedCompanyEntry[]>(relatedKey)),
    relatedCount: Number(read(relatedCountKey)) || 0,
  }
}
