import type { Component } from 'vue'
import { dimensions, findDimension, tabsOf, type Dimension } from '@/common/dimensions'

/** A component, and what its host tells it besides. */
export interface View {
  component: string
  props?: Record<string, string>
}

const viewOf = ({ code, view = code, keys, name }: Dimension): View => ({
  component: view,
  props: keys && { extractTypeList: keys[0], extractTypeCount: keys[1], title: name },
})

/** Code of a dimension → the component that lists it. */
export const ModuleListComponentMap: Record<string, View> = Object.fromEntries(
  dimensions.map((dimension) => [dimension.code, viewOf(dimension)]),
)

/** The same by any of its codes. */
export const listView = (code: string): View | undefined =>
  ModuleListComponentMap[findDimension(code)?.code ?? '']

/** Code of a record's page → the component that shows the record, where it has another name. */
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
  'judicialRisK-courtNotice-detail': 'courtNoticeDetail',
  'judicialRisK-limitConsumer-detail': 'limitConsumerDetail',
  'ziZhiXinXiXzxk-Detail': 'ziZhiXinXiXzxkDetail',
  'ziZhiXinXiZzgsxzxk-Detail': 'ziZhiXinXiZzgsxzxkDetail',
  'jianYiZhuXiao-detail': 'jianYiZhuXiaoDetail',
  'jianYiZhuXiao-info': 'jianYiZhuXiaoInfo',
  'zhiShiChanQuanChuZhi-Detail': 'zhiShiChanQuanChuZhiDetail',
  'judicialRisK-judicialAssistanceDetail': 'judicialAssistanceDetail',
  'businessInfo-annualInspectionDetail': 'businessInfoAnnualInspectionDetail',
  'businessInfo-annualReportDetail': 'businessInfoAnnualReportDetail',
}

/** A record of a history list is shown by the component of the current one, unless it has its own. */
export const ModuleDetailComponentMap = (code: string) =>
  detailComponents[code] ?? detailComponents[code.replace('-history', '')] ?? code

const files = import.meta.glob<{ default: Component }>([
  './*-view/*.{ts,vue}',
  '!./*-view/*.test.ts',
  // A page by its address.
  '!./jyxxDetail-view/outerWeb.vue',
])

/** Every dimension component by its name, loaded when it is first shown. */
export const DimensionComponentRegistry = Object.fromEntries(
  Object.entries(files).map(([path, load]) => [path.replace(/^.*\/|\.\w+$/g, ''), load]),
)

/** Whether a dimension has a component that lists it. */
export const isListed = (code: string) => (listView(code)?.component ?? '') in DimensionComponentRegistry

/** Some lists say how many records there are. Of current and past records the tabs do, where both are listed. */
export function tellsTotal(code: string) {
  const dimension = findDimension(code)
  const tabs = dimension && !dimension.tabs ? tabsOf(dimension) : []
  return Boolean(dimension?.hasTotal || (tabs.length === 2 && tabs.every(({ code }) => isListed(code))))
}

/** The component of a name; nothing while it isn't built. */
export const loadDimension = async (name?: string) =>
  (await DimensionComponentRegistry[name ?? '']?.())?.default
