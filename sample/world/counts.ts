import { givenCount, lawsuitCount, traceCodes } from './cases'
import { isCompany, lastDayOf, type Company, type Party } from './entities'
import { isFirm, isPublic, type CompanyStatus } from './kinds'
import { drawCount, maturity } from './random'

type Kind = 'risk' | 'business' | 'technical' | 'listed'

/** Whoever is in business, companies with a capital of their own, or whoever has holders. */
type Who = 'traders' | 'firms' | 'held'

/** What companies have records of: the kind, the share of companies that have any, about the most of them, who can. */
const frequencies: Record<string, [kind: Kind, share: number, most: number, who?: Who]> = {
  caseSfxz: ['risk', 0.2, 6, 'held'],
  caseSfxzHistory: ['risk', 0.2, 6, 'held'],
  bankruptcyOpenCase: ['risk', 0.06, 2, 'firms'],
  stockImpawnNow: ['risk', 0.2, 8, 'held'],
  stockImpawnHistory: ['risk', 0.2, 8, 'held'],
  riskMort: ['risk', 0.2, 12, 'firms'],
  riskMortHistory: ['risk', 0.15, 8, 'firms'],
  landMortgagor: ['risk', 0.12, 6, 'firms'],
  landMortgagorHistory: ['risk', 0.1, 6, 'firms'],
  taxOwn: ['risk', 0.15, 12, 'traders'],
  taxBreakLaw: ['risk', 0.05, 2, 'traders'],
  dataCaseSeriousBreakLaw: ['risk', 0.08, 2, 'traders'],
  yzwfls: ['risk', 0.06, 2, 'traders'],
  dataCaseAbnormity: ['risk', 0.3, 3, 'traders'],
  jyycls: ['risk', 0.35, 5, 'traders'],
  gsxzcf: ['risk', 0.5, 14, 'traders'],
  hgcf: ['risk', 0.1, 4, 'firms'],
  hbcf: ['risk', 0.25, 6, 'traders'],
  syjcf: ['risk', 0.15, 4, 'traders'],
  ssxxcf: ['risk', 0.2, 4, 'traders'],
  ybjcf: ['risk', 0.05, 3, 'traders'],
  xyzgcf: ['risk', 0.5, 24],
  customerDishonesty: ['risk', 0.04, 1, 'firms'],
  customsException: ['risk', 0.05, 1, 'firms'],
  pjyqInfo: ['risk', 0.08, 1, 'firms'],

  companyIndustryCommerceChange: ['business', 0.95, 60, 'traders'],
  job: ['business', 0.5, 90],
  managementBidNotice: ['business', 0.4, 180, 'traders'],
  taxCreditLevel: ['business', 0.7, 8, 'traders'],
  customsRegister: ['business', 0.25, 1, 'firms'],
  customsCreditLevel: ['business', 0.2, 3, 'firms'],
  companyCertificate: ['business', 0.6, 40, 'traders'],
  xzxk: ['business', 0.3, 6],
  zzgsxzxk: ['business', 0.2, 4, 'traders'],
  companyLicence: ['business', 0.2, 4, 'traders'],
  spxzxk: ['business', 0.2, 4, 'traders'],
  swdj: ['business', 0.9, 1],
  managementCheck: ['business', 0.6, 14, 'traders'],
  financeBondInfo: ['business', 0.05, 12, 'firms'],
  landTransfer: ['business', 0.08, 6, 'firms'],
  landTransferPublicity: ['business', 0.08, 6, 'firms'],
  landTransferResultPublicity: ['business', 0.08, 6, 'firms'],
  propertyTm: ['business', 0.5, 120, 'traders'],
  propertyCopyright: ['business', 0.15, 14],
  propertyMiniprogram: ['business', 0.2, 6],

  propertyPatent: ['technical', 0.9, 260],
  propertyCopyrightSoftware: ['technical', 0.7, 80],
  propertyApp: ['technical', 0.25, 8],

  listingNotice: ['listed', 1, 900],
}

/** Who makes, sells or serves food. */
const food = /^(14|52|62)/

/** What only companies of some trades have, by the codes of their industries. */
const trades: Record<string, RegExp> = {
  hbcf: /^(1|2|3|77)/,
  companyLicence: /^(1|2|3|77)/,
  syjcf: food,
  spxzxk: food,
  ybjcf: /^67/,
}

/** What a company leaves when it comes to its end, and nobody else. */
const endings: Record<string, CompanyStatus[]> = {
  dsRiskLiquidation: ['清算', '注销'],
  debenture: ['清算', '注销'],
  cancelEasy: ['拟注销', '正在注销'],
  taxAbnormal: ['非正常户', '吊销'],
}

/** How much of a kind a company has, from 0 to 1. */
function degree(company: Company, kind: Kind) {
  if (kind === 'risk') return company.risk
  if (kind === 'listed') return company.type === 'listed' ? 1 : 0
  return kind === 'technical' && !company.honours.length ? 0 : company.size
}

function canHave({ type, industry, holdings }: Company, code: string, who?: Who) {
  if (trades[code]?.test(industry) === false) return false
  if (who === 'held') return holdings.length > 0
  return who === 'firms' ? isFirm(type) : !who || !isPublic(type)
}

function drawnCount(company: Company, code: string) {
  const { name, type, status, founded } = company
  if (endings[code]) return isFirm(type) && endings[code].includes(status) ? 1 : 0
  const [kind, share, most, who] = frequencies[code] ?? []
  if (!kind || !canHave(company, code, who)) return 0
  const mostNow = most! * maturity(founded, lastDayOf(company))
  return drawCount(`${name} ${code}`, share!, mostNow, degree(company, kind))
}

/** How many records of a kind a company or person has, of those that the world itself doesn't hold. */
export const recordCount = (party: Party, code: string): number =>
  lawsuitCount(party, code) ?? givenCount(party, code) ?? (isCompany(party) ? drawnCount(party, code) : 0)

export const recordCodes = [...traceCodes, ...Object.keys(frequencies), ...Object.keys(endings)]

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

/** The worst word says for itself that a court enforces something. */
export function risksOf(party: Party) {
  const names = countedRisksOf(party).map(({ name }) => name)
  return names.filter((name) => name !== risks.zxz || !names.includes(risks.dishonesty))
}
