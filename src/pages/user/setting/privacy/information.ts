import type { PersonPrivacyInfo } from '@/api/account'
import { getSystemInfo } from '@/common/device'
import { storedUser } from '@/common/login'
import { $api } from '@/common/request'
import { listOf } from '@/common/texts'
import { getUserInfoAsync } from '@/hooks/auth'
import type { PageUrl } from '@/platform/page-stack'

/** What the service holds of one kind, and why. */
export interface CollectedInfoGroup {
  name: string
  purpose: string
  scene: string
  /** Records held. */
  count: number
  content?: string
  /** The page that shows the content. */
  route?: PageUrl
}

export const nothing = '无'

export function desensitizePhoneNumber(text = '') {
  if (!text) return text
  return /^1\d{10}$/.test(text) ? `${text.slice(0, 3)}****${text.slice(-4)}` : 'Invalid phone number'
}

const maskedAppleId = (id: string) => `苹果ID：${id.slice(0, 3)}****${id.slice(-3)}`

const noInfo: PersonPrivacyInfo = {
  accountCount: 1,
  email: [],
  emailCount: 0,
  ipCount: 0,
  ipList: [],
  monitorCount: 0,
}

export const queryPersonPrivacyInfo = async (): Promise<PersonPrivacyInfo> => ({
  ...noInfo,
  ...(await $api.queryPersonPrivacyInfo({}))?.data,
})

/** The user's record, brought up to date. */
export async function queryUser() {
  await getUserInfoAsync()
  return storedUser()
}

export async function getBasicInfoOptions(): Promise<CollectedInfoGroup[]> {
  const [info, { mobile, nickName, appleId }] = await Promise.all([queryPersonPrivacyInfo(), queryUser()])
  return [
    {
      name: '账号（ID）',
      purpose: '注册登录及使用账号',
      scene: '用户注册、登录、使用时',
      count: mobile ? info.accountCount : 0,
      content: desensitizePhoneNumber(mobile) || nothing,
    },
    {
      name: '昵称',
      purpose: '完善账号信息',
      scene: '用户补充个人信息时',
      count: 1,
      content: nickName,
    },
    {
      name: '邮箱',
      purpose: '为用户发送导出、报告信息',
      scene: '用户导出报告、导出记录时',
      count: info.emailCount,
      content: listOf(info.email).join('\n') || nothing,
    },
    {
      name: '第三方账号',
      purpose: '用于使用第三方账号授权登录',
      scene: '用户注册、登录时',
      count: appleId ? 1 : 0,
      content: appleId ? maskedAppleId(appleId) : nothing,
    },
  ]
}

export async function getIdentityOptions(): Promise<CollectedInfoGroup[]> {
  const { mobile } = await queryUser()
  return [
    {
      name: '手机号码',
      purpose: '完成用户身份核验',
      scene: '用户注册、登录、使用时，密码设置',
      count: mobile ? 1 : 0,
      content: desensitizePhoneNumber(mobile) || nothing,
    },
  ]
}

export async function getUsingOptions(): Promise<CollectedInfoGroup[]> {
  const { monitorCount } = await queryPersonPrivacyInfo()
  return [
    {
      name: '服务日志信息',
      purpose: '推送监控信息',
      scene: '企业动态、人员动态',
      count: monitorCount,
      route: '/pages/monitor/index',
    },
    {
      name: '相机、相册',
      purpose: '用于扫码登录、图片保存及上传、人脸识别等服务',
      scene: '用于扫码登录、保存截图及上传凭证及人脸识别等服务',
      count: 1,
      route: '/pages/user/setting/privacy/authority',
    },
  ]
}

export async function getDevicesInfoOptions(): Promise<CollectedInfoGroup[]> {
  const { ipCount, ipList } = await queryPersonPrivacyInfo()
  const { brand = '', model = '', osName = '', osVersion = '', deviceId = '' } = getSystemInfo(true)
  const items: [name: string, count: number, content: string][] = [
    ['设备型号', 1, `${brand} ${model}`],
    ['操作系统版本', 1, `${osName} ${osVersion}`],
    ['设备标识信息', 1, deviceId],
    ['位置信息', ipCount, listOf(ipList).join('\n') || nothing],
  ]
  return items.map(([name, count, content]) => ({
    name,
    purpose: '数据统计和分析，保障网络访问及服务运营商的安全和质量，更精准地预防欺诈和保护账号安全',
    scene: '用户启动APP时',
    count,
    content,
  }))
}

export const validateEmail = (text = '') => /^[\w.%+-]+@[a-z\d.-]+\.[a-z]{2,}$/i.test(text)

/** Has a copy of everything sent to an address. */
export const sendPrivacyMail = async (email: string) =>
  (await $api.sendPersonPrivacyMail({ email }))?.code === 20000
