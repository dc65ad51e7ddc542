import type { StoredUser } from '@/api/account'
import { service } from '@/api/service'
import { log } from '@/common/log'
import { isLogin } from '@/common/login'
import { send } from '@/common/request'
import { buttonStatEvent } from '@/common/statistics'
import { oneAtATime } from '@/common/timing'
import { without } from '@/hooks/auth'
import { $lx } from '@/hooks/lanxi'
import { queryNotice } from '@/hooks/notice'
import type { PageUrl } from '@/platform/page-stack'

export type MeUser = Partial<StoredUser> & { isLogin?: boolean }

/** An entry of the tool grid or the menu. The backend can send a menu of these, too. */
export interface MeMenuItem {
  text: string
  /** Name of a tool's icon. */
  icon?: string
  /** Path of a menu entry's picture. */
  img?: string
  rightText?: string
  rightTextClass?: string
  toPath?: PageUrl
  /** Only a user may open it. */
  auth?: boolean
}

export const tools: MeMenuItem[] = [
  { text: '我的收藏', icon: 'me_collect', toPath: '/pages/user/favorite/detail', auth: true },
  { text: '我的监控', icon: 'me_monitor', toPath: '/pages/monitor/index', auth: true },
  { text: '浏览历史', icon: 'me_history', toPath: '/pages/user/queryHistory/queryHistory', auth: true },
  { text: '导出记录', icon: 'me_export', toPath: '/pages/user/reportHistory/reportHistory', auth: true },
]

/** Entries that do something instead of opening a page. */
export const clearCacheText = '清除缓存'
export const checkUpdateText = '检查更新'

export const builtInMenu: MeMenuItem[][] = [
  [
    { text: clearCacheText, img: '/static/user/wd_cache.png' },
    { text: checkUpdateText, img: '/static/user/update_icon.png' },
    {
      text: '反馈问题',
      img: '/static/user/wd_yjfk.png',
      toPath: '/pages/user/feedback/feedback',
      auth: true,
    },
  ],
]

const isMenu = (value: unknown): value is MeMenuItem[][] => Array.isArray(value) && value.every(Array.isArray)

/** The menu that the backend sets, if it does. Unlike the call of `$api` this one ends after a failure as well. */
async function queryOwnMenu(): Promise<unknown> {
  const reply = await send(service.getCfgValue, { cfgName: 'app.cfg.me.items.v2' })
  const value: unknown = reply?.data
  return value && typeof value === 'string' ? JSON.parse(value) : value
}

const onlyForUsers = '问卷调查'

export async function queryMenuList() {
  const menu = await queryOwnMenu().catch((error: unknown) => log('菜单配置', error))
  const groups = isMenu(menu) ? menu : builtInMenu
  if (isLogin()) return groups
  return groups.map((group) => group.filter(({ text }) => text !== onlyForUsers))
}

const checkUpdate = oneAtATime(() => queryNotice(1))

/** Where a login or a usage event began. */
export const fromMe = (button: string) => `我的-${button}`

/** Answers a tap on an entry. Whoever shows the size of the cache says how it is cleared. */
export function toolDetail({ text, toPath, auth }: MeMenuItem, clearCache?: () => void) {
  buttonStatEvent('mine', text)
  if (text === clearCacheText) {
    clearCache?.()
    return
  }
  if (text === checkUpdateText) {
    void checkUpdate()
    return
  }
  if (!toPath) return
  const open = () => $lx.navigateTo({ url: toPath })
  if (auth) without(open, true, true, { sourceFunction: fromMe(text) })
  else open()
}
