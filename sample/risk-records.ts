import { recordsOf } from './dimensions'
import type { Row } from './dimensions/record-list'
import { traceOf } from './world/cases'
import type { Party } from './world/entities'

type Place = { index: number; isDefendant: boolean }

/** A kind of risk takes all records of a dimension, or some of them. */
interface RiskKind {
  code: string
  takes?: (place: Place) => boolean
}

const isEnforced = ({ index, isDefendant }: Place) => isDefendant && index % 3 === 0

export const riskKinds: Record<string, RiskKind> = {
  dishonesty_execute: { code: 'dishonesty' },
  dishonesty_under: { code: 'dishonestyHistory' },
  limit_consume_execute: { code: 'xzgxfxz' },
  limit_consume_under: { code: 'xzgxfls' },
  executed_execute: { code: 'zxz' },
  executed_end: { code: 'zb' },
  executed_history: { code: 'ls' },
  courtNotice_defendant: { code: 'courtNotice', takes: ({ isDefendant }) => isDefendant },
  courtNotice_accuser: { code: 'courtNotice', takes: ({ isDefendant }) => !isDefendant },
  judgement_execute: { code: 'judgement', takes: isEnforced },
  judgement_criminal: { code: 'judgement', takes: () => false },
  judgement_other: { code: 'judgement', takes: (place) => !isEnforced(place) },
  court_execute: { code: 'court', takes: isEnforced },
  court_liquidation: { code: 'court', takes: () => false },
  court_other: { code: 'court', takes: (place) => !isEnforced(place) },
  trial_producer_total: { code: 'trialProcedure' },
  xjpg: { code: 'inquiryEvaluation' },
  bankruptcy_openCase: { code: 'bankruptcyOpenCase' },
  pledge: { code: 'stockImpawnNow' },
  land_mortgagor: { code: 'landMortgagor' },
  land_transfer: { code: 'landTransfer' },
  land_transferPublicity: { code: 'landTransferPublicity' },
  land_transferResultPublicity: { code: 'landTransferResultPublicity' },
  admin_punishment_tax: { code: 'ssxxcfList' },
  admin_punishment_custom: { code: 'hgcfList' },
  admin_punishment_envProtect: { code: 'hbcfList' },
  admin_punishment_foodDrugAdmin: { code: 'syjcfList' },
  admin_punishment_bankAdmin: { code: 'ybjcfList' },
  admin_punishment_creditInfo: { code: 'xyzgcfList' },
  tax_black_majorIllegal: { code: 'taxBreakLaw' },
  tax_black_owingTax: { code: 'taxOwn' },
  tax_black_unNormal: { code: 'taxAbnormal' },
  customs_company_unCredit: { code: 'customerDishonesty' },
}

function placesOf(subject: Party, { code, takes = () => true }: RiskKind) {
  const { count } = recordsOf(subject, code)
  return Array.from({ length: count }, (_, index) => ({
    index,
    isDefendant: traceOf(subject, code, index, count)?.judicialCase.defendant === subject,
  })).filter(takes)
}

export function riskCount(subject: Party, detailType: string) {
  const kind = riskKinds[detailType]
  return kind ? placesOf(subject, kind).length : 0
}

/** One page of what a company has of a kind of risk. */
export function riskRows(subject: Party, detailType: string, page: number, size: number): Row[] {
  const kind = riskKinds[detailType]
  if (!kind) return []
  const rows = recordsOf(subject, kind.code).page()
  return placesOf(subject, kind)
    .slice((page - 1) * size, page * size)
    .map(({ index }) => rows[index]!)
}
