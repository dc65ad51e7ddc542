import { mount } from '@vue/test-utils'
import { defineComponent, h, nextTick } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { onPageHide, onPageLoad, onPageShow, onPageUnload, usePage } from './page-lifecycle'
import { pageStack, type NavigationGuard } from './page-stack'
import PhoneScreen from './phone-screen.vue'

vi.mock('./page-history', () => ({ pageHistory: { start: () => {}, setDepth: () => {} } }))

let steps: string[] = []
const flush = async () => { for (let i = 0; i < 5; i++) await nextTick() }
async function taken() { await flush(); const t = steps; steps = []; return t.join(' ') }

const Page = defineComponent(() => {
  const { route } = usePage()
  const note = (step: string) => () => void steps.push(`${route}:${step}`)
  onPageLoad(note('load'))
  onPageShow(note('show'))
  onPageHide(note('hide'))
  onPageUnload(note('unload'))
  return () => h('p', route)
})
let screen: ReturnType<typeof mount>
const tabs = ['home', 'me']
function start(guard?: NavigationGuard) {
  pageStack.start({ findEntry: (path) => ({ path, window: { ownBar: true }, isTab: tabs.includes(path) }), guard }, '/home')
  screen = mount(PhoneScreen, { props: { loadPage: () => Promise.resolve(Page) } })
}
beforeEach(() => { steps = []; start() })
afterEach(() => screen.unmount())

test('trace', async () => {
  const t = async (name: string, f: () => void) => { f(); console.log(name, '=>', await taken(), '|', pageStack.pages().map(p=>p.route).join()) }
  await t('start', () => {})
  await t('push a', () => pageStack.push('/a'))
  await t('push b c', () => { pageStack.push('/b'); pageStack.push('/c') })
  await t('back', () => pageStack.back())
  await t('back push', () => { pageStack.back(); pageStack.push('/d') })
  await t('redirect', () => pageStack.redirect('/e'))
  await t('redirect2', () => { pageStack.redirect('/f'); pageStack.redirect('/g') })
  await t('tab me', () => pageStack.switchTab('/me'))
  await t('push a', () => pageStack.push('/a'))
  await t('tab home', () => pageStack.switchTab('/home'))
  await t('tab me, home quickly', () => { pageStack.switchTab('/me'); pageStack.switchTab('/home') })
  await t('push 3', () => { pageStack.push('/a'); pageStack.push('/b'); pageStack.push('/c') })
  await t('back 2', () => pageStack.back(2))
  await t('back 9', () => pageStack.back(9))
  await t('relaunch', () => pageStack.relaunch('/a'))
  expect(1).toBe(1)
})
