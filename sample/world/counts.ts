import { isCompany, type Company, type Party } from './entities'
import { Random } from './random'

type Kind = 'risk' | 'business' | 'technical' | 'listed'

/** What companies have records of: the kind, the share of companies that have any, and about the most of them. */
const frequencies: Record<string, [kind: Kind, share: number, most: number]> = {
  sfaj: ['risk', 0.8, 40],
  zxz: ['risk', 0.4, 8],
  ls: ['risk', 0.5, 14],
  dishonesty: ['risk', 0.25, 5],
  dishonestyHistory: ['risk', 0.25, 6],
  xzgxfxz: ['risk', 0.3, 8],
  xzgxfls: ['risk', 0.3, 8],
  zb: ['risk', 0.25, 5],
  zbls: ['risk', 0.2, 5],
  caseSfxz: ['risk', 0.2, 6],
  caseSfxzHistory: ['risk', 0.2, 6],
  bankruptcyOpenCase: ['risk', 0.06, 2],
  inquiryEvaluation: ['risk', 0.1, 4],
  appointedInquiryEvaluation: ['risk', 0.08, 3],
  justiceAuction: ['risk', 0.12, 8],
  stockImpawnNow: ['risk', 0.2, 8],
  stockImpawnHistory: ['risk', 0.2, 8],
  riskMort: ['risk', 0.2, 12],
  riskMortHistory: ['risk', 0.15, 8],
  landMortgagor: ['risk', 0.12, 6],
  landMortgagorHistory: ['risk', 0.1, 6],
  dsRiskLiquidation: ['risk', 0.05, 1],
  cancelEasy: ['risk', 0.06, 1],
  taxOwn: ['risk', 0.15, 12],
  taxAbnormal: ['risk', 0.1, 1],
  taxBreakLaw: ['risk', 0.05, 2],
  dataCaseSeriousBreakLaw: ['risk', 0.08, 2],
  yzwfls: ['risk', 0.06, 2],
  dataCaseAbnormity: ['risk', 0.3, 3],
  jyycls: ['risk', 0.35, 5],
  punishmentXzcf: ['risk', 0.6, 24],
  gsxzcf: ['risk', 0.5, 14],
  hgcf: ['risk', 0.1, 4],
  hbcf: ['risk', 0.25, 6],
  syjcf: ['risk', 0.15, 4],
  ssxxcf: ['risk', 0.2, 4],
  ybjcf: ['risk', 0.05, 3],
  xyzgcf: ['risk', 0.5, 24],
  customerDishonesty: ['risk', 0.04, 1],
  customsException: ['risk', 0.05, 1],
  debenture: ['risk', 0.06, 2],
  pjyqInfo: ['risk', 0.08, 1],

  companyIndustryCommerceChange: ['business', 0.95, 60],
  job: ['business', 0.5, 90],
  managementBidNotice: ['business', 0.4, 180],
  taxCreditLevel: ['business', 0.7, 8],
  customsRegister: ['business', 0.25, 1],
  customsCreditLevel: ['business', 0.2, 3],
  companyCertificate: ['business', 0.6, 40],
  xzxk: ['business', 0.3, 6],
  zzgsxzxk: ['business', 0.2, 4],
  companyLicence: ['business', 0.2, 4],
  spxzxk: ['business', 0.2, 4],
  swdj: ['business', 0.9, 1],
  managementCheck: ['business', 0.6, 14],
  financeBondInfo: ['business', 0.05, 12],
  landTransfer: ['business', 0.08, 6],
  landTransferPublicity: ['business', 0.08, 6],
  landTransferResultPublicity: ['business', 0.08, 6],
  propertyTm: ['business', 0.5, 120],
  propertyCopyright: ['business', 0.15, 14],
  propertyMiniprogram: ['business', 0.2, 6],

  propertyPatent: ['technical', 0.9, 260],
  propertyCopyrightSoftware: ['technical', 0.7, 80],
  propertyApp: ['technical', 0.25, 8],

  listingNotice: ['listed', 1, 900],
  ssxxStockStructure: ['listed', 1, 16],
}

/** What its cases leave behind: about so many records of a kind for each. */
const perCase: Record<string, number> = { judgement: 1.2, courtNotice: 0.9, court: 0.4, courtLian: 0.8 }

/** How much of a kind a company has, from 0 to 1. */
function degree(company: Company, kind: Kind) {
  if (kind === 'risk') return company.risk
  if (kind === 'listed') return company.type === 'listed' ? 1 : 0
  return kind === 'technical' && !company.honours.length ? 0 : company.size
}

/** Persons get into trouble too, though seldom. */
const personRisks = new Set(['zxz', 'ls', 'dishonesty', 'dishonestyHistory', 'xzgxfxz', 'xzgxfls', 'zb'])
const personRisk = 0.15

/** Only shares can be pledged or frozen. */
const sharesAlone = new Set(['caseSfxz', 'caseSfxzHistory', 'stockImpawnNow', 'stockImpawnHistory'])
const canHave = (party: Party, code: string) =>
  isCompany(party) ? party.holdings.length > 0 || !sharesAlone.has(code) : personRisks.has(code)

function drawnCount(party: Party, code: string) {
  const [kind, share, most] = frequencies[code] ?? []
  if (!kind || !canHave(party, code)) return 0
  const much = isCompany(party) ? degree(party, kind) : personRisk
  // Who has much of something has more of each of its kinds.
  const chance = share! * (isCompany(party) ? 0.3 + much : much)
  const random = new Random(`${party.name} ${code}`)
  return much && random.chance(chance) ? 1 + Math.floor(random.next() ** 2 * most! * much) : 0
}

function countFromCases(party: Party, code: string) {
  const random = new Random(`${party.name} ${code}`)
  return Math.round(recordCount(party, 'sfaj') * perCase[code]! * (0.7 + random.next() * 0.6))
}

/** Persons whose numbers are given: one who has records of most kinds. */
const personCounts: Record<string, Record<string, number>> = {
  祁牧野: {
    zxz: 4,
    dishonesty: 2,
    dishonestyHistory: 1,
    xzgxfxz: 3,
    xzgxfls: 0,
    zb: 0,
    judgement: 17,
    taxOwn: 1,
    gsxzcf: 2,
    ssxxcf: 1,
    xyzgcf: 2,
  },
}

/** How many records of a kind a company or person has, of those that the world itself doesn't hold. */
export const recordCount = (party: Party, code: string): number =>
  (isCompany(party) ? party.counts : personCounts[party.name])?.[code] ??
  (perCase[code] ? countFromCases(party, code) : drawnCount(party, code))

export const recordCodes = [...Object.keys(frequencies), ...Object.keys(perCase)]

/** Risks that are named beside a company or person wherever it is shown. */
const risks = {
  dishonesty: '失信被执行人',
  xzgxfxz: '限制高消费',
  zxz: '被执行人',
  zb: '终本案件',
  caseSfxz: '股权冻结',
  bankruptcyOpenCase: '破产重整',
  dataCaseAbnormity: '经营异常',
  dataCaseSeriousBreakLaw: '严重违法',
}

export const countedRisksOf = (party: Party) =>
  Object.entries(risks)
    .map(([code, name]) => ({ name, count: recordCount(party, code) }))
    .filter(({ count }) => count > 0)

export const risksOf = (party: Party) => countedRisksOf(party).map(({ name }) => name)
