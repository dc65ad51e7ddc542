/*
 * Checks how a company's counts become the badges of its cells, the state of a list's tabs and the
 * choice of groups. The tests hand `countedSections` a bare map of counts and look a cell up by
 * its code. The result of one call can go in as `shown` of the next, which is how a number
 * outlives a second answer.
 */
import { expect, test } from 'vitest'
import { countedSections, countedTabs, type GridSection } from './grid-counts'

const cell = (sections: GridSection[], code: string) =>
  sections.flatMap(({ list }) => list).find((item) => item.code === code)

test('only listed companies have the group of listed companies, and they keep it', () => {
  const plain = countedSections({ ssxxBasicCount: 0, listingNoticeCount: 7 })
  expect(plain.map(({ title }) => title)).toEqual(
    '基本信息 法律诉讼 经营风险 经营信息 知识产权 历史信息'.split(' '),
  )
  // The 7 notices alone did not bring the group in above; `ssxxBasicCount` has to be over 0. Empty
  // counts keep it afterwards, because `listed` holds the cell `ssxxBasic`.
  const listed = countedSections({ ssxxBasicCount: 2, listingNoticeCount: 7 })
  expect(listed[0]).toMatchObject({ title: '上市信息', list: { length: 6 } })
  expect(cell(listed, 'listingNotice')?.badge).toBe(7)
  expect(countedSections({}, '', listed)[0]?.title).toBe('上市信息')
})

test.each([
  ['appAndMiniprogram', { propertyAppCount: 3 }, 3],
  ['appAndMiniprogram', { propertyAppCount: 3, propertyMiniprogramCount: 2 }, 5],
  ['appAndMiniprogram', {}, 0],
  ['inquiryEvaluation', { xjpgCount: 4, inquiryEvaluationCount: 9 }, 4],
  ['zhaiQuanRenGongGaoHG', { debentureCount: 2 }, 2],
  ['zxz', {}, 0],
])('%s counts %o as %i', (code, counts, badge) =>
  expect(cell(countedSections(counts), code)?.badge).toBe(badge),
)

// `zxz` keeps its 2 against the new 5, while the 0 from `lsCount` passes for empty and gives way
// to 3.
test('counts that come again fill what was empty and change nothing else', () => {
  const first = countedSections({ zxzCount: 2, lsCount: 0 })
  const second = countedSections({ zxzCount: 5, lsCount: 3, zbCount: 1 }, '', first)
  expect(cell(second, 'zxz')).toMatchObject({ badge: 2, historyBadge: 3 })
  expect(cell(second, 'zb')?.badge).toBe(1)
})

test('a partnership has partners in place of shareholders', () => {
  expect(cell(countedSections({}, '4530'), 'shareHolder')).toMatchObject({ text: '合伙人信息' })
  expect(cell(countedSections({}), 'shareHolder')).toMatchObject({ text: '股东信息' })
})

test('tabs without records are closed', () => {
  const { tabs } = cell(countedSections({}), 'inquiryEvaluation')!
  expect(countedTabs(tabs!, { appointedInquiryEvaluationCount: 2 })).toMatchObject([
    { name: '评估结果', count: 0, disabled: true },
    { name: '选定评估机构', count: 2, disabled: false },
  ])
})
