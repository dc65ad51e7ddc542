import type { QueryCreateResult } from '../src/api/search'
import { createOrder } from './orders'

const scanned = '杭州珩渡智能装备股份有限公司'
const { orderNo } = createOrder(
  { name: scanned, keyType: 'ent', queryType: '1' },
  { headers: new Headers() },
) as QueryCreateResult

/** Pages to which nothing in the app leads by itself: a service names them in its menu. */
const pages: [text: string, icon: string, toPath: string][] = [
  [
    '风险扫描',
    'radar-line',
    `/pages/query/company/riskScan/riskScanInfo/riskScanInfo?name=${scanned}&orderNo=${orderNo}`,
  ],
  ['查财产', 'safe-2-line', '/pages/query/assets/search'],
  ['固定资产', 'building-line', '/pages/query/fixedAssets/search'],
  ['无形资产', 'lightbulb-line', '/pages/query/intangibleAssets/search'],
  ['其他资产', 'stack-line', '/pages/query/otherAssets/search'],
  ['司法债权', 'scales-3-line', '/pages/query/judicialObligations/search'],
  ['查失信', 'user-forbid-line', '/pages/query/laolai/index'],
  ['查人员', 'user-search-line', '/pages/query/person/person'],
  ['关联关系', 'node-tree', '/pages/query/mutiNodes/index'],
  ['热点舆情', 'newspaper-line', '/pages/news/news'],
]

const builtIn = [
  { text: '清除缓存', img: '/static/user/wd_cache.png' },
  { text: '检查更新', img: '/static/user/update_icon.png' },
  {
    text: '反馈问题',
    img: '/static/user/wd_yjfk.png',
    toPath: '/pages/user/feedback/feedback',
    auth: true,
  },
]

/** The menu of the me tab, as the service sets it. */
export async function meMenu() {
  const { icons } = await import('@iconify-json/ri')
  const picture = (icon: string) => {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" color="#4a5468">${icons.icons[icon]!.body}</svg>`
    return `data:image/svg+xml,${encodeURIComponent(svg)}`
  }
  return JSON.stringify([
    builtIn,
    pages.map(([text, icon, toPath]) => ({ text, img: picture(icon), toPath })),
  ])
}
