import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import type { QueryHistoryRecord } from '@/api/favourites'
import { $api, RequestError } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { navigToDetail, useHistory } from './opened-history'

const record = (more: object) =>
  ({
    name: 'A&B公司',
    orderNo: 'N1',
    queryType: '1',
    keyType: 'ent',
    idCard: null,
    state: 2,
    ...more,
  }) as never

beforeEach(() => {
  prompts.toast = undefined
  pageStack.relaunch('/pages/user/queryHistory/queryHistory')
})

const name = encodeURIComponent('A&B公司')
const graph = { name, relationOrderNo: 'N1' }

test.each([
  [{}, 'company/detail/detail', { name, orderNo: 'N1' }],
  [{ queryType: 2, idCard: 'P1' }, 'company/personal/main/main', { orderNo: 'N1' }],
  [{ queryType: '3' }, 'laolai/detail/detail', { keyType: 'ent', name, idCard: '', orderNo: 'N1' }],
  [
    { queryType: '4', idCard: '祁牧野' },
    'personNam/detail/detail',
    { entName: name, name: '祁牧野', orderNo: 'N1' },
  ],
  [{ queryType: '8' }, 'deadbeat/index', { name }],
  [{ queryType: '13', state: 1 }, 'company/relation/index', { ...graph, relationType: '13' }],
  [{ queryType: '14' }, 'company/relation/index', { ...graph, relationType: '14' }],
  [{ queryType: '25' }, 'assets/index', { name, orderNo: 'N1' }],
])('%o opens %s', (more, route, options) => {
  void navigToDetail(record(more))
  expect(pageStack.top()).toMatchObject({ route: `pages/query/${route}`, options })
})

test.each([
  [{ state: 0 }, '还在查询中，请等'],
  [{ queryType: '14', state: 1 }, '还在查询中，请等'],
  [{ state: -1 }, '查询异常，请重新查询'],
  [{ queryType: '9' }, '此查询请在WEB端查看'],
  [{ state: 5 }, undefined],
])('%o opens nothing', (more, toast) => {
  void navigToDetail(record(more))
  expect([prompts.toast?.title, pageStack.depth()]).toEqual([toast, 1])
})

test('the list ends after a hundred records, and says when the keywords are too broad', async () => {
  const recordsOf = (page: number) =>
    Array.from({ length: 20 }, (_, index) => ({ orderNo: `${page}-${index}` }) as QueryHistoryRecord)
  const ask = vi
    .spyOn($api, 'queryHistory')
    .mockImplementation(({ page }) => Promise.resolve({ data: { records: recordsOf(page), total: 300 } }))
  const history = effectScope().run(useHistory)!
  for (let page = 0; page < 7; page++) await history.loadNext()
  expect([ask.mock.calls.length, history.rows.length, history.status]).toEqual([5, 100, 'custom'])

  ask.mockRejectedValueOnce(new RequestError('800', '', { code: 3000000 }))
  await history.restart()
  expect(history.status).toBe('invalid')
  await history.restart()
  expect(history.status).toBe('more')
})
