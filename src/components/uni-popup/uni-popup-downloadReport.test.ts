import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { prompts } from '@/platform/prompt-ui'
import DownloadReport from './uni-popup-downloadReport.vue'

beforeEach(() => {
  localStore.clear()
  localStore.set('export_email', 'a@b.cn')
  prompts.toast = undefined
  prompts.modals.length = 0
  vi.spyOn($api, 'getExportEmailList').mockResolvedValue({ code: 20000, data: [] })
})

const show = () => {
  const view = mount(DownloadReport, { props: { entName: '珩渡', sourceOrderNo: 'N1' } })
  const [later, create] = view.findAll('footer button')
  return { view, later: later!, create: create! }
}

test.each<[state: number | string, stateMsg: string, told: string, closes: boolean]>([
  ['0', '', '您的报告正在生成，可前往“我的报告”查询生成进度', true],
  [2, '', '您的报告正在生成，可前往“我的报告”查询生成进度', true],
  [-11, '', '亲，今天的报告生成次数已超限，请明天再进行查询', false],
  [-4, '', '不能重复导出', false],
  [-4, '报告已生成过', '报告已生成过', false],
  [5, '', '报告生成异常', false],
])('the state %o with "%s" reads "%s"', async (state, stateMsg, told, closes) => {
  const send = vi.spyOn($api, 'reportCreate').mockResolvedValue({ code: 20000, data: { state, stateMsg } })
  const { view, create } = show()
  void create.trigger('click')
  void create.trigger('click')
  await flushPromises()
  expect(send).toHaveBeenCalledTimes(1)
  expect(prompts.toast?.title ?? prompts.modals[0]?.content).toBe(told)
  expect(Boolean(view.emitted('closePopup'))).toBe(closes)
  expect(create.attributes('disabled') !== undefined).toBe(closes)
})

test('an address is kept once it is sent, and dropped with "稍后导出"', async () => {
  const send = vi.spyOn($api, 'reportCreate').mockRejectedValue(new Error())
  const { view, later, create } = show()
  await view.get('input').setValue('wrong')
  await create.trigger('click')
  expect(prompts.toast?.title).toBe('请输入合法的接收邮箱')
  expect(send).not.toHaveBeenCalled()
  await later.trigger('click')
  expect(view.get('input').element.value).toBe('a@b.cn')
  await view.get('input').setValue('c@d.cn')
  await create.trigger('click')
  await flushPromises()
  expect(localStore.get('export_email')).toBe('c@d.cn')
})
