import { plusStatistic } from '@/common/statistics'

export type LoginType = 'wxcode' | 'smscode' | 'fast' | 'apple' | 'password'

interface LoginTypeOption {
  value: LoginType
  /** Names the way in statistics and links. */
  label: string
  btnLabel: string
}

/** The ways to log in, in the order of their buttons. */
export const loginTypes: LoginTypeOption[] = [
  { value: 'wxcode', label: '微信登录', btnLabel: '微信登录/注册' },
  { value: 'smscode', label: '验证码登录', btnLabel: '验证码登录/注册' },
  { value: 'fast', label: '一键登录', btnLabel: '一键登录/注册' },
  { value: 'apple', label: '苹果登录', btnLabel: '苹果登录/注册' },
  { value: 'password', label: '密码登录', btnLabel: '密码登录' },
]

const labelOf = (type?: string) => loginTypes.find(({ value }) => value === type)?.label

/** Says which way was taken, or how it ended. Screens that are no way to log in say nothing. */
export function loginStatEvent(type: string | undefined, field: 'logintype' | 'loginresult', result = '') {
  const label = labelOf(type)
  if (label) plusStatistic('login', { [field]: result ? `${label}页-${result}` : label })
}

export function loginButtonEvent(type: string, button: string) {
  const label = labelOf(type)
  if (label) plusStatistic('login', { button_name: `${label}页-${button}` })
}

/** What a guest did before the login on some pages. */
const functionsOfPages: [page: string, name: string][] = [
  ['/query/company/index/index', '企业查询结果页-打开企业主页'],
  ['query/boss/banner', '企业查询结果页-打开企业主页'],
  ['query/company/personal/main', '打开人员主页'],
  ['multiCndSearch/multiCndSearch/index', '底部-找客户'],
]

/** Says where the login was asked for. */
export function sourceStatEvent(sourceFunction: string, sourcePage: string) {
  const name = sourceFunction || functionsOfPages.find(([page]) => sourcePage.includes(page))?.[1]
  if (name) plusStatistic('login', { sourcefunction: name })
}
