import { expect, test, vi } from 'vitest'
import { log, logFailure } from './log'

const idCard = '330102199001011234'
const error = Object.assign(new Error(`POST /login?password=secret&mobile=1 of ${idCard}`), {
  stack: undefined,
})

test.each([
  ['a record', { user: { token: 'secret', rows: [{ idCard, smsCode: 4711 }] } }, 'rows'],
  ['JSON text', JSON.stringify({ password: 'my "own" secret', state: 1 }), 'state'],
  ['an address', `https://lanxi.example/h5/p?token=secret&name=A#Authorization: secret`, 'name=A'],
  ['a text with a number of a person', `查询${idCard}，没有结果`, '没有结果'],
  ['an error', error, 'mobile=1'],
])('%s is logged without its secrets', (_, value, rest) => {
  const lines = [vi.spyOn(console, 'info'), vi.spyOn(console, 'warn')]
  log('值', value)
  logFailure('值', value)
  for (const line of lines) {
    const text = JSON.stringify(line.mock.calls)
    expect(text).not.toMatch(/secret|4711|330102/)
    expect(text).toContain(rest)
  }
})
