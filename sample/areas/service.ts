import { calls } from '../../src/api'
import { handlers, topLevel } from '../handlers'
import { meMenu } from '../menu'
import { currentNotice } from '../notices'

const settings: Record<string, () => string | Promise<string>> = {
  'system.flag': () => '1',
  'app.cfg.me.items.v2': meMenu,
}

export const service = handlers(calls.service, {
  isMaintaining: () => topLevel({ isMaintaining: 'no', allowList: [] }),
  getDefaultCfg: () => ({ tabBarType: 'news', showContactMoreText: '' }),
  getCfgValue: ({ cfgName }) => settings[cfgName]?.() ?? '',
  queryNotice: ({ checkUpdate }) => currentNotice(checkUpdate),
  getBannerList: () => [{ imagePath: '/static/ui/index/banner.png', toPath: 'copyWebsite', state: '1' }],
  checkHistoryGuest: () => ({ isHistoryGuest: false }),
})
