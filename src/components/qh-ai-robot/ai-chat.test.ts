import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { AiChatMessage } from '@/api/assistant'
import { $api } from '@/common/request'
import { httpTransport } from '@/platform/http-transport'
import { localStore } from '@/platform/local-store'
import { feedbackEvent, useAiFetchMessage } from './ai-chat'
import { askForFrame, taskState } from './answers'

const message = (renderId: string, more: Partial<AiChatMessage> = {}): AiChatMessage => ({
  question: `问题${renderId}`,
  renderId,
  entId: 'C1',
  entName: '甲公司',
  chatType: 1,
  ...more,
})

interface Transfer {
  body: Record<string, string>
  write: (text: string) => void
  end: (status: number) => void
  signal?: AbortSignal
}
let transfers: Transfer[]
const settled = vi.fn<(message: AiChatMessage) => void>()
/** Exchanges whose answer has ended, each as often as it was told. */
const ended = () =>
  settled.mock.calls.map(([one]) => one).filter(({ answerEndTime, isStop }) => answerEndTime || isStop)

beforeEach(() => {
  vi.useFakeTimers()
  transfers = []
  settled.mockClear()
  vi.spyOn(httpTransport, 'stream').mockImplementation(
    ({ body }, write, signal) =>
      new Promise((resolve, reject) => {
        transfers.push({
          body: JSON.parse(String(body)),
          write,
          end: (status) => (status ? resolve({ status }) : reject(new Error('The connection broke'))),
          signal,
        })
        signal?.addEventListener('abort', () => reject(new Error('aborted')))
      }),
  )
  vi.spyOn($api, 'queryAiChatSessionState').mockResolvedValue({ data: { process03: ['x'] } })
  vi.spyOn($api, 'aiSaveAiChat').mockImplementation(async ({ renderId }) => ({
    data: { uid: `u${renderId}` },
  }))
})
afterEach(() => vi.useRealTimers())

const settle = () => vi.advanceTimersByTimeAsync(0)

describe('an answer', () => {
  test('grows while it is written, and can be read before it is stored', async () => {
    const { resulting, fetchState, sendMessage } = useAiFetchMessage(settled)
    void sendMessage(message('1', { lastChat: message('0', { answer: '之前' }) }))
    const [transfer] = transfers
    expect(
      JSON.parse(transfer!.body.user_question!).map(({ content }: { content: string }) => content),
    ).toEqual(['问题0', '之前', '问题1'])
    await vi.advanceTimersByTimeAsync(1000)
    expect(fetchState.tasks.name).toBe('数据分析中')
    transfer!.write('有 2')
    transfer!.write(' 条')
    expect(resulting.value).toBe('有 2 条')
    await vi.advanceTimersByTimeAsync(5000)
    expect($api.queryAiChatSessionState).toHaveBeenCalledOnce()
    transfer!.end(200)
    await settle()
    expect(ended().map(({ answer, uid }) => [answer, uid])).toEqual([
      ['有 2 条', undefined],
      ['有 2 条', 'u1'],
    ])
    expect(fetchState).toMatchObject({ pending: false, success: true, completed: true })
  })

  test.each([
    ['a number', 200, '42', '42', true, false],
    ["a record of the backend's own", 200, '{"status":false}', '', false, true],
    ['the login page of a network', 200, '<!DOCTYPE html><h1>登录WiFi</h1>', '', false, true],
    ['an answer in braces', 200, '{不是记录', '{不是记录', true, false],
    ['a failure of the service', 502, 'Bad gateway', '答案加载失败。', false, true],
    ['nothing at all', 200, '', '', false, true],
    ['a refusal', 404, 'x', '', false, true],
    ['cut off', 0, '共有 8 位', '共有 8 位', false, true],
  ])('that is %s', async (_, status, body, answer, isGood, isCut) => {
    const { fetchState, sendMessage } = useAiFetchMessage(settled)
    void sendMessage(message('1'))
    transfers[0]!.write(body)
    transfers[0]!.end(status)
    await settle()
    expect(ended()[0]).toMatchObject({ answer, isCut })
    expect(fetchState.success).toBe(isGood)
  })

  test('that was stopped keeps its text; the next question gets its own answer', async () => {
    const { resulting, fetchState, sendMessage, stopRequest } = useAiFetchMessage(settled)
    void sendMessage(message('1'))
    transfers[0]!.write('一半')
    stopRequest()
    void sendMessage(message('2'))
    await settle()
    expect(ended()[0]).toMatchObject({ renderId: '1', answer: '一半', isStop: 1 })
    expect([fetchState.pending, resulting.value]).toEqual([true, ''])
    transfers[1]!.write('第二个')
    transfers[1]!.end(200)
    await settle()
    const answers = ended().map(({ renderId, answer }) => `${renderId} ${answer}`)
    expect(new Set(answers)).toEqual(new Set(['1 一半', '2 第二个']))
  })
})

describe('an answer whose page has gone', () => {
  const leave = (userId: string) => {
    const port = { postMessage: vi.fn() } as unknown as MessagePort
    askForFrame({ subject: message('1', { userId }), port })
    transfers[0]!.write('前半')
  }

  test('is written to its end, stored, and found again by the next visit', async () => {
    const { resulting, fetchState, resume } = useAiFetchMessage(settled)
    localStore.set('user', { id: 7 })
    leave('7')
    resume({ entId: 'C2', entName: '乙公司', userId: '7' })
    expect(fetchState.pending).toBe(false)
    resume({ entId: 'C1', entName: '甲公司', userId: '7' })
    expect([settled.mock.lastCall![0].question, resulting.value]).toEqual(['问题1', '前半'])
    transfers[0]!.write('后半')
    transfers[0]!.end(200)
    await settle()
    expect(ended().at(-1)).toMatchObject({ answer: '前半后半', uid: 'u1' })
  })

  test('is not stored for whoever has logged in meanwhile', async () => {
    leave('7')
    localStore.set('user', { id: 8 })
    transfers[0]!.end(200)
    await settle()
    expect($api.aiSaveAiChat).not.toHaveBeenCalled()
  })
})

test('progress names each kind of data once', () => {
  expect(taskState({ process01: ['x'], process02: ['股东-甲', '诉讼-甲', '股东-乙'] })).toMatchObject({
    name: '获取相关数据维度中',
    list: [{ name: '股东' }, { name: '诉讼' }],
  })
  expect(taskState({}).name).toBe('思考中')
})

test('a text for feedback reaches only the answer that asked last', () => {
  const [first, second] = [vi.fn(), vi.fn()]
  feedbackEvent.launch(first)
  feedbackEvent.launch(second)
  feedbackEvent.success('不准确')
  feedbackEvent.success('再来')
  expect([first.mock.calls, second.mock.calls]).toEqual([[], [['不准确']]])
})
