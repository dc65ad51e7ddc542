import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { config } from '@/config'
import { pageStack } from '@/platform/page-stack'
import QhAds from './index.vue'

const openPage = (route: string, options = {}) =>
  vi.spyOn(pageStack, 'top').mockReturnValue({ route, options } as ReturnType<typeof pageStack.top>)

const isShown = () => mount(QhAds, { props: { adpid: '1' } }).text() === '广告位'

test('the first place for an advert on a page gets one, until another page had one', () => {
  config.appEnv = 'test'
  const shown = [{ id: '1' }, { id: '1' }, { id: '2' }, { id: '1' }].map((options) => {
    openPage('pages/a', options)
    return isShown()
  })
  expect(shown).toEqual([true, false, true, true])
})
