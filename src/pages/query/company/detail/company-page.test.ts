import { mount, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { forgetLogin, storeLogin } from '@/common/login'
import { $api, RequestError } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { emitPageEvent, pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { useCompany, type CompanyPage } from './company-page'

const name = '澄砚&汀100%棉纺织品'
const ready = (counts: object, jbxxInfo = {}) => ({
  state: 2,
  apiState: 2,
  apiData: { list: { jbxxInfo }, data: counts, count: counts },
})
const reply = (data: unknown) => ({ code: 20000, data }) as never

let page: CompanyPage
let view: VueWrapper

/** Opens the page; the backend answers with these in turn, the last one again and again. */
async function open(...answers: unknown[]) {
  const ask = vi.spyOn($api, 'searchCompanyBasicInfoV2').mockImplementation(() => {
    const answer = answers.length > 1 ? answers.shift() : answers[0]
    return answer instanceof Error
      ? Promise.reject(answer)
      : (Promise.resolve(answer && reply(answer)) as never)
  })
  pageStack.relaunch(`/pages/query/company/detail/detail?name=${encodeURIComponent(name)}&orderNo=N1`)
  view = mount({
    setup() {
      page = useCompany()
    },
    template: '<div />',
  })
  await vi.advanceTimersByTimeAsync(0)
  return ask
}

beforeEach(() => {
  vi.useFakeTimers()
  localStore.clear()
  prompts.toast = undefined
  vi.spyOn($api, 'searchCompany').mockResolvedValue(
    reply({ apiData: [{ shaName: '岑砚舟' }], totalCount: 8 }),
  )
})
afterEach(() => {
  view.unmount()
  vi.useRealTimers()
})

test('asks every half second until both states say that the data is there', async () => {
  const ask = await open({ state: 0, apiState: 2 }, { state: 2 }, ready({ shareHolderCount: 8 }))
  expect([page.phase.value, page.resData.value.entName]).toEqual(['loading', name])
  await vi.advanceTimersByTimeAsync(500)
  expect(page.phase.value).toBe('loading')
  await vi.advanceTimersByTimeAsync(500)
  expect(page.phase.value).toBe('ready')
  expect(page.strips.value[0]).toMatchObject({ title: '股东', total: 8, list: undefined })
  await vi.advanceTimersByTimeAsync(50)
  expect(page.strips.value[0]).toMatchObject({ title: '股东', total: 8, list: [{ shaName: '岑砚舟' }] })
  await vi.advanceTimersByTimeAsync(5000)
  expect(ask).toHaveBeenCalledTimes(3)
})

test.each([
  ['no data', { state: 3, apiState: 1 }, 'noData', undefined],
  ['no data after all', { state: 2, apiState: 3 }, 'noData', undefined],
  ['another state', { state: 5 }, 'failed', '查询失败'],
  ['no counts', { state: 2, apiState: 2, apiData: { list: {} } }, 'failed', '查询失败'],
  ['no numbers', ready({}), 'failed', '查询失败'],
  ['no reply', new RequestError('000', ''), 'failed', '查询失败：网络服务异常，请检查手机网络'],
])('%s never looks like a company without records', async (_, answer, phase, toast) => {
  await open(answer)
  expect([page.phase.value, prompts.toast?.title]).toEqual([phase, toast])
})

test('a company without counts shows its record, and no invented zeros until they come', async () => {
  const record = { entName: '珩渡', tel: '0571-06123400' }
  await open(
    { state: 2, apiState: 2, apiData: { list: { jbxxInfo: record } } },
    ready({ zxzCount: 2 }, record),
  )
  expect([page.phase.value, page.resData.value.tel, page.sections.value]).toEqual(['ready', record.tel, []])
  await page.searchBasicInfo()
  expect(page.sections.value).not.toEqual([])
})

test('a failed page can be asked again; one that shows a company keeps it', async () => {
  await open(new RequestError('000', '网络异常'), ready({ zxzCount: 2 }), new RequestError('000', '网络异常'))
  await page.searchBasicInfo()
  expect(page.phase.value).toBe('ready')
  await page.searchBasicInfo()
  expect(page.phase.value).toBe('ready')
})

test('after a login that interrupted it the page loads its data', async () => {
  const ask = await open(undefined, ready({ zxzCount: 0 }))
  expect(page.phase.value).toBe('failed')
  forgetLogin()
  emitPageEvent(pageStack.top(), 'show')
  expect(ask).toHaveBeenCalledTimes(1)
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  emitPageEvent(pageStack.top(), 'show')
  await vi.advanceTimersByTimeAsync(0)
  expect(page.phase.value).toBe('ready')
})

test('a page that was left asks no more', async () => {
  const ask = await open({ state: 1 })
  pageStack.relaunch('/pages/index/index')
  await vi.advanceTimersByTimeAsync(5000)
  expect(ask).toHaveBeenCalledTimes(1)
})
