import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Component } from 'vue'
import LxPerson from '@/components/lx/lx-person/lx-person.vue'
import { storeLogin } from '@/common/login'
import { $api, RequestError } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { PageQuery } from '@/platform/page-address'
import { emitPageEvent, pageStack, type PageUrl } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import WithinCompany from '../personNam/detail/detail.vue'
import RiskPage from './detail/detail.vue'

const idCard = '330702197901052318'
const answer = (data: object) => ({ code: 20000, data: { state: 2, apiState: 2, ...data } }) as never
const ask = vi.fn<typeof $api.searchCompany>()
const create = vi.fn<typeof $api.searchCompanyCreate>()

beforeEach(() => {
  localStore.clear()
  vi.spyOn($api, 'searchCompany').mockImplementation(ask.mockReset())
  vi.spyOn($api, 'searchCompanyCreate').mockImplementation(create.mockReset())
  prompts.toast = undefined
  vi.spyOn($api, 'getArea').mockResolvedValue(answer({ fullName: '浙江省金华市婺城区', name1: '浙江省' }))
})

async function open(page: Component, path: PageUrl) {
  pageStack.relaunch(`${path}?name=${encodeURIComponent('祁%牧野')}&orderNo=N1`)
  const view = mount(page)
  await flushPromises()
  return view
}
const openRisks = () => open(RiskPage, '/pages/query/person/detail/detail')
const openRoles = () => open(WithinCompany, '/pages/query/personNam/detail/detail')

test('a person who was looked up: the masked number, and records that open', async () => {
  const count = { bzxrCount: '4', qsggCount: 1, hgcfCount: 2, cpwsCount: '0' }
  ask.mockResolvedValue(answer({ idCard, apiData: { count } }))
  const view = await openRisks()
  expect(view.text()).toContain('3307021979****2318')
  expect(view.text()).toContain('祁%牧野，男，1979年出生，浙江省金华市婺城区人')
  expect(view.html() + JSON.stringify(pageStack.pages().map(({ options }) => options))).not.toContain(idCard)

  const tap = async (name: string) => {
    await view
      .findAll('button')
      .find((button) => button.text() === name)!
      .trigger('click')
    const { route, options } = pageStack.top()!
    const params = new PageQuery(options).json('params')
    if (params) pageStack.back()
    return [route.split('/').at(-1), params]
  }
  expect(await tap('执行详情')).toEqual([
    'sfDetail',
    {
      orderNo: 'N1',
      entName: '祁%牧野',
      totalCount: 4,
      modelType: 'judicialRisK-executed',
      dataType: 'judicialRisK-executed',
      queryParams: { orderNo: 'N1' },
    },
  ])
  expect(await tap('欠税公告')).toMatchObject(['jyfxDetail', { dataType: 'qianShuiGongGao' }])
  expect(await tap('海关处罚')).toMatchObject(['xzcfDetail', { dataType: 'haiGuan' }])
  expect([await tap('裁判文书'), prompts.toast?.title]).toEqual([['detail', undefined], '无数据'])
})

test.each([
  ['risks', openRisks],
  ['roles', openRoles],
])('a query of %s that fails shows no numbers and can be tried again', async (_, openPage) => {
  ask.mockRejectedValueOnce(new RequestError('000', '没有网络'))
  const view = await openPage()
  expect(view.text()).toContain('没有加载成功')
  ask.mockResolvedValueOnce(answer({ state: 2, apiState: 9 }))
  await view.get('[role=alert] button').trigger('click')
  await flushPromises()
  expect([prompts.toast?.title, view.find('li').exists()]).toEqual(['查询失败', false])
  ask.mockResolvedValueOnce(answer({ state: 3, idCard: null }))
  await view.get('[role=alert] button').trigger('click')
  await flushPromises()
  expect(view.text()).toMatch(/^祁%牧野.*未查询到相关数据$/s)
})

test('a page that shows its numbers keeps them when the next login finds none', async () => {
  ask.mockResolvedValueOnce(answer({ apiData: { count: { bzxrCount: 4 } } }))
  const view = await openRisks()
  const shown = view.text()
  expect(shown).toContain('4')
  ask.mockResolvedValueOnce(answer({ state: 3 }))
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  emitPageEvent(pageStack.top(), 'show')
  await flushPromises()
  expect([ask.mock.calls.length, view.text()]).toEqual([2, shown])
})

test.each([
  ['', '1', '请输入人名'],
  ['  ', idCard, '请输入人名'],
  ['名'.repeat(33), idCard, '请输入人名'],
  ['祁牧野', idCard.slice(1), '请输入合法的身份证号码'],
  ['祁牧野', idCard.replace(/8$/, '9'), '请输入合法的身份证号码'],
])('the form refuses %s, %s', async (name, number, problem) => {
  const form = mount(LxPerson)
  await form.get('[name=name]').setValue(name)
  await form.get('[name=idCard]').setValue(number)
  await form.trigger('submit')
  expect([prompts.toast?.title, create.mock.calls.length]).toEqual([problem, 0])
})

test('a second tap on the form costs no query', async () => {
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  pageStack.relaunch('/pages/query/person/person')
  create.mockResolvedValue({ code: 20000, data: { state: 0, orderNo: 'N7', name: '祁牧野' } } as never)
  const form = mount(LxPerson)
  await form.get('[name=name]').setValue('祁牧野')
  await form.get('[name=idCard]').setValue(idCard)
  await Promise.all([form.trigger('submit'), form.trigger('submit')])
  await flushPromises()
  expect(create).toHaveBeenCalledOnce()
  expect(pageStack.top()).toMatchObject({
    route: 'pages/query/person/detail/detail',
    options: { name: '祁牧野', orderNo: 'N7' },
  })
})
