import { flushPromises, mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { localStore } from '@/platform/local-store'
import { pageKey } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { signInProviders } from '@/platform/sign-in-providers'
import Login from './login.vue'

/** The login page and what it shows in the phone's frame. */
function place() {
  localStore.clear()
  pageStack.relaunch('/pages/user/login/login')
  const page = mount(Login, { global: { provide: { [pageKey as symbol]: pageStack.top() } } })
  const tap = async (text: string) => {
    await page
      .findAll('button')
      .find((button) => button.text() === text)!
      .trigger('click')
    await flushPromises()
  }
  return { page, tap }
}

test('without carrier, WeChat and Apple everybody can log in or register with an SMS code', async () => {
  signInProviders.areThere = false
  const { page, tap } = place()
  expect(page.findAll('.com-button').map((button) => button.text())).toEqual(['验证码登录/注册', '密码登录'])

  await tap('密码登录')
  await page.get('input[type=tel]').setValue('13700002222')
  localStore.set('login_SMSCODE_TIMER', { timestamp: Date.now(), value: 41 })
  await tap('验证码登录')
  expect(page.get<HTMLInputElement>('input[type=tel]').element.value).toBe('13700002222')
  expect(page.get('form').text()).toMatch(/获取验证码\(\d+\)/)
  await page.get('input[type=checkbox]').setValue(true)
  await page.get('form').trigger('submit')
  await flushPromises()
  expect(page.text()).toContain('图形验证码')
})
