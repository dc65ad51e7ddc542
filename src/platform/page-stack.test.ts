import { mount, type VueWrapper } from '@vue/test-utils'
import { defineComponent, h } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { onPageHide, onPageLoad, onPageShow, onPageUnload, usePage } from './page-lifecycle'
import { pageStack, stackView } from './page-stack'
import PhoneScreen from './phone-screen.vue'
import TitleBar from './title-bar.vue'

vi.mock('./page-history', () => ({ pageHistory: { start() {}, setDepth() {} } }))

const { back, setForeground } = pageStack
const [push, redirect, relaunch, switchTab] = (['push', 'redirect', 'relaunch', 'tab'] as const).map(
  (kind) => (url: string) => pageStack.open({ kind, url }),
)
const tabs = ['home', 'me']

let steps: string[]
/** What the pages heard since the last question. */
async function heard() {
  await vi.waitFor(() => expect(pageStack.top()?.phase).toBe('ready'))
  await new Promise((done) => setTimeout(done))
  return steps.splice(0).join(', ')
}

const Page = defineComponent(() => {
  const { route } = usePage()
  const note = (step: string) => () => void steps.push(`${route} ${step}`)
  onPageLoad(note('loads'))
  onPageShow(note('shows'))
  onPageHide(note('hides'))
  onPageUnload(note('unloads'))
  return () => h('p', route)
})

let screen: VueWrapper
beforeEach(async () => {
  steps = []
  pageStack.start(
    { findEntry: (path) => ({ path, window: { ownBar: true }, isTab: tabs.includes(path) }) },
    '/home',
  )
  screen = mount(PhoneScreen, { props: { loadPage: () => Promise.resolve(Page) } })
  expect(await heard()).toBe('home loads, home shows')
  push('/a')
  expect(await heard()).toBe('home hides, a loads, a shows')
})
afterEach(() => screen.unmount())

test.each<[string, () => void, string, string]>([
  ['back', () => back(), 'a unloads, home shows', 'home'],
  [
    'a page on top of one that still opens',
    () => (push('/b'), push('/c')),
    'a hides, b loads, c loads, c shows',
    'home a b c',
  ],
  ['a page closed while it opens', () => (push('/b'), back()), 'a hides, a shows', 'home a'],
  ['back, and on at once', () => (back(), push('/b')), 'a unloads, b loads, b shows', 'home b'],
  ['another page in its place', () => redirect('/b'), 'a unloads, b loads, b shows', 'home b'],
  ['a new start', () => relaunch('/b'), 'a unloads, home unloads, b loads, b shows', 'b'],
  ['another tab', () => switchTab('/me'), 'a unloads, me loads, me shows', 'me'],
  ['the tab below', () => switchTab('/home'), 'a unloads, home shows', 'home'],
  ['more steps back than there are pages', () => back(9), 'a unloads, home shows', 'home'],
  [
    'the app leaves the front and returns',
    () => (setForeground(false), setForeground(true)),
    'a hides, a shows',
    'home a',
  ],
])('%s: every page hears each step once and in order', async (_, go, expected, open) => {
  go()
  expect(await heard()).toBe(expected)
  expect(pageStack.pages().map(({ route }) => route)).toEqual(open.split(' '))
})

test('the arrow in a title bar leads where its page says', async () => {
  const page = pageStack.top()!
  const leave = vi.fn(() => true)
  page.listeners.set('back', new Set([leave]))
  await mount(TitleBar, { props: { page } }).get('button').trigger('click')
  expect(leave).toHaveBeenCalledOnce()
  expect(pageStack.top()).toBe(page)
})

test('several pages close from the top down; those between never showed', async () => {
  push('/b')
  push('/c')
  await heard()
  back(2)
  expect(await heard()).toBe('c unloads, b unloads, a shows')
})

test('a tab that was left is still there, and what changes behind the front shows later', async () => {
  switchTab('/me')
  await heard()
  setForeground(false)
  switchTab('/home')
  expect(await heard()).toBe('me hides')
  setForeground(true)
  expect(await heard()).toBe('home shows')
  expect(stackView.restingTabs.map(({ route }) => route)).toEqual(['me'])
})

test('after a reload a page below the top is built when the way back leads to it', async () => {
  screen.unmount()
  stackView.stack.splice(0)
  history.replaceState({}, '')
  sessionStorage.setItem('pages', JSON.stringify(['/home', '/a?name=A%26B', '/b']))
  pageStack.start({ findEntry: (path) => ({ path, window: {} }), saveAs: 'pages' }, '/home')
  screen = mount(PhoneScreen, { props: { loadPage: () => Promise.resolve(Page) } })
  expect(await heard()).toBe('b loads, b shows')
  back()
  expect(await heard()).toBe('b unloads, a loads, a shows')
  expect(pageStack.top()?.options).toEqual({ name: 'A%26B' })
})
