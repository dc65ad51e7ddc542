import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { PageQuery } from '@/platform/page-address'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { analyse, findMistake } from './path-query'

const create = vi.fn()
beforeEach(() => {
  create.mockReset()
  vi.spyOn($api, 'createMutiNodes').mockImplementation(create)
  localStore.set('token', 't1')
  localStore.set('user', { id: 'u1' })
  pageStack.relaunch('/pages/query/mutiNodes/index')
})

test.each([
  [['', '乙公司'], '请输入第一个公司名称'],
  [['甲公司', '乙'], '请输入第二个公司名称'],
  [['甲公司', '乙公司', ''], '请输入第三个公司名称'],
  [['甲,丙公司', '乙公司'], '公司名称不能含有英文逗号'],
  [['甲公司', '乙公司'], undefined],
])('%o: %s', (names, mistake) => expect(findMistake(names)).toBe(mistake))

test('an order opens its graph; any other answer leaves the user where they are', async () => {
  const answerWith = async (state: number | string) => {
    create.mockResolvedValueOnce({ code: 20000, data: { state, orderNo: 'WEB1' } })
    void analyse(['甲公司', '乙公司'])
    await flushPromises()
  }
  await answerWith(3)
  expect(prompts.toast?.title).toBe('暂无关联路径信息')
  await answerWith(-10)
  expect(prompts.modals[0]?.content).toContain('今日额度已用完')
  expect(pageStack.depth()).toBe(1)

  await answerWith('2')
  const { route, options } = pageStack.top()!
  expect(route).toBe('pages/query/company/relation/index')
  expect(new PageQuery(options).typed()).toEqual({
    name: '甲公司,乙公司',
    relationOrderNo: 'WEB1',
    relationType: '14',
  })
})
