import type { PagePath } from './pages'
import { joinAddress, parseAddress } from './platform/page-address'

/**
 * The pages that a link from outside may open, each with the keys that it may bring. Anybody can write such a link,
 * and a page shows what its address brings as the service's own word. So only what is looked up anew gets through: no
 * number of an order, whose records could be another company's, no record, count, title or picture.
 */
const linkedPages: Partial<Record<PagePath, string[]>> = {
  'pages/index/index': [],
  'pages/query/boss/index': [],
  'pages/multiCndSearch/multiCndSearch/index': [],
  'pages/feedback/feedback': [],
  'pages/me/me': [],
  'pages/start/start': [],
  'pages/start/policyAgree': [],

  // Invitations, scanned codes, and the return of the face check
  'pages/user/login/login': ['inviteCode'],
  'pages/user/login/loginQuick': ['inviteCode'],
  'pages/user/login/loginQrCodeAuth': ['qrCode'],
  'pages/user/login/loginQrCodeAuthRe': ['qrCode'],
  'pages/risk/warning/writeCode': ['response'],

  // Sharing and news
  'pages/share/detail/detail': ['appSign', 'orderNo', 'name'],
  'pages/share/download/download': [],
  'pages/news/news': [],
  'pages/news/detail/detail': ['id'],
  'pages/activities/activities': [],

  // Searches
  'pages/query/company/index/index': ['input'],
  'pages/query/company/index/oldIndex': [],
  'pages/query/company/personal/main/main': ['frId', 'frName'],
  'pages/query/boss/banner': [],
  'pages/query/person/person': [],
  'pages/query/mutiNodes/index': [],
  'pages/query/riskAssessment/index': [],
  // Its results don't say what was searched for: a name with a slip in it would look like a clean company.
  'pages/query/deadbeat/index': [],
  'pages/query/laolai/index': [],
  'pages/query/cpwsSearch/index': [],
  'pages/query/judicialObligations/search': [],
  'pages/query/fixedAssets/search': [],
  'pages/query/intangibleAssets/search': [],
  'pages/query/otherAssets/search': [],
  'pages/query/assets/search': [],

  // The user's own
  'pages/monitor/index': [],
  'pages/monitor/setting': [],
  'pages/monitor/add': ['type'],
  'pages/more/favorite/favorite': [],
  'pages/more/download/download': [],
  'pages/more/enterprice/enterprice': [],
  'pages/more/custom/index': [],
  'pages/user/queryHistory/queryHistory': [],
  'pages/user/reportHistory/reportHistory': ['current'],
  'pages/user/favorite/favorite': [],
  'pages/user/favorite/favoriteGroup': [],
  'pages/user/favorite/detail': [],
  'pages/user/ask/index': [],
  'pages/user/feedback/feedback': [],
  'pages/user/setting/setting': [],
  'pages/user/setting/privacy/authority': [],
  'pages/user/setting/privacy/devices': [],
  'pages/user/modifyPasswd/modifyPasswd': [],
  'pages/user/cancel/cancel': [],
  'pages/user/aboutLX/aboutLX': [],

  // Agreements
  'pages/user/setting/privacy/index': ['type', 'source'],
  'pages/user/platformProtocol/platformProtocol': [],
  'pages/user/platformProtocol/platformProtocol1': [],
  'pages/user/privateProtocol/privateProtocol': [],
  'pages/user/privateProtocol/privateProtocol1': [],
  'pages/user/mituPrivateProtocol/mituPrivateProtocol': [],
  'pages/user/mituPlatformProtocol/mituPlatformProtocol': [],
}

/** The address to open for a link from outside; the home page where the link asks for anything else. */
export function outsideAddress(url: string) {
  const { route, options } = parseAddress(url)
  if (route === 'pages/query/company/detail/detail' && options.name)
    return `/pages/query/company/index/index?input=${options.name}`
  const keys = new Map(Object.entries(linkedPages)).get(route)
  if (!keys) return '/pages/index/index'
  const allowed = Object.entries(options).filter(([key]) => keys.includes(key))
  return joinAddress({ route, options: Object.fromEntries(allowed) })
}
