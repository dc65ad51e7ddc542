import { beforeEach, expect, test } from 'vitest'
import { forgetLogin, storeLogin } from '@/common/login'
import { localStore } from '@/platform/local-store'
import { readKeywords, storeKeywords, withKeyword } from './recent-keywords'

const logIn = (token: string, id = 7) => storeLogin({ token, user: { id, mobile: '13800138000' } })

beforeEach(() => localStore.clear())

test('the list of a login moves to its user once', () => {
  localStore.set('hisKeyword_T1', ['珩渡', '栎汀'])
  logIn('T1')
  expect(readKeywords()).toEqual(['珩渡', '栎汀'])
  expect(localStore.keys().filter((key) => key.includes('T1'))).toEqual([])

  storeKeywords(['峤原', '珩渡'])
  localStore.set('hisKeyword_T1', ['珩渡', '栎汀'])
  expect(readKeywords()).toEqual(['峤原', '珩渡', '栎汀'])
  logIn('T2')
  expect(readKeywords()).toEqual(['峤原', '珩渡', '栎汀'])
})

test('guests and users have lists of their own', () => {
  storeKeywords(['访客'])
  logIn('T1')
  expect(readKeywords()).toBeUndefined()
  storeKeywords(['用户'])
  forgetLogin()
  expect(readKeywords()).toEqual(['访客'])
})

test('fifteen keywords stay, a known one in its place', () => {
  const many = Array.from({ length: 15 }, (_, index) => `词${index}`)
  expect(withKeyword(many, '新词')).toEqual(['新词', ...many.slice(0, 14)])
  expect(withKeyword(many, '词9')).toBe(many)
  expect(withKeyword(many, ' ')).toBe(many)
})
