import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { PageQuery } from '@/platform/page-address'
import { pageStack } from '@/platform/page-stack'
import { run } from './auth'
import { openInsuredChart } from './insured-staff'

const reply = (apiData: object[]) => ({ code: 20000, data: { apiData } }) as never
const company = { orderNo: 'N1', entName: '珩渡科技公司' }
const routes = () => pageStack.pages().map(({ route }) => route)

beforeEach(() => {
  vi.useFakeTimers()
  pageStack.relaunch('/pages/index/index')
})
afterEach(() => void vi.useRealTimers())

test('the chart gets the numbers of all annual reports', async () => {
  const ask = vi
    .spyOn($api, 'searchCompany')
    .mockResolvedValueOnce(reply([{ arCheYear: '2024' }, { arCheYear: '2023' }]))
    .mockResolvedValueOnce(reply([{ arCheYear: '2024', shbxxx: { so110: '35' } }, { arCheYear: '2023' }]))
  await openInsuredChart(company)
  expect(ask.mock.lastCall![0]).toEqual({
    orderNo: 'N1',
    extractType: 'companyArList',
    arCheYear: '2024,2023',
  })
  const { data } = new PageQuery(pageStack.top()!.options).json<{ data: string }>('params')!
  expect(JSON.parse(data)).toEqual({ 2024: '35', 2023: 0 })
})

test('a login that had ended shows no chart without staff; it opens after the next one', async () => {
  vi.spyOn($api, 'searchCompany')
    .mockResolvedValueOnce(undefined as never)
    .mockResolvedValue(reply([]))
  await openInsuredChart(company)
  expect(routes()).toEqual(['pages/index/index'])
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  run()
  await vi.advanceTimersByTimeAsync(1000)
  expect(routes()).toEqual(['pages/index/index', 'pages/query/company/detail/cbrsChart'])
})
