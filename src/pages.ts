import type { Component } from 'vue'
import type { PageEntry, PageWindow } from '@/platform/page-stack'

const appName = '澜汐'

/** The page draws its own bar; `still` pages scroll inside areas of their own. */
const own: PageWindow = { ownBar: true }
const ownStill: PageWindow = { ownBar: true, noScroll: true }

/** Every page of the app with its window: a text is the title of a page under the phone's title bar. */
export const pageTable = {
  // Tabs, start and maintenance
  'pages/index/index': { ownBar: true, whiteStatusText: true },
  'pages/query/boss/index': { ownBar: true, noScroll: true },
  'pages/multiCndSearch/multiCndSearch/index': { ownBar: true, noScroll: true },
  'pages/feedback/feedback': { ownBar: true },
  'pages/me/me': { ownBar: true, whiteStatusText: true },
  'pages/start/start': ownStill,
  'pages/start/policyAgree': { ownBar: true, noScroll: true, noSwipeBack: true, fadeIn: true },
  'pages/start/unbuilt': { title: appName },
  'pages/index/maintaining': own,

  // Web views
  'pages/tools/webview': { title: '' },
  'pages/tools/webviewNoTitle': own,
  'pages/tools/webviewPdf': '公司公告PDF浏览',

  // Account, login and security
  'pages/user/login/login': { ownBar: true, noScroll: true, noSwipeBack: true },
  'pages/user/login/smscode': ownStill,
  'pages/user/login/forget': ownStill,
  'pages/user/login/reset': ownStill,
  'pages/user/login/loginQrCodeAuth': '扫码登录',
  'pages/user/login/loginQrCodeAuthRe': '扫码登录',
  'pages/user/login/loginQuick': { title: '' },
  'pages/user/smsCode/smsCode': ownStill,
  'pages/user/modifyPasswd/modifyPasswd': { title: '' },
  'pages/risk/warning/index': ownStill,
  'pages/risk/warning/writeCode': ownStill,
  'pages/user/setting/setting': own,
  'pages/user/setting/privacy/index': own,
  'pages/user/setting/privacy/authority': own,
  'pages/user/setting/privacy/devices': own,
  'pages/user/cancel/cancel': '注销账号',
  'pages/user/clearLoginToken/clearLoginToken': own,
  'pages/user/clearLoginToken/cancelAccount': { title: '' },
  'pages/user/aboutLX/aboutLX': '关于澜汐',

  // Company search, company page and dimension hosts
  'pages/query/company/index/index': ownStill,
  'pages/query/company/index/oldIndex': own,
  'pages/query/company/detail/detail': own,
  'pages/query/company/module/list': own,
  'pages/query/company/module/detail': own,
  'pages/query/company/middleware/list': ownStill,
  'pages/query/company/middleware/detail': ownStill,

  // Dimension pages
  'pages/query/company/gsDetail/gsDetail': '工商信息',
  'pages/query/company/xzcfDetail/xzcfDetail': '行政处罚信息',
  'pages/query/company/jyfxDetail/jyfxDetail': '经营风险详情',
  'pages/query/company/jyfxDetail/poChanChongZhongRelated': '关联文书公告',
  'pages/query/company/jyfxDetail/poChanChongZhongRelatedContent': '关联文书公告正文',
  'pages/query/company/jyfxDetail/jyfxDetailZhiShiChanQuanChuZhiInfo': '知识产权出质详情',
  'pages/query/company/jyfxDetail/jyfxDetailGuQuanZhiYaInfo': '股权质押详情',
  'pages/query/company/jyfxDetail/jyfxDetailJianYiZhuXiaoInfo': '简易注销详情',
  'pages/query/company/jyfxDetail/jyfxDetailTuDiDiYaInfo': '土地抵押详情',
  'pages/query/company/jyfxDetail/jyfxDetailTuDiZhuanRangInfo': '土地转让详情',
  'pages/query/company/ssxxDetail/ssxxDetail': '上市信息',
  'pages/query/company/ssxxDetail/ssNoticeInfo': '公司公告PDF浏览',
  'pages/query/company/sfDetail/sfDetail': { title: appName },
  'pages/query/company/zzxxDetail/zzxxDetail': { title: appName },
  'pages/query/company/zzxxDetail/zzxxDetailXzxk': '证书详情',
  'pages/query/company/zzxxDetail/zzxxDetailZzgsxzxk': '证书详情',
  'pages/query/company/zzxxDetail/zzxxDetailHuanbao': '证书详情',
  'pages/query/company/zscqDetail/zscqDetail': { title: appName },
  'pages/query/company/jyxxDetail/jyxxDetail': { title: appName },
  'pages/query/company/zscqDetail/patentDetail': '专利信息详情',
  'components/detail-view/jyxxDetail-view/outerWeb': '招聘信息详情',
  'pages/query/company/jyxxDetail/bidZBDetail': '招投标信息详情',
  'pages/query/company/jyxxDetail/bidBXDetail': '招投标信息详情',
  'pages/query/company/jyxxDetail/justiceAuctionDetail': '司法拍卖详情',
  'pages/query/company/zscqDetail/trademarksDetail': '商标信息详情',

  // Persons
  'pages/query/boss/banner': ownStill,
  'pages/query/person/person': { title: '查人员', noScroll: true },
  'pages/query/person/detail/detail': '人员风险',
  'pages/query/personNam/detail/detail': '人员探查',
  'pages/query/personNam/gsDetail/gsDetail': '高管工商信息',
  'pages/query/company/personal/main/main': own,
  'pages/query/company/personal/main/coopera': own,

  // Graphs, charts and risk scan
  'pages/query/company/relation/index': { title: '关联图谱', noScroll: true },
  'pages/query/mutiNodes/index': { title: '关联关系', noScroll: true },
  'pages/query/company/detail/cbrsChart': own,
  'pages/query/company/riskScan/riskScanInfo/riskScanInfo': { title: '风险扫描', noScroll: true },
  'pages/query/company/riskScan/riskScanDetail/riskScanDetail': { title: '' },

  // Risk and judgement-document searches
  'pages/query/deadbeat/index': ownStill,
  'pages/query/deadbeat/detail': own,
  'pages/query/laolai/index': ownStill,
  'pages/query/laolai/detail/detail': '查失信详情',
  'pages/query/cpwsSearch/index': ownStill,
  'pages/query/cpwsSearch/detail/detail': own,
  'pages/query/riskAssessment/index': ownStill,
  'pages/query/judicialObligations/search': { title: '司法债权搜索', noScroll: true },
  'pages/query/judicialObligations/index': '司法债权',

  // Asset searches
  'pages/query/fixedAssets/search': { title: '固定资产搜索', noScroll: true },
  'pages/query/fixedAssets/index': '固定资产',
  'pages/query/fixedAssets/detail': '固定资产详情',
  'pages/query/intangibleAssets/search': { title: '无形资产搜索', noScroll: true },
  'pages/query/intangibleAssets/index': '无形资产',
  'pages/query/otherAssets/search': { title: '其他资产搜索', noScroll: true },
  'pages/query/otherAssets/index': '其他资产',
  'pages/query/otherAssets/detail': '其他资产详情',
  'pages/query/assets/search': { title: '查财产搜索', noScroll: true },
  'pages/query/assets/index': { title: '查财产', ownBar: true },
  'pages/query/assets/detail': { title: '资产详情', bottomDistance: 20 },
  'pages/query/assets/inquiryEvaluationInfo': '询价评估详情',

  // Find customers
  'pages/multiCndSearch/searchResult/searchResult': { ...ownStill, title: '筛选结果' },
  'pages/multiCndSearch/searchResult/searchResultiOS': { ...ownStill, title: '筛选结果' },

  // Monitoring
  'pages/monitor/index': ownStill,
  'pages/monitor/setting': '消息通知设置',
  'pages/monitor/add': { title: '添加监控', titleButton: '确定', noScroll: true },
  'pages/monitor/detail': { title: appName },

  // User centre, records, news and sharing
  'pages/more/screenshot/screenshot': ownStill,
  'pages/more/favorite/favorite': '我的收藏',
  'pages/more/download/download': '我的下载',
  'pages/more/enterprice/enterprice': '我的企业',
  'pages/more/custom/index': '企业定制',
  'pages/more/reportExample/reportExample': '报告样例',
  'pages/user/queryHistory/queryHistory': ownStill,
  'pages/user/reportHistory/reportHistory': { ownBar: true, pullDownRefresh: true, bottomDistance: 10 },
  'pages/user/favorite/favorite': '我的收藏',
  'pages/user/favorite/favoriteGroup': '我的分组',
  'pages/user/favorite/favoriteGroupDetail': '分组详情',
  'pages/user/favorite/detail': '我的收藏',
  'pages/user/ask/index': '问卷调查',
  'pages/user/feedback/feedback': own,
  'pages/news/news': { title: '' },
  'pages/news/detail/detail': '热点舆情',
  'pages/share/download/download': own,
  'pages/share/detail/detail': { title: appName },
  'pages/activities/activities': { title: appName },
  'pages/study/index/index': { title: appName },
  'pages/study/classstyle/classstyle': { title: appName },

  // Agreements
  'pages/user/platformProtocol/platformProtocol': '澜汐平台用户协议',
  'pages/user/platformProtocol/platformProtocol1': own,
  'pages/user/privateProtocol/privateProtocol': '澜汐隐私权服务条款',
  'pages/user/privateProtocol/privateProtocol1': own,
  'pages/user/mituPrivateProtocol/mituPrivateProtocol': '觅途隐私权服务条款',
  'pages/user/mituPlatformProtocol/mituPlatformProtocol': '觅途平台用户协议',
} satisfies Record<string, PageWindow | string>

export type PagePath = keyof typeof pageTable

declare module '@/platform/page-stack' {
  interface PageTable {
    path: PagePath
  }
}

const tabPages = [
  'pages/index/index',
  'pages/query/boss/index',
  'pages/multiCndSearch/multiCndSearch/index',
  'pages/feedback/feedback',
  'pages/me/me',
] satisfies PagePath[]

/** The entry of a path; an unknown path gets a plain page with a title bar, so that a way back is there. */
export function findEntry(path: string): PageEntry {
  const row: PageWindow | string | undefined = (pageTable as Record<string, PageWindow | string>)[path]
  return {
    path,
    window: typeof row === 'string' ? { title: row } : (row ?? { title: appName }),
    isTab: (tabPages as string[]).includes(path),
  }
}

const pageFiles = import.meta.glob<{ default: Component }>([
  './pages/**/*.vue',
  // The parts of a page travel with it.
  '!./pages/**/component/**',
  '!./pages/**/components/**',
  '!./pages/query/company/middleware/module/**',
  '!./pages/multiCndSearch/multiCndSearch/multiCndSearch.vue',
  './components/detail-view/jyxxDetail-view/outerWeb.vue',
])

const loadedPages = new Map<string, Component>()

/** Loads a page's file when it is first opened. A page that isn't built yet says so. */
export async function loadPage(path: string): Promise<Component> {
  const load =
    (path in pageTable && pageFiles[`./${path}.vue`]) || (() => import('./pages/start/unbuilt.vue'))
  // An import takes a moment even for a file that is there: the page would miss the next frame.
  const page = loadedPages.get(path) ?? (await load()).default
  loadedPages.set(path, page)
  return page
}
