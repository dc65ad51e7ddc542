import { getDevice } from '@/common/device'
import { globalData } from '@/common/global-data'
import { log, logFailure } from '@/common/log'
import { loginMark, renewLogin, storedToken, storedUser } from '@/common/login'
import { $api } from '@/common/request'
import { getAppFromPlatform, updateStorageVersion } from '@/common/version'
import { config } from '@/config'
import { toLogin } from '@/hooks/auth'
import { $lx, type LaunchParams } from '@/hooks/lanxi'
import { appRuntime } from '@/platform/app-runtime'
import { localStore } from '@/platform/local-store'
import { pageStack, stackView } from '@/platform/page-stack'
import { screenControl } from '@/platform/screen-control'

/** What a launcher shortcut opens. */
const shortcuts: Record<string, () => void> = {
  scanQRcode: () => void import('@/hooks/scan').then(({ scanQRcode }) => scanQRcode()),
  about: () => pageStack.push('/pages/user/aboutLX/aboutLX'),
  searchEnt: () => $lx.navigateTo({ url: '/pages/query/company/index/index' }),
}

const shortcutDelay = 500
const splashDelay = { shortcut: 800, plain: 1600 }

/** Only test builds check the stored login whenever the app comes to the front. */
const checksLogin = config.appEnv !== 'uat' && config.appEnv !== 'prod'

/** The app's own life: start, return to the front, and what the service says of both. */
export const rootApp = {
  onLaunch() {
    updateStorageVersion()
    globalData.page.refreshMonitorType = ''
    const check = rootApp.setInitAppInfo()
    appRuntime.closeSplash()
    return check
  },

  /** Records what every request tells of the installation, then asks whether the service runs. */
  async setInitAppInfo() {
    localStore.set('set_app_sign', 0)
    if (!localStore.get('app_uuid')) $lx.getUuidAsynch((id) => localStore.set('app_uuid', id))
    localStore.set('app_env', config.appEnv)
    const device = getDevice()
    try {
      const reply = await $api.isMaintaining({
        app_fromPlatform: getAppFromPlatform(),
        app_env: config.appEnv,
        device,
      })
      if (!reply) return
      const { isMaintaining, allowList } = reply as unknown as MaintenanceReply
      const isLetIn = (allowList ?? []).some((id) => String(id) === String(storedUser().id))
      if (isMaintaining === 'yes' && !isLetIn) {
        stackView.isTabBarHidden.value = true
        return
      }
    } catch (error) {
      logFailure('维护状态', error)
      return
    }
    rootApp.initAppPage()
    void screenControl.lockOrientation('portrait-primary')
    globalData.checkVersion = checksLogin
  },

  initAppPage() {
    void $api.getDefaultCfg().then(
      (reply) => {
        const { tabBarType = '', showContactMoreText } = reply?.data ?? {}
        localStore.set('tabBarType', tabBarType)
        if (showContactMoreText) localStore.set('showContactMoreText', showContactMoreText)
      },
      (error) => logFailure('服务器设置', error),
    )
    const hasShortcut = rootApp.checkAPPStartArguments()
    appRuntime.onNewIntent(() => {
      rootApp.onShow()
      rootApp.checkAPPStartArguments()
    })
    setTimeout(appRuntime.closeSplash, hasShortcut ? splashDelay.shortcut : splashDelay.plain)
  },

  /** Acts on a launcher shortcut, once. 1 when the launch arguments were a shortcut's. */
  checkAPPStartArguments(): 0 | 1 {
    let launch: { type?: string }
    try {
      launch = JSON.parse(appRuntime.launchArguments()) as { type?: string }
    } catch (error) {
      log('Shortcut-exception: ', String(error))
      return 0
    }
    appRuntime.setLaunchArguments(JSON.stringify({ ...launch, type: '' }))
    setTimeout(() => shortcuts[launch.type ?? '']?.(), shortcutDelay)
    return 1
  },

  onShow() {
    const link: LaunchParams = $lx.callParams(appRuntime.launchArguments())
    if (link.path) {
      globalData.extinfo = link
      if (link.query.inviteCode) localStore.set('inviteCode', link.query.inviteCode)
    }
    rootApp.showProcess()
  },

  showProcess() {
    if (!globalData.checkVersion) return
    if (storedToken()) void rootApp.checkToken(storedToken())
    else rootApp.inviteLogin()
  },

  async checkToken(token: string) {
    const mark = loginMark()
    const reply = await $api.checkToken({ token }).catch(() => undefined)
    // The reply says nothing about whoever has logged in or out meanwhile.
    if (mark !== loginMark()) return
    const { isExpired, token: fresh, user } = reply?.data ?? {}
    if (isExpired === 0 && fresh && user) {
      renewLogin(mark, { token: fresh, user })
      return
    }
    $lx.clearStorageSync()
    rootApp.inviteLogin()
  },

  inviteLogin() {
    const { inviteCode } = globalData.extinfo.query
    if (inviteCode) toLogin({ inviteCode, isRegression: '1' })
  },
}

interface MaintenanceReply {
  isMaintaining?: string
  allowList?: (string | number)[] | null
}
