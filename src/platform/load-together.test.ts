import { expect, test, vi } from 'vitest'
import { reloadIfUseful } from './app-reload'
import { __vitePreload as load } from './load-together'

vi.mock('./app-reload')

test('a page comes with its styles, and what failed is asked for again', async () => {
  const asked: HTMLElement[] = []
  vi.spyOn(document.head, 'append').mockImplementation((element) => void asked.push(element as HTMLElement))
  const end = (event: string) => asked.splice(0).map((element) => element.dispatchEvent(new Event(event)))
  const page = vi.fn(() => Promise.resolve('page'))

  const failed = load(page, ['a.css'])
  expect(end('error')).toHaveLength(1)
  await expect(failed).rejects.toThrow('a.css did not come')
  expect(page).not.toHaveBeenCalled()
  expect(reloadIfUseful).toHaveBeenCalledOnce()

  const again = load(page, ['a.css'])
  expect(end('load')).toHaveLength(1)
  expect(await again).toBe('page')

  expect(await load(page, ['a.css'])).toBe('page')
  expect(asked).toEqual([])
})

test('a script that fails twice is one that the browser no longer asks for', async () => {
  const page = () => Promise.reject(new Error('No script'))
  for (const lost of ['', String(page)]) {
    await expect(load(page)).rejects.toThrow('No script')
    expect(reloadIfUseful).toHaveBeenLastCalledWith(lost)
  }
})
