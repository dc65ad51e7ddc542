import { failureText } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { loginMark, isLogin } from '@/common/login'
import { $api } from '@/common/request'
import { throttle } from '@/common/timing'
import { getUrlQueryStr } from '@/common/util'
import { toLogin } from '@/hooks/auth'
import { offerCameraSettings, requestPermissions } from '@/hooks/permissions'
import { emitPrivacyModalEvent } from '@/hooks/privacy'
import { appendQueryStr, whileHere } from '@/hooks/util'
import { codeScanner } from '@/platform/code-scanner'
import { osName } from '@/platform/device-probe'
import { localStore } from '@/platform/local-store'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { permissionAccess } from '@/platform/permission-access'
import { promptUi } from '@/platform/prompt-ui'

const purpose = '扫码登录'

/**
 * Says that a login code of the web site was scanned and, the second time, that the user confirms the login.
 * Answers false when the login on this phone has ended meanwhile.
 */
export const loginQrCode = async (qrCode: string) =>
  Boolean(await underIndicator(() => $api.loginQrCode({ qrCode }), ''))

const scannedKey = 'scanned_login_codes'
const keptCodes = 20

/** The codes that this login has announced. To announce one again would confirm it. */
function scannedCodes() {
  const { mark, codes } = localStore.get<{ mark: string; codes: string[] }>(scannedKey) || {}
  return (mark === loginMark() && codes) || []
}

/** Whether the user has scanned a code, so that only the confirmation is missing. */
export const isScanned = (qrCode: string) => scannedCodes().includes(qrCode)

async function announce(qrCode: string) {
  if (isScanned(qrCode)) return true
  if (!(await loginQrCode(qrCode))) return false
  const codes = [qrCode, ...scannedCodes()].slice(0, keptCodes)
  localStore.set(scannedKey, { mark: loginMark(), codes })
  return true
}

export const showScanFailure = (error: unknown) => promptUi.toast(`${purpose}失败：${failureText(error)}`)

const isLoginCode = (text: string) => text.startsWith('lx')

/** The login code in a scanned text, which may also be an address that carries the code. */
const findLoginCode = (text: string) => (isLoginCode(text) ? text : (getUrlQueryStr(text, 'qrCode') ?? ''))

/** Scans a login code and opens the page that asks for the user's confirmation. */
async function scan(confirmPage: PageUrl, findCode: (text: string) => string) {
  const text = await codeScanner.scan()
  if (text === undefined) {
    if (osName() !== 'ios' && (await permissionAccess.status('camera')) !== 'granted')
      await offerCameraSettings(purpose)
    return
  }
  const qrCode = findCode(text)
  if (!isLoginCode(qrCode)) {
    promptUi.toast('请扫描有效的澜汐网页版登录二维码！')
    return
  }
  const isHere = whileHere()
  try {
    if ((await announce(qrCode)) && isHere()) pageStack.push(appendQueryStr(confirmPage, { qrCode }))
  } catch (error) {
    showScanFailure(error)
  }
}

/** Logs the user in on the web site, which shows a QR code for that. */
export const scanQRcode = throttle(() => {
  if (!isLogin()) {
    toLogin()
    return
  }
  void emitPrivacyModalEvent({
    permission: 'camera',
    confirm: () => void scan('/pages/user/login/loginQrCodeAuth', findLoginCode),
  })
})

/** Scans anew after a code has expired. Here the code itself has to be scanned. */
export async function rescan(confirmPage: PageUrl) {
  if (osName() === 'ios' && (await permissionAccess.status('camera')) === 'denied') {
    await offerCameraSettings(purpose)
    return
  }
  if (osName() !== 'ios') await requestPermissions('camera')
  await scan(confirmPage, (text) => text)
}
