import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { run } from '@/hooks/auth'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import News from './news.vue'

const create = vi.fn<typeof $api.searchCompanyCreate>()

beforeEach(() => {
  localStore.clear()
  vi.spyOn($api, 'articleList').mockResolvedValue({ code: 20000, data: { records: [], size: 0 } } as never)
  vi.spyOn($api, 'searchCompanyCreate').mockImplementation(create.mockReset())
  pageStack.relaunch('/pages/news/news')
})

const show = async () => {
  pageStack
    .top()!
    .listeners.get('show')
    ?.forEach((listener) => (listener as () => void)())
  await flushPromises()
}
const title = () => pageStack.top()!.title

test('the server decides at each show between the news and the search for a person', async () => {
  const page = mount(News)
  await show()
  expect([title(), page.find('form').exists()]).toEqual(['热点舆情', false])
  localStore.set('tabBarType', 'person')
  await show()
  expect([title(), page.find('form').exists()]).toEqual(['查人员', true])
  const name = page.get<HTMLInputElement>('[name=name]')
  await name.setValue('祁牧野')
  await show()
  expect(name.element.value).toBe('')
})

test('the query of a guest goes on after the login, though the form is empty again', async () => {
  vi.useFakeTimers()
  localStore.set('tabBarType', 'person')
  const page = mount(News)
  await page.get('[name=name]').setValue('祁牧野')
  await page.get('[name=idCard]').setValue('330702197901052318')
  await page.get('form').trigger('submit')
  expect(pageStack.top()!.route).toBe('pages/user/login/login')
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  pageStack.back()
  await show()
  run()
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  expect(create.mock.calls[0]?.[0]).toMatchObject({ name: '祁牧野', idCard: '330702197901052318' })
})
