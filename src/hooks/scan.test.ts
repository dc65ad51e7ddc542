import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { $api, RequestError } from '@/common/request'
import { codeScanner } from '@/platform/code-scanner'
import { pageStack } from '@/platform/page-stack'
import { permissionAccess, type PermissionStatus } from '@/platform/permission-access'
import { phoneMemory } from '@/platform/phone-memory'
import { prompts } from '@/platform/prompt-ui'
import { isScanned, rescan, scanQRcode } from './scan'

const confirmPage = '/pages/user/login/loginQrCodeAuth'
const noCode = '请扫描有效的澜汐网页版登录二维码！'

function setPhone(os: 'ios' | 'android', camera: PermissionStatus, scanned?: string) {
  phoneMemory.set('os', os)
  vi.spyOn(permissionAccess, 'status').mockResolvedValue(camera)
  vi.spyOn(permissionAccess, 'requestAndroid').mockResolvedValue({
    granted: [],
    denied: [],
    deniedForGood: [],
  })
  return vi.spyOn(codeScanner, 'scan').mockResolvedValue(scanned)
}

/** Each test begins well after the one before, so that no tap is dropped. */
let now = 0

beforeEach(() => {
  vi.useFakeTimers({ now: (now += 60_000) })
  localStorage.setItem('token', 'T')
  prompts.toast = undefined
  prompts.modals = []
  vi.spyOn($api, 'loginQrCode').mockResolvedValue({ code: 20000, msg: '', data: undefined })
  vi.spyOn(pageStack, 'push').mockImplementation(() => {})
})
afterEach(() => {
  vi.useRealTimers()
  localStorage.clear()
})

const scanFirst = () => {
  scanQRcode()
  return vi.advanceTimersByTimeAsync(100)
}
const scanAgain = () => rescan(confirmPage)

test.each([
  ['a code', scanFirst, 'lx1&2', 'lx1&2'],
  ['an address with a code', scanFirst, 'https://lanxi.example/login?from=a&qrCode=lx12', 'lx12'],
  ['an address without one', scanFirst, 'https://lanxi.example/login', undefined],
  ['capitals', scanFirst, 'LX12', undefined],
  ['a code after another has expired', scanAgain, 'lx12', 'lx12'],
  ['an address after a code has expired', scanAgain, 'https://lanxi.example/login?qrCode=lx12', undefined],
])('%s', async (_, scan, scanned, qrCode) => {
  setPhone('ios', 'granted', scanned)
  await scan()
  if (qrCode) {
    expect($api.loginQrCode).toHaveBeenCalledExactlyOnceWith({ qrCode })
    expect(pageStack.push).toHaveBeenCalledExactlyOnceWith(
      `${confirmPage}?qrCode=${encodeURIComponent(qrCode)}`,
    )
  } else {
    expect($api.loginQrCode).not.toHaveBeenCalled()
    expect(prompts.toast?.title).toBe(noCode)
  }
})

test('two quick taps scan once, and a guest logs in first', async () => {
  const scan = setPhone('ios', 'granted', 'lx12')
  scanQRcode()
  await scanFirst()
  expect(scan).toHaveBeenCalledOnce()

  localStorage.clear()
  vi.advanceTimersByTime(2000)
  await scanFirst()
  expect(scan).toHaveBeenCalledOnce()
  expect(pageStack.push).toHaveBeenLastCalledWith(expect.stringContaining('/pages/user/login/login?'))
})

test('a code whose login was refused is scanned again without a word to the web site, until the login ends', async () => {
  setPhone('ios', 'granted', 'lx12')
  await scanAgain()
  await scanAgain()
  expect(pageStack.push).toHaveBeenCalledTimes(2)
  expect($api.loginQrCode).toHaveBeenCalledOnce()
  expect(isScanned('lx12')).toBe(true)

  storeLogin({ token: 'T2', user: { id: 2, mobile: '13800138002' } })
  expect(isScanned('lx12')).toBe(false)
  await scanAgain()
  expect($api.loginQrCode).toHaveBeenCalledTimes(2)
})

test('a refused code opens no page and says why', async () => {
  setPhone('ios', 'granted', 'lx12')
  vi.mocked($api.loginQrCode).mockRejectedValue(new RequestError('500', '二维码已失效'))
  await scanAgain()
  expect(pageStack.push).not.toHaveBeenCalled()
  expect(prompts.toast?.title).toBe('扫码登录失败：二维码已失效')
})

test.each<['ios' | 'android', PermissionStatus, boolean]>([
  ['android', 'undetermined', true],
  ['android', 'granted', false],
  ['ios', 'undetermined', false],
  ['ios', 'denied', true],
])(
  'whoever leaves the scanner on %s with the camera %s is shown the settings: %s',
  async (os, camera, isShown) => {
    setPhone(os, camera)
    void scanAgain()
    await vi.advanceTimersByTimeAsync(100)
    expect(prompts.modals.map(({ title }) => title)).toEqual(isShown ? ['未获取访问相机的授权'] : [])
  },
)
