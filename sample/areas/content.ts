import { calls } from '../../src/api'
import { findCompanies, markedName, wordsOf } from '../company-search'
import { handlers, topLevel } from '../handlers'
import { currentNotice } from '../notices'

const hintCount = 10

const settings: Record<string, string> = { 'system.flag': '1' }

export const content = handlers(calls.content, {
  isMaintaining: () => topLevel({ isMaintaining: 'no', allowList: [] }),
  getDefaultCfg: () => ({ tabBarType: 'news', showContactMoreText: '' }),
  getCfgValue: ({ cfgName }) => settings[cfgName] ?? '',
  queryNotice: ({ checkUpdate }) => currentNotice(checkUpdate),
  getBannerList: () => [{ imagePath: '/static/ui/index/banner.png', toPath: 'copyWebsite', state: '1' }],
  checkHistoryGuest: () => ({ isHistoryGuest: false }),
  searchHint({ key }) {
    const words = wordsOf(key)
    return findCompanies(words)
      .slice(0, hintCount)
      .map(({ id, name, logo }) => ({
        entid: id,
        ENTNAME: name,
        ENTNAME_SEARCH: markedName(name, words),
        entPic: logo,
      }))
  },
})
