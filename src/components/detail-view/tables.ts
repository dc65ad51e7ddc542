import type { Component } from 'vue'

/** Where a dimension's list stands: its component, the other tabs and what its host tells it besides. */
interface ListRow {
  component: string
  props?: Record<string, string>
}

const limited = (extractType: string, title: string): ListRow => ({
  component: 'limitConsumer',
  props: { extractTypeList: `${extractType}List`, extractTypeCount: `${extractType}Count`, title },
})

/** Dimension code of the module list page → the component that shows it. */
const listRows: Record<string, string | ListRow> = {
  // Listed company
  ssxxBasic: 'ssBasic',
  ssxxTenStockHolder: 'ssTenStockHolder',
  ssxxTenDynamicStockHolder: 'ssTenDynamicStockHolder',
  ssxxPerson: 'ssPerson',
  listingNotice: 'ssNotice',
  ssxxStockStructure: 'ssStockStructure',
  // Registration and background
  jbxxInfo: 'basicInfo',
  shareHolder: 'shareholder',
  shareHolderYearReport: 'shareholderQynb',
  shareHolderHistory: 'shareholderHistory',
  companyExecutive: 'manager',
  changeHistory: 'changeHistory',
  companyBranch: 'branches',
  companyInvest: 'entInvestment',
  frInvestment: 'frInvestment',
  frOffice: 'frOffice',
  shareholderent: 'shareholderent',
  beneficialOwner: 'beneficOwner',
  actualController: 'actualController',
  // Judicial
  sfaj: 'judicialCasesList',
  bankruptcyOpenCase: 'poChanChongZhong',
  'judicialRisK-executed': 'executed',
  judgement: 'judgement',
  courtNotice: 'courtNotice',
  court: 'court',
  'judicialRisK-trialProcedure': 'trialProcedure',
  justiceAuction: 'justiceAuction',
  courtLian: 'laxx',
  inquiryEvaluation: 'inquiryEvaluation',
  appointedInquiryEvaluation: 'inquiryEvaluationJg',
  'judicialRisK-executed-ing': 'executedIng',
  'judicialRisK-executed-history': 'executedHistory',
  'judicialRisK-dishonesty': 'dishonesty',
  'judicialRisK-dishonesty-history': 'dishonestyHistory',
  'judicialRisK-executed-zhongben': 'executedCaseEnd',
  'judicialRisK-executed-zhongben-history': 'executedCaseEndHistory',
  'judicialRisK-limitConsumer': limited('xzgxfxz', '限制高消费'),
  'judicialRisK-limitConsumer-history': limited('xzgxfls', '历史限制高消费'),
  'judicialRisK-judicialAssistance': 'judicialAssistance',
  'judicialRisK-judicialAssistance-history': 'judicialAssistanceHistory',
  // Operating risk
  guQuanChuZhi: 'guQuanChuZhi',
  caseSfxz: 'guQuanDongJie',
  guQuanZhiYa: 'guQuanZhiYa',
  dongChanDiYa: 'dongChanDiYa',
  dsRiskLiquidation: 'qingShuanXinXi',
  cancelEasy: 'jianYiZhuXiao',
  tuDiDiYa: 'tuDiDiYa',
  taxOwn: 'qianShuiGongGao',
  taxBreakLaw: 'majorTaxIllegal',
  taxAbnormal: 'shuiWuFeiZhengChangHu',
  punishmentXzcf: 'adminPunishment',
  customerDishonesty: 'shiXinMingDanHG',
  customsException: 'jingYingYiChangHG',
  zhaiQuanRenGongGaoHG: 'zhaiQuanRenGongGao',
  piaoJuYuQi: 'piaoJuYuQi',
  'judicialRisK-businessSeriousOffense': 'businessSeriousOffense',
  'judicialRisK-businessSeriousOffenseHistory': 'businessSeriousOffenseHistory',
  jingYingYiChangGS: 'jingYingYiChangGS',
  jingYingYiChangGSHistory: 'jingYingYiChangGSHistory',
  // Operating information and intellectual property
  companyAr: 'businessInfoAnnualReport',
  swdj: 'businessInfoTaxReg',
  taxCreditLevel: 'businessInfoTaxCredit',
  customsRegister: 'businessInfoCustomReg',
  customsCreditLevel: 'businessInfoCustomCredit',
  companyCertificate: 'xingZhengXuKe',
  ziZhiXinXiShipin: 'ziZhiXinXiShipin',
  ziZhiXinXiHuanbao: 'ziZhiXinXiHuanbao',
  managementCheck: 'businessInfoSpotCheck',
  financeBondInfo: 'businessInfoBondInfo',
  landTransfer: 'tuDiZhuanRang',
  landTransferPublicity: 'tuDiChuRangChengJiao',
  landTransferResultPublicity: 'tuDiChuRangJieGuo',
  job: 'zpxx',
  bidZB: 'bidZB',
  managementBidNotice: 'bidBX',
  propertyTm: 'trademarks',
  propertyPatent: 'patent',
  propertyCopyright: 'productionCopyRights',
  propertyCopyrightSoftware: 'softCopyRights',
}

export const ModuleListComponentMap: Record<string, ListRow> = Object.fromEntries(
  Object.entries(listRows).map(([code, row]) => [code, typeof row === 'string' ? { component: row } : row]),
)

/** Lists that share one page, a tab each, in the order of the tabs. */
const tabGroups = [
  ['shareHolder', 'shareHolderYearReport', 'shareHolderHistory'],
  ['inquiryEvaluation', 'appointedInquiryEvaluation'],
  ['judicialRisK-executed-ing', 'judicialRisK-executed-history'],
  ['judicialRisK-dishonesty', 'judicialRisK-dishonesty-history'],
  ['judicialRisK-executed-zhongben', 'judicialRisK-executed-zhongben-history'],
  ['judicialRisK-limitConsumer', 'judicialRisK-limitConsumer-history'],
  ['judicialRisK-judicialAssistance', 'judicialRisK-judicialAssistance-history'],
  ['judicialRisK-businessSeriousOffense', 'judicialRisK-businessSeriousOffenseHistory'],
  ['jingYingYiChangGS', 'jingYingYiChangGSHistory'],
]

export const tabGroupOf = (code: string) => tabGroups.find((codes) => codes.includes(code))

/** Code of the module detail page → the component that shows one record. */
export const detailComponents: Record<string, string> = {
  'judicialRisK-laxxDetail': 'laxxDetail',
  'justiceAuction-detail': 'justiceAuctionDetail',
  'judicialAssistance-detail': 'judicialAssistanceDetail',
  'judicialRisK-trialProcedureDetail': 'trialProcedureDetail',
  'judicialRisK-courtDetail': 'courtDetail',
  'judicialRisK-ktggDetail': 'ktggDetail',
  'judicialRisK-judgementDetail': 'judgementDetail',
  'judicialRisK-executedXXDetail-zhongben': 'executedCaseEndDetail',
  'judicialRisK-executedRelated': 'executedRelated',
  'judicialRisK-dishonestyDetail': 'dishonestyDetail',
  'judicialRisK-dishonestyDetail-history': 'dishonestyHistoryDetail',
  'judicialRisK-executedIngDetail': 'executedIngDetail',
  'judicialRisK-executedIngDetail-history': 'executedHistoryDetail',
  'adminPunishment-detail': 'adminPunishmentDetail',
  'guQuanZhiYa-detail': 'guQuanZhiYaDetail',
  'guQuanChuZhi-Detail': 'guQuanChuZhiDetail',
  'bidZB-Detail': 'bidZBDetail',
  'bidBX-Detail': 'bidBXDetail',
  'ziZhiXinXiShipin-Detail': 'shiPinXKDetail',
  'tuDiChuRangChengJiao-Detail': 'tuDiChuRangChengJiaoDetail',
  'tuDiChuRangJieGuo-Detail': 'tuDiChuRangJieGuoDetail',
  'businessInfo-bondInfoDetail': 'businessInfoBondInfoDetail',
  'dongChanDiYa-Detail': 'dongChanDiYaDetail',
  'tuDiDiYa-Detail': 'tuDiDiYaDetail',
  'zhaiQuanRenGongGao-Detail': 'jyfxDetailZhaiQuanRenGongGaoInfo',
  'ziZhiXinXiHuanbao-Detail': 'huanBaoXKDetail',
  'tuDiZhuanRang-Detail': 'tuDiZhuanRanDetail',
  'poChanChongZhong-Related': 'poChanChongZhongRelated',
  'poChanChongZhong-Related-content': 'poChanChongZhongRelatedContent',
  'xingZhengXuKe-Detail': 'xingZhengXuKeDetail',
  'inquiryEvaluation-detail': 'inquiryEvaluationDetail',
  sfajDetail: 'sfajDetail',
  'judicialRisK-courtNotice-detail': 'courtNoticeDetail',
  'judicialRisK-limitConsumer-detail': 'limitConsumerDetail',
  poChanChongZhongDetail: 'poChanChongZhongDetail',
  patentDetail: 'patentDetail',
  'jianYiZhuXiao-detail': 'jianYiZhuXiaoDetail',
}

/** A record of a history list is shown by the component of the current one, unless it has its own. */
export const ModuleDetailComponentMap = (code: string) =>
  detailComponents[code] ?? detailComponents[code.replace('-history', '')]

/** The page that lists a dimension: the same for every code. */
export const nav2Url = (_code: string) => '/pages/query/company/module/list'

const files = import.meta.glob<{ default: Component }>('./*-view/*.{ts,vue}')

/** Every dimension component by its name, loaded when it is first shown. */
export const DimensionComponentRegistry = Object.fromEntries(
  Object.entries(files).map(([path, load]) => [path.replace(/^.*\/|\.\w+$/g, ''), load]),
)

/** The component of a name; nothing while it isn't built. */
export const loadDimension = async (name?: string) =>
  (await DimensionComponentRegistry[name ?? '']?.())?.default
