import type { CompanySearchRow } from '@/api/search'
import type { BannerItem } from '@/api/service'
import { tellFailure } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { log, logFailure } from '@/common/log'
import { isLogin } from '@/common/login'
import { $api, noNetwork } from '@/common/request'
import { buttonStatEvent, statEvent } from '@/common/statistics'
import { givenList } from '@/common/texts'
import { config } from '@/config'
import { without } from '@/hooks/auth'
import { whileHere } from '@/hooks/util'
import { clipboardAccess } from '@/platform/clipboard-access'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import type { HomeOption } from './optionList'

/** Asks again when the login has ended meanwhile: a guest sees the home page, too. */
const alsoAsGuest = async <Reply>(ask: () => Promise<Reply>) => (await ask()) ?? ask()

export async function queryBannerList(): Promise<BannerItem[]> {
  const reply = await alsoAsGuest($api.getBannerList)
  return (reply?.data ?? []).filter(({ state }) => Number(state) === 1)
}

export async function queryHotEntList(): Promise<CompanySearchRow[]> {
  return givenList((await alsoAsGuest($api.searchHotEnt))?.data ?? undefined)
}

/** Whether this guest has been here before and has to log in now. */
export async function isHistoryVisitor() {
  if (localStore.get('isHistoryGuest')) return true
  return (await $api.checkHistoryGuest())?.data?.isHistoryGuest === true
}

const needsLogin = async ({ auth }: HomeOption) =>
  auth || isLogin() || (await underIndicator(isHistoryVisitor))

/** Opens a tile's page, after the login if the guest needs one. */
export async function toOption(option: HomeOption) {
  statEvent(option.tracking)
  const open = () => (option.isTab ? pageStack.switchTab(option.path) : pageStack.push(option.path))
  const isHere = whileHere()
  try {
    const isForUsers = await needsLogin(option)
    if (!isHere()) return
    if (isForUsers) without(open, true, true, { sourceFunction: `首页-${option.name}` })
    else open()
  } catch (error) {
    tellFailure(error)
  }
}

export async function toScanQRcode() {
  log('二维码扫描')
  buttonStatEvent('homeservice', '扫一扫')
  try {
    const { scanQRcode } = await import('@/hooks/scan')
    scanQRcode()
  } catch (error) {
    logFailure('扫一扫', error)
    promptUi.toast(noNetwork)
  }
}

export async function copyWebsite() {
  const isCopied = await clipboardAccess.copy(config.urlWeb).then(
    () => true,
    () => false,
  )
  promptUi.toast({ title: isCopied ? '复制成功，请前往PC端体验' : '复制失败', duration: 1500 })
}
