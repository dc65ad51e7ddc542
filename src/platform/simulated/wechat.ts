import { appRuntime, setForeground } from '../app-runtime'
import { askOver } from '../overlay'
import { decodeOnce, parseAddress } from '../page-address'
import { phoneMemory } from '../phone-memory'
import type { SharedPage } from '../wechat-share'
import { askProvider, type Person } from './providers'
import Question from './question.vue'

export const isInstalled = () => phoneMemory.get('wechat') !== 'none'

export async function askShare({ title, text, url, files }: ShareData, scene?: SharedPage['scene']) {
  if (!isInstalled()) return false
  return askOver<boolean>(Question, {
    from: scene === 'WXSceneTimeline' ? '微信朋友圈' : '微信聊天',
    text: [title, text, url, files?.[0]?.name].filter(Boolean).join('\n'),
    choices: [
      { text: '发送', answer: true },
      { text: '取消', answer: false },
    ],
  })
}

/** What happens in the mini program: who logs in, and whether the app hears of it at once. */
interface Visit {
  person?: Person
  isSilent?: boolean
}

const visits: Record<string, { text: string; choices: { text: string; answer: Visit }[] }> = {
  'pages/auth/index': {
    text: '用手机号登录澜汐。',
    choices: [
      { text: '用样例账号的手机号登录，返回澜汐', answer: { person: 'sample' } },
      { text: '用新的手机号登录，返回澜汐', answer: { person: 'new' } },
      { text: '用新的手机号登录，自己切换回澜汐', answer: { person: 'new', isSilent: true } },
      { text: '不登录，返回澜汐', answer: {} },
    ],
  },
  'pages/bind/index': {
    text: '把您的微信与澜汐账号绑定。',
    choices: [
      { text: '绑定，返回澜汐', answer: { person: 'sample' } },
      { text: '不绑定，返回澜汐', answer: {} },
    ],
  },
}

/** The maker's mini program: another app in front of this one, which hides and shows again. */
export async function openMiniProgram(path: string) {
  const { route, options } = parseAddress(path)
  const page = visits[route]
  if (!page) throw new Error(`The mini program has no page ${route}`)
  setForeground(false)
  try {
    const { person, isSilent } =
      (await askOver<Visit>(Question, { from: '微信小程序 · 澜汐', ...page })) ?? {}
    if (!person) return
    if (options.token !== undefined) {
      const { isBound } = await askProvider<{ isBound: boolean }>('mini-program/bind', {
        token: decodeOnce(options.token),
      })
      if (isBound) appRuntime.setLaunchArguments(JSON.stringify({ state: 1 }))
      return
    }
    const login = await askProvider<object>('mini-program/login', {
      uuid: decodeOnce(options.uuid ?? ''),
      person,
    })
    if (!isSilent) appRuntime.setLaunchArguments(encodeURIComponent(JSON.stringify({ state: '1', ...login })))
  } finally {
    setForeground(true)
  }
}
