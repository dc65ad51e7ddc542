import { beforeEach, expect, test, vi } from 'vitest'
import { forgetLogin, storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { prompts } from '@/platform/prompt-ui'
import { useQueryHistory } from './query-history'

const row = (name: string, queryTime: string) => ({ name, queryTime })
const reply = (data: unknown) => ({ code: 20000, data }) as never

beforeEach(() => {
  localStore.clear()
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
})

test('a row goes when its name and its time were both there, also apart', async () => {
  vi.spyOn($api, 'searchRecentQueryHistory').mockResolvedValue(
    reply([row('甲', '1'), row('乙', '2'), row('甲', '2'), row('甲', '3')]),
  )
  const history = useQueryHistory({ queryType: '1' })
  await history.load()
  expect(history.rows.map(({ name, queryTime }) => name + queryTime)).toEqual(['甲1', '乙2', '甲3'])
})

test('where only the day counts, the same one goes', async () => {
  vi.spyOn($api, 'searchRecentQueryHistory').mockResolvedValue(
    reply([row('甲', '2026-03-02 10:00:00'), row('甲', '2026-03-02 09:00:00')]),
  )
  const history = useQueryHistory({ queryType: '1', byDay: true })
  await history.load()
  expect(history.rows).toEqual([row('甲', '03-02')])
})

test('after a logout nothing of the user stays, nor comes late', async () => {
  let answer = (_: never) => {}
  const ask = vi
    .spyOn($api, 'searchRecentQueryHistory')
    .mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const history = useQueryHistory({ queryType: '8' })
  const loading = history.load()
  forgetLogin()
  await history.load()
  answer(reply([row('甲', '1')]))
  await loading
  expect([history.rows, history.isGuest, history.status, ask.mock.calls.length]).toEqual([
    [],
    true,
    'hidden',
    1,
  ])
})

test('neither a failure nor an ended login is an empty history', async () => {
  const ask = vi.spyOn($api, 'searchRecentQueryHistory').mockRejectedValue(new Error())
  const history = useQueryHistory({ queryType: '8' })
  await history.load()
  expect(history.status).toBe('failed')
  ask.mockResolvedValue(undefined)
  await history.load()
  expect(history.status).toBe('failed')
})

test('before the first query, the backend may leave the list out', async () => {
  vi.spyOn($api, 'searchRecentQueryHistory').mockResolvedValue(reply(undefined))
  const history = useQueryHistory({ queryType: '8' })
  await history.load()
  expect([history.rows, history.status]).toEqual([[], 'hidden'])
})

test('queries that the backend did not delete stay', async () => {
  vi.spyOn($api, 'searchRecentQueryHistory').mockResolvedValue(reply([row('甲', '1')]))
  const remove = vi.spyOn($api, 'deleteRecentQueryHistory')
  const history = useQueryHistory({ queryType: '2' })
  await history.load()
  remove.mockResolvedValue({ code: 20000, success: false, data: null })
  expect([await history.clear(), history.rows.length, prompts.toast?.title]).toEqual([
    false,
    1,
    '删除失败，请稍后再试',
  ])
  remove.mockResolvedValue({ code: 20000, data: null })
  expect([await history.clear(), history.rows.length]).toEqual([true, 0])
})
