import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isLogin, storeLogin } from '@/common/login'
import { run } from '@/hooks/auth'
import { httpTransport } from '@/platform/http-transport'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import MeMenu from './component/com-menu.vue'
import { queryMenuList, toolDetail, tools } from './me-menu'

const logIn = () => storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })

/** What the backend answers to the questions for a setting and for a notice. */
function answer({ menu, notice, status = 200 }: { menu?: unknown; notice?: object; status?: number }) {
  vi.spyOn(httpTransport, 'request').mockImplementation(({ url }) =>
    Promise.resolve({
      status,
      headers: {},
      body: { code: 20000, data: url.includes('queryNotice') ? notice : menu },
    }),
  )
}

beforeEach(() => {
  vi.useFakeTimers()
  localStore.clear()
  pageStack.relaunch('/pages/me/me')
})
afterEach(() => vi.useRealTimers())

const builtIn = [['清除缓存', '检查更新', '反馈问题']]
const texts = async () => (await queryMenuList()).map((group) => group.map(({ text }) => text))

test('the backend can set the menu, and only users are asked to answer questions', async () => {
  const menu = [[{ text: '问卷调查' }, { text: '反馈问题' }], [{ text: '关于' }]]
  for (const value of [menu, JSON.stringify(menu)]) {
    localStore.clear()
    answer({ menu: value })
    expect(await texts()).toEqual([['反馈问题'], ['关于']])
    logIn()
    expect(await texts()).toEqual([['问卷调查', '反馈问题'], ['关于']])
  }
})

test('without a usable setting the menu is the built-in one', async () => {
  for (const menu of [undefined, '', 'no JSON', '7', { text: '反馈问题' }, [{ text: '反馈问题' }]]) {
    answer({ menu })
    expect(await texts()).toEqual(builtIn)
  }
  vi.spyOn(httpTransport, 'request').mockRejectedValue(new TypeError('offline'))
  expect(await texts()).toEqual(builtIn)
})

test('a tool opens for a guest once he has logged in', () => {
  toolDetail(tools[1]!)
  expect(pageStack.top()).toMatchObject({
    route: 'pages/user/login/login',
    options: { sourceFunction: '我的-我的监控' },
  })
  logIn()
  pageStack.back()
  run()
  vi.runAllTimers()
  expect(pageStack.top()!.route).toBe('pages/monitor/index')
})

async function openMenu() {
  const menu = mount(MeMenu)
  await flushPromises()
  return menu
}

test('the menu tells the size of the cache and clears it, but not the login', async () => {
  answer({})
  for (const [kilobytes, label] of [
    [5, '0 KB'],
    [6, '6 KB'],
  ] as const) {
    vi.spyOn(localStore, 'size').mockReturnValue(kilobytes)
    expect((await openMenu()).text()).toContain(`清除缓存${label}`)
  }
  logIn()
  localStore.set('searched', '澜汐')
  const menu = await openMenu()
  await menu.find('button').trigger('click')
  expect([localStore.get('searched'), isLogin()]).toEqual(['', true])
  expect(menu.text()).toContain('清除缓存0 KB')
  expect(prompts.toast?.title).toBe('清除缓存完毕')
})

test.each([
  ['nothing new', {}, '已是最新版本'],
  ['an update', { notice: { type: 2, title: '发现新版本' } }, '发现新版本'],
  ['a notice of another kind', { notice: { type: 3, title: '今晚维护' } }, '已是最新版本'],
  ['a failure', { status: 502 }, ''],
])('of the version the menu says after %s only what is known', async (_, reply, text) => {
  answer(reply)
  expect((await openMenu()).text().replaceAll(' ', '')).toContain(`检查更新${text}反馈问题`)
})
