import { beforeEach, expect, test, vi } from 'vitest'
import { reloadIfUseful } from './app-reload'
import { appWindow } from './app-window'

vi.mock('./app-window')

const pageWith = (script: string) => `<script type="module" src="/assets/${script}.js"></script>`
const reload = vi.fn()

beforeEach(() => {
  sessionStorage.clear()
  reload.mockClear()
  vi.mocked(appWindow).mockReturnValue({ location: { reload } } as never)
  const scripts = pageWith('older-browsers-1') + pageWith('app-1')
  const running = new DOMParser().parseFromString(scripts, 'text/html')
  vi.spyOn(document, 'querySelector').mockImplementation((selector) => running.querySelector(selector))
})

test.each([
  ['a newer app', pageWith('app-2'), 200, 1],
  ['the same app', pageWith('app-1'), 200, 0],
  ["somebody else's page", '<h1>Log in to this network</h1>', 200, 0],
  ['a failure', pageWith('app-2'), 502, 0],
])('%s on the server', async (_name, page, status, times) => {
  vi.stubGlobal('fetch', () => Promise.resolve(new Response(page, { status })))
  await reloadIfUseful()
  await reloadIfUseful()
  expect(reload).toHaveBeenCalledTimes(times)
})

test('each part that the browser lost brings the same app anew, once', async () => {
  vi.stubGlobal('fetch', () => Promise.resolve(new Response(pageWith('app-1'))))
  for (const part of ['a', 'b', 'a', 'b']) await reloadIfUseful(part)
  expect(reload).toHaveBeenCalledTimes(2)
})
