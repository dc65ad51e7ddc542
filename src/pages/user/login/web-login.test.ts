import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import { pageKey } from '@/platform/page-lifecycle'
import WebLogin from './component/web-login.vue'

test('a code from a link logs nobody in on the web site', async () => {
  const confirm = vi.spyOn($api, 'loginQrCode')
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  pageStack.push('/pages/user/login/loginQrCodeAuth?qrCode=lx-stranger')
  const page = mount(WebLogin, {
    props: { next: '/pages/user/login/loginQrCodeAuthRe' },
    global: { provide: { [pageKey as symbol]: pageStack.top() } },
  })
  await flushPromises()
  expect(page.text()).toContain('登录确认已失效，请重新扫码登录')
  expect(page.findAll('button').map((button) => button.text())).toEqual(['重新扫码登录'])
  expect(confirm).not.toHaveBeenCalled()
})
