import { expect, test } from 'vitest'
import { countPhrase, dimensions, findDimension, tabsOf, tellsTotal } from '.'

test('a code means one dimension, and every code that a row names has a row', () => {
  const codes = dimensions.flatMap(({ code, codes = [] }) => [code, ...codes])
  expect(codes.filter((code, index) => codes.indexOf(code) !== index)).toEqual([])
  const named = dimensions.flatMap(({ past, tabs = [] }) => [...(past ? [past] : []), ...tabs])
  expect(named.filter((code) => findDimension(code)?.code !== code)).toEqual([])
})

test.each([
  ['zxz', 'zxz', 'zxz ls', true],
  ['judicialRisK-executed-history', 'ls', 'zxz ls', true],
  ['judicialRisK-court', 'court', '', false],
  ['guQuanZhiYa', 'stockImpawnNow', 'stockImpawnNow stockImpawnHistory', true],
  ['limitConsumer', 'xzgxfxz', 'xzgxfxz xzgxfls', true],
  ['shareHolderHistory', 'shareHolderHistory', 'shareHolder shareHolderYearReport shareHolderHistory', false],
  ['xjpg', 'inquiryEvaluation', 'inquiryEvaluation appointedInquiryEvaluation', false],
])('%s is %s with the tabs "%s"', (name, code, tabs, hasTotal) => {
  const dimension = findDimension(name)!
  expect([dimension.code, tabsOf(dimension).map(({ code }) => code)]).toEqual([
    code,
    tabs.split(' ').filter(Boolean),
  ])
  expect(tellsTotal(name)).toBe(hasTotal)
})

test.each([
  ['punishmentXzcf', '个行政处罚'],
  ['companyInvest', '个对外投资企业'],
  ['unknown', '条记录'],
])('%s is counted as %s', (code, phrase) =>
  expect(countPhrase(findDimension(code), phrase.slice(1))).toBe(phrase),
)
