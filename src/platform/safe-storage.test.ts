import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { localStore } from './local-store'
import { runMemory } from './run-memory'

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())
afterEach(() => {
  localStore.clear()
  runMemory.clear()
})

test('what finds no room is there until the app ends, and nothing older in its place', () => {
  let isFull = false
  const storage = Object.getPrototypeOf(localStorage) as Storage
  const { setItem } = storage
  vi.spyOn(storage, 'setItem').mockImplementation(function (this: Storage, key, value) {
    if (isFull) throw new DOMException('full', 'QuotaExceededError')
    setItem.call(this, key, value)
  })
  localStore.set('token', 'old')
  isFull = true
  localStore.set('token', 'new')
  localStore.set('user', { id: 1 })
  runMemory.set('open_pages', '[]')
  expect([localStore.get('token'), localStore.get('user'), runMemory.get('open_pages')]).toEqual([
    'new',
    { id: 1 },
    '[]',
  ])
  expect(localStorage.getItem('token')).toBeNull()
  expect(localStore.keys()).toEqual(['token', 'user'])

  isFull = false
  localStore.set('token', 'newest')
  localStore.remove('user')
  expect([localStorage.getItem('token'), localStore.keys()]).toEqual(['newest', ['token']])
})
