import type { RiskStatItem } from '@/api/risk-scan'

/** The dimension that holds the records of a kind of risk. */
const RiskDetailType: Record<string, string> = {
  limit_consume_execute: 'judicialRisK-limitConsumer',
  limit_consume_under: 'judicialRisK-limitConsumer-history',
  executed_execute: 'judicialRisK-executed-ing',
  executed_end: 'judicialRisK-executed-zhongben',
  executed_under: 'judicialRisK-executed-history',
  executed_other: 'judicialRisK-executed-history',
  executed_history: 'judicialRisK-executed-history',
  dishonesty_execute: 'judicialRisK-dishonesty',
  dishonesty_under: 'judicialRisK-dishonesty-history',
  courtNotice_accuser: 'judicialRisK-courtNotice',
  courtNotice_defendant: 'judicialRisK-courtNotice',
  trial_producer_total: 'judicialRisK-trialProcedure',
  court_liquidation: 'judicialRisK-court',
  court_execute: 'judicialRisK-court',
  court_other: 'judicialRisK-court',
  judgement_criminal: 'judicialRisK-judgement',
  judgement_execute: 'judicialRisK-judgement',
  judgement_other: 'judicialRisK-judgement',
  land_mortgagor: 'tuDiDiYa',
  land_transfer: 'tuDiZhuanRang',
  land_transferPublicity: 'tuDiChuRangChengJiao',
  land_transferResultPublicity: 'tuDiChuRangJieGuo',
  admin_punishment_custom: 'xzcfHaiGuan',
  admin_punishment_envProtect: 'xzcfOther',
  admin_punishment_foodDrugAdmin: 'xzcfOther',
  admin_punishment_bankAdmin: 'xzcfOther',
  admin_punishment_tax: 'xzcfOther',
  admin_punishment_creditInfo: 'xzcfOther',
  tax_black_majorIllegal: 'judicialRisK-majorTaxIllegal',
  tax_black_owingTax: 'swQianShuiGongGao',
  tax_black_unNormal: 'swShuiWuFeiZhengChangHu',
  xjpg: 'xjpg',
  bankruptcy_openCase: 'poChanChongZhong',
  pledge: 'pledge',
  customs_company_unCredit: 'shiXinMingDanHG',
}

/** What the page of the records of one kind is opened with. */
export const riskListParams = (
  { detailType, count, name }: Pick<RiskStatItem, 'detailType' | 'count' | 'name'>,
  entName: string,
  type: string,
) => ({
  modelType: RiskDetailType[detailType],
  totalCount: count,
  title: name,
  queryParams: { url: 'riskWarn/searchList', entName, detailType, type },
})
