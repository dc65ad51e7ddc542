import { beforeEach, expect, test } from 'vitest'
import { forgetLogin, storeLogin } from '@/common/login'
import { localStore } from '@/platform/local-store'
import { keywordList } from './recent-keywords'

const logIn = (token: string, id = 7) => storeLogin({ token, user: { id, mobile: '13800138000' } })
const list = keywordList({ storageKey: 'hisKeyword_', isPerUser: true, limit: 15 })

beforeEach(() => localStore.clear())

test('the list of a login moves to its user once', () => {
  localStore.set('hisKeyword_T1', ['珩渡', '栎汀'])
  logIn('T1')
  expect(list.read()).toEqual(['珩渡', '栎汀'])
  expect(localStore.keys().filter((key) => key.includes('T1'))).toEqual([])

  list.write(['峤原', '珩渡'])
  localStore.set('hisKeyword_T1', ['珩渡', '栎汀'])
  expect(list.read()).toEqual(['峤原', '珩渡', '栎汀'])
  logIn('T2')
  expect(list.read()).toEqual(['峤原', '珩渡', '栎汀'])
})

test('what a guest searched for goes along with the login, and no further', () => {
  logIn('T1')
  list.write(['用户'])
  forgetLogin()
  list.write(['访客'])
  logIn('T1')
  expect(list.read()).toEqual(['访客', '用户'])
  forgetLogin()
  expect(list.read()).toEqual([])
  logIn('T2', 8)
  expect(list.read()).toEqual([])
})

test('fifteen keywords stay, a known one in its place', () => {
  const many = Array.from({ length: 15 }, (_, index) => `词${index}`)
  expect(list.withKeyword(many, '新词')).toEqual(['新词', ...many.slice(0, 14)])
  expect(list.withKeyword(many, '词9')).toBe(many)
  expect(list.withKeyword(many, ' ')).toBe(many)
})
