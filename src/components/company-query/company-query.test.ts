import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import CompanyQuery from './company-query.vue'

const names = vi.fn<(request: { keywords: string; page: number }) => Promise<never>>()
const found = (...list: string[]) =>
  ({
    code: 20000,
    data: {
      data: { TOTALCOUNT: list.length, ENTERPRISES: list.map((ENTNAME) => ({ ENTNAME })), ISMORE: '0' },
    },
  }) as never

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe() {}
      disconnect() {}
    },
  )
  names.mockReset().mockImplementation(({ keywords }) => Promise.resolve(found(`${keywords}有限公司`)))
  vi.spyOn($api, 'searchLikeCompanyName').mockImplementation(names)
  pageStack.relaunch('/pages/query/judicialObligations/search')
})
afterEach(() => vi.useRealTimers())

const open = () =>
  mount(CompanyQuery, {
    props: {
      queryType: '23',
      resultPage: '/pages/query/judicialObligations/index',
      query: (name: string) => ({ name, idCard: '' }),
    },
  })

async function type(page: ReturnType<typeof open>, text: string) {
  await page.get('input').setValue(text)
  await vi.advanceTimersByTimeAsync(500)
}

test('names come once the user pauses, and only those of the last text', async () => {
  let answerLate = (_: never) => {}
  names.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
  const page = open()
  await type(page, '珩')
  expect(names).not.toHaveBeenCalled()
  await type(page, '珩渡')
  await type(page, '栎汀')
  answerLate(found('珩渡有限公司'))
  await flushPromises()
  expect(page.findAll('.name').map((name) => name.text())).toEqual(['栎汀有限公司'])
})

test('only a whole name is queried as it was typed, once', async () => {
  const verify = vi.spyOn($api, 'verifyKeywords').mockResolvedValue({ code: 20000, data: 0 })
  const create = vi
    .spyOn($api, 'searchCompanyCreate')
    .mockResolvedValue({ code: 20000, data: { state: 0, orderNo: 'N1' } })
  names.mockResolvedValue(found())
  const page = open()
  await type(page, '珩渡有限公司')
  const queryDirectly = async () => {
    const button = page.get('.alone')
    await Promise.all([button.trigger('click'), button.trigger('click')])
    await flushPromises()
  }
  await queryDirectly()
  expect(prompts.toast?.title).toBe('请确认查询内容是合法的企业名称')
  expect(create).not.toHaveBeenCalled()

  verify.mockResolvedValue({ code: 20000, data: 1 })
  await queryDirectly()
  expect(create.mock.calls).toEqual([[{ keyType: 'ent', queryType: '23', name: '珩渡有限公司', idCard: '' }]])
  expect(pageStack.top()).toMatchObject({
    route: 'pages/query/judicialObligations/index',
    options: { name: '珩渡有限公司', idCard: '', orderNo: 'N1' },
  })
})
