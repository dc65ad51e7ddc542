import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { run } from '@/hooks/auth'
import { emitPageEvent, pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import Detail from './detail.vue'

afterEach(() => vi.useRealTimers())

test('a guest who turns out to follow the company is not asked to stop', async () => {
  vi.useFakeTimers()
  vi.spyOn($api, 'searchCompanyPage').mockResolvedValue({
    code: 20000,
    data: { state: 2, apiState: 2, apiData: { count: { bzxrCount: 0 }, list: null } },
  } as never)
  vi.spyOn($api, 'checkMonitor').mockResolvedValue({
    code: 20000,
    data: { state: '1', idMonitor: 'M1' },
  } as never)
  pageStack.relaunch('/pages/query/laolai/detail/detail?name=甲有限公司&keyType=ent&orderNo=N1')
  const page = mount(Detail)
  const show = () => emitPageEvent(pageStack.top(), 'show')
  show()
  await flushPromises()
  await page.get('header button').trigger('click')
  expect(pageStack.top()?.route).toBe('pages/user/login/login')

  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  pageStack.back()
  await flushPromises()
  show()
  run()
  await vi.advanceTimersByTimeAsync(1000)
  expect([page.get('header button').text(), prompts.modals]).toEqual(['已监控', []])
})
