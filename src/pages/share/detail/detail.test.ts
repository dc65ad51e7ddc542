import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import * as auth from '@/hooks/auth'
import { localStore } from '@/platform/local-store'
import { pageKey } from '@/platform/page-lifecycle'
import { emitPageEvent, pageStack } from '@/platform/page-stack'
import ShareDetail from './detail.vue'

const toLogin = vi.hoisted(() => vi.fn())
vi.mock('@/hooks/auth', async (load) => ({ ...(await load<typeof auth>()), toLogin }))

beforeEach(() => {
  localStore.clear()
  toLogin.mockClear()
})

function openLink(query: string) {
  const goHome = vi.spyOn(pageStack, 'switchTab').mockImplementation(() => {})
  pageStack.relaunch(`/pages/share/detail/detail?${query}`)
  const page = pageStack.top()!
  mount(ShareDetail, { global: { provide: { [pageKey as symbol]: page } } })
  const show = () => emitPageEvent(page, 'show')
  show()
  return { show, goHome }
}

test.each([
  ['without its order', 'appSign=S1&name=A'],
  ['without a name', 'appSign=S1&orderNo=N1&name='],
  ['with a signature that is no header', 'appSign=签名&orderNo=N1&name=A'],
])('a link %s clears the mark of an older one and goes home', (_, query) => {
  localStore.set('set_app_sign', 1)
  const { goHome } = openLink(query)
  expect(localStore.get('set_app_sign')).toBe(0)
  expect(localStore.get('app_sign')).toBe('')
  expect(goHome).toHaveBeenCalledWith('/pages/index/index')
  expect(toLogin).not.toHaveBeenCalled()
})

test('a guest is sent to the login once', () => {
  const { show, goHome } = openLink('appSign=S1&orderNo=N1&name=A')
  expect(toLogin).toHaveBeenCalledOnce()
  expect(goHome).not.toHaveBeenCalled()
  show()
  expect(toLogin).toHaveBeenCalledOnce()
  expect(goHome).toHaveBeenCalledOnce()
  expect(localStore.get('set_app_sign')).toBe(0)
})

test('a user who logs in gets the company, though another tab has ended the signature meanwhile', () => {
  const { show } = openLink('appSign=S1&orderNo=N1&name=A')
  localStore.set('set_app_sign', 0)
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  const create = vi.spyOn($api, 'searchCompanyCreate').mockResolvedValue(undefined)
  show()
  expect(create).toHaveBeenCalledWith(expect.objectContaining({ name: 'A', sourceOrderNo: 'N1' }))
  expect([localStore.get('set_app_sign'), localStore.get('app_sign')]).toEqual([1, 'S1'])
})
