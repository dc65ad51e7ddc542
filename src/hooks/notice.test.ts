import { afterEach, expect, test, vi } from 'vitest'
import type { NoticeInfo } from '@/api/service'
import { $api, RequestError } from '@/common/request'
import { queryNotice } from './notice'

afterEach(() => vi.useRealTimers())

const answer = (data: Partial<NoticeInfo> | undefined) => ({ code: 20000, data: data as NoticeInfo })

test.each([
  [answer(undefined), null],
  [answer({}), null],
  [answer({ title: '', content: '', type: 1 }), null],
  [answer({ content: '今晚维护' }), { content: '今晚维护' }],
  [{ ...answer({ content: '今晚维护' }), code: 500 }, undefined],
  [undefined, undefined],
])('of the reply %j the user gets %j', async (reply, notice) => {
  vi.spyOn($api, 'queryNotice').mockResolvedValue(reply)
  expect(await queryNotice()).toEqual(notice)
})

test('a service that is down is asked less and less often', async () => {
  vi.useFakeTimers()
  const ask = vi.spyOn($api, 'queryNotice').mockRejectedValue(new RequestError('000', '没有网络'))
  const asked = queryNotice()
  await vi.advanceTimersByTimeAsync(10 * 60_000)
  expect(ask.mock.calls.length).toBeLessThan(20)
  ask.mockResolvedValue(answer({}))
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await asked).toBeNull()
})
