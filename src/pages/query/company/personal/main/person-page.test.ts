import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { $api, RequestError } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import Main from './main.vue'

const counts = { allCount: 25, perFddbrCount: 1, perzjtzCount: 0, partnerCount: 2, historyInvestCount: 0 }
const basic = vi.fn<typeof $api.personBasic>()
const each = vi.fn<typeof $api.personEachData>()
const asked = () => each.mock.calls.map(([{ dataType, pageNo }]) => `${dataType} ${pageNo}`)

beforeEach(() => {
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  vi.spyOn($api, 'personBasic').mockImplementation(basic)
  vi.spyOn($api, 'personEachData').mockImplementation(each)
  basic
    .mockReset()
    .mockResolvedValue({ code: 20000, data: { name: '岑砚舟', pic: '岑', ...counts } } as never)
  each.mockReset().mockImplementation(({ dataType, pageNo }) => {
    const total = { all: 25, perFddbr: 1, partner: 2 }[dataType] ?? 0
    const rows = Array.from({ length: Math.min(10, total - 10 * (pageNo - 1)) }, (_, index) =>
      dataType === 'partner'
        ? { partnerid: `p${index}`, partnerName: '陆望津', partnerCount: 120 }
        : { entname: `公司${pageNo}-${index}`, identity: null, conpropStr: null, legalPersonIdStr: 'e0' },
    )
    return Promise.resolve({ code: 20000, data: { list: rows } } as never)
  })
})

async function open() {
  pageStack.relaunch('/pages/query/company/personal/main/main?orderNo=P1')
  const view = mount(Main)
  await flushPromises()
  const tap = async (text: string) => {
    await view
      .findAll('button')
      .find((button) => button.text().replace(/\s/g, '').startsWith(text))!
      .trigger('click')
    await flushPromises()
  }
  return { view, tap }
}

test('each list goes on where it was left', async () => {
  const { view, tap } = await open()
  expect([asked(), view.findAll('article').length]).toEqual([['all 1'], 10])
  await tap('担任法定')
  await tap('直接投资')
  expect([asked(), view.findAll('article').length]).toEqual([['all 1', 'perFddbr 1'], 1])
  await tap('全部')
  expect([asked().at(-1), view.findAll('article').length]).toEqual(['all 2', 20])
  each.mockRejectedValueOnce(new RequestError('000', '没有网络'))
  await tap('上拉显示更多')
  expect([asked().at(-1), view.findAll('article').length]).toEqual(['all 3', 20])
  await tap('没有加载成功')
  expect([asked().at(-1), view.findAll('article').length]).toEqual(['all 3', 25])
  await tap('合作伙伴')
  expect(view.get('article').text().replace(/\s/g, '')).toContain('合作100+次')
})

test('a profile that fails can be loaded again', async () => {
  basic.mockRejectedValueOnce(new RequestError('000', '没有网络'))
  const { view, tap } = await open()
  expect([view.text().includes('没有加载成功'), view.find('[role=tab]').exists()]).toEqual([true, false])
  await tap('重新加载')
  expect(view.find('h2').text()).toBe('岑砚舟')
})
