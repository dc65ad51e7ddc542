import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { $api, RequestError } from '@/common/request'
import { run } from '@/hooks/auth'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { queryBannerList, toOption } from './home'
import { optionList } from './optionList'

const documents = optionList[2]!
const top = () => `/${pageStack.top()!.route}`
const answer = (isHistoryGuest: boolean) => ({ code: 20000, data: { isHistoryGuest } })

let clock = 1e12
beforeEach(() => {
  vi.useFakeTimers({ now: (clock += 1e6) })
  localStore.clear()
  prompts.toast = undefined
  pageStack.relaunch('/pages/index/index')
})
afterEach(() => vi.useRealTimers())

test('a new guest opens a tile at once', async () => {
  vi.spyOn($api, 'checkHistoryGuest').mockResolvedValue(answer(false))
  await toOption(documents)
  expect(top()).toBe(documents.path)
})

test('a guest who comes back logs in first, and the tile opens after that', async () => {
  vi.spyOn($api, 'checkHistoryGuest').mockResolvedValue(answer(true))
  await toOption(documents)
  expect(top()).toBe('/pages/user/login/login')
  expect(pageStack.top()!.options.sourceFunction).toBe('首页-查文书')
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  pageStack.back()
  run()
  vi.runAllTimers()
  expect(top()).toBe(documents.path)
})

test('a tile that cannot open says why', async () => {
  vi.spyOn($api, 'checkHistoryGuest').mockRejectedValue(new RequestError('500', '服务正在维护'))
  await toOption(documents)
  expect([top(), prompts.toast]).toEqual(['/pages/index/index', { title: '服务正在维护' }])
  expect(prompts.loading).toBeUndefined()
})

test('banners that are switched off stay away', async () => {
  const banner = (state: string | number) => ({ imagePath: `${state}`, toPath: '', state })
  vi.spyOn($api, 'getBannerList').mockResolvedValue({ code: 20000, data: ['1', 1, '0', 0].map(banner) })
  expect(await queryBannerList()).toEqual([banner('1'), banner(1)])
})

test('a login that has ended leaves no empty home page', async () => {
  const banner = { state: 1, path: '' }
  vi.spyOn($api, 'getBannerList')
    .mockResolvedValueOnce(undefined as never)
    .mockResolvedValue({ code: 20000, data: [banner] as never })
  expect(await queryBannerList()).toEqual([banner])
})
