/*
 * Maps each kind of risk to a dimension and, where several kinds divide one dimension, to a test
 * that picks its share. riskSources applies the test to what the records are made of, because the
 * finished rows need not show who was sued. riskRows pages through that selection and then uses
 * each source's index to find the finished row.
 */
import { recordsOf } from './dimensions'
import type { Row } from './dimensions/record-list'
import type { Party } from './world/entities'
import type { RecordSource } from './world/makers'

/** A kind of risk takes all records of a dimension, or some of them. */
interface RiskKind {
  code: string
  takes?: (source: RecordSource) => boolean
}

/**
 * Compares by identity, so the subject must be the same object that the case holds. A source
 * without a case counts as not being the defendant.
 */
const isDefendant = ({ judicialCase, subject }: RecordSource) => judicialCase?.defendant === subject
/**
 * Three conditions must hold together: the subject is the defendant, the stage is 'first', and the
 * case has an enforcement number. The "other" kinds use the exact negation, so each record falls
 * on one side and none is counted twice.
 */
const isEnforced = (source: RecordSource) =>
  isDefendant(source) && source.caseStage === 'first' && Boolean(source.judicialCase?.enforcementNumber)

export const riskKinds: Record<string, RiskKind> = {
  dishonesty_execute: { code: 'dishonesty' },
  dishonesty_under: { code: 'dishonestyHistory' },
  limit_consume_execute: { code: 'xzgxfxz' },
  limit_consume_under: { code: 'xzgxfls' },
  executed_execute: { code: 'zxz' },
  executed_end: { code: 'zb' },
  executed_history: { code: 'ls' },
  courtNotice_defendant: { code: 'courtNotice', takes: isDefendant },
  courtNotice_accuser: { code: 'courtNotice', takes: (source) => !isDefendant(source) },
  judgement_execute: { code: 'judgement', takes: isEnforced },
  judgement_criminal: { code: 'judgement', takes: () => false },
  judgement_other: { code: 'judgement', takes: (source) => !isEnforced(source) },
  court_execute: { code: 'court', takes: isEnforced },
  court_liquidation: { code: 'court', takes: () => false },
  court_other: { code: 'court', takes: (source) => !isEnforced(source) },
  trial_producer_total: { code: 'trialProcedure' },
  xjpg: { code: 'inquiryEvaluation' },
  bankruptcy_openCase: { code: 'bankruptcyOpenCase' },
  pledge: { code: 'gqzyList' },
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

/** The records of a kind of risk, newest first, as what they are made of. */
export function riskSources(subject: Party, detailType: string) {
  const { code, takes = () => true } = riskKinds[detailType] ?? { code: '' }
  const records = recordsOf(subject, code)
  // The index is taken before filtering, so it covers the whole dimension, and the filter keeps
  // the order.
  return Array.from({ length: records.count }, (_, index) => records.source(index)).filter(takes)
}

/** One page of what a company has of a kind of risk. */
export function riskRows(subject: Party, detailType: string, page: number, size: number): Row[] {
  // The rows are unfiltered on purpose, since a source's index is its place among all of them. If
  // sources 0, 3 and 4 pass the test, page 1 of size 2 gives rows 0 and 3. A page past the end is
  // empty.
  const rows = recordsOf(subject, riskKinds[detailType]?.code ?? '').page()
  return riskSources(subject, detailType)
    .slice((page - 1) * size, page * size)
    .map(({ index }) => rows[index]!)
}
