import { expect, test } from 'vitest'
import { formatOptions } from './options'

test('a guest sees no row for users, and no group without rows', () => {
  const [forUsers, forAll] = [{ name: '个人信息导出', auth: true }, { name: '隐私政策' }]
  const groups = [[forUsers], [forAll, forUsers], []]
  expect(formatOptions(groups, false)).toEqual([[forAll]])
  expect(formatOptions(groups, true)).toEqual([[forUsers], [forAll, forUsers]])
})
