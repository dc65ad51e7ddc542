import { calls } from '../../src/api'
import { handlers, topLevel } from '../handlers'
import { currentNotice } from '../notices'

const settings: Record<string, string> = { 'system.flag': '1' }

export const service = handlers(calls.service, {
  isMaintaining: () => topLevel({ isMaintaining: 'no', allowList: [] }),
  getDefaultCfg: () => ({ tabBarType: 'news', showContactMoreText: '' }),
  getCfgValue: ({ cfgName }) => settings[cfgName] ?? '',
  queryNotice: ({ checkUpdate }) => currentNotice(checkUpdate),
  getBannerList: () => [{ imagePath: '/static/ui/index/banner.png', toPath: 'copyWebsite', state: '1' }],
  checkHistoryGuest: () => ({ isHistoryGuest: false }),
})
