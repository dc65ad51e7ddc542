import { expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { disassemble, formatDate, formatPosition, getCurrentCount, queryCount } from './profile'

const marks = (parts: { text: string; isHit: boolean }[]) =>
  parts.map(({ text, isHit }) => (isHit ? `[${text}]` : text)).join('')

test('the tabs of a person count what can be listed', async () => {
  const data = { name: '张三', pic: '', allCount: 1200, partnerCount: 35 }
  vi.spyOn($api, 'personBasic').mockResolvedValue({ code: 20000, data } as never)
  const { tabs } = (await queryCount('P1'))!
  expect(tabs.map(({ count }) => count)).toEqual(['999+', 20, 0])
  expect([getCurrentCount(tabs, 'all'), getCurrentCount(tabs, 'unknown')]).toEqual([1200, 0])
})

test.each([
  [formatPosition('股东51.25%、董事51.25%', '51.25%'), '股东[51.25%]、董事51.25%'],
  [formatPosition('监事', '5%', '2020-01-02'), '监事（截止：2020-01-02）'],
  [formatPosition(null, null), '其他'],
  [formatPosition('<img src=x>1%', '1%'), '<img src=x>[1%]'],
  [disassemble('股东（持股51.25%）、第2监事'), '股东（持股[51.25%]）、第2监事'],
  [disassemble(undefined), ''],
])('roles as text with marks: %#', (parts, expected) => {
  expect(marks(parts)).toBe(expected)
})

test('a date loses its time, a missing one is a dash', () => {
  expect(['2020-01-02 10:11:12', '2020', '', null].map(formatDate)).toEqual(['2020-01-02', '2020', '-', '-'])
})
