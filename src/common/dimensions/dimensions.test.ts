import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { countPhrase, dimensions, findDimension, tabsOf } from '.'

test('a code means one dimension, and every code that a row names has a row', () => {
  const codes = dimensions.flatMap(({ code, codes = [] }) => [code, ...codes])
  expect(codes.filter((code, index) => codes.indexOf(code) !== index)).toEqual([])
  const named = dimensions.flatMap(({ past, tabs = [] }) => [...(past ? [past] : []), ...tabs])
  expect(named.filter((code) => findDimension(code)?.code !== code)).toEqual([])
})

test.each([
  ['zxz', 'zxz', 'zxz ls'],
  ['judicialRisK-executed-history', 'ls', 'zxz ls'],
  ['judicialRisK-court', 'court', ''],
  ['guQuanZhiYa', 'stockImpawnNow', 'stockImpawnNow stockImpawnHistory'],
  ['limitConsumer', 'xzgxfxz', 'xzgxfxz xzgxfls'],
  ['shareHolderHistory', 'shareHolderHistory', 'shareHolder shareHolderYearReport shareHolderHistory'],
  ['xjpg', 'inquiryEvaluation', 'inquiryEvaluation appointedInquiryEvaluation'],
])('%s is %s with the tabs "%s"', (name, code, tabs) => {
  const dimension = findDimension(name)!
  expect([dimension.code, tabsOf(dimension).map(({ code }) => code)]).toEqual([
    code,
    tabs.split(' ').filter(Boolean),
  ])
})

test('the icon of every dimension is drawn', () => {
  const drawings = readFileSync('public/static/ui/grid.svg', 'utf8')
  const icons = dimensions.flatMap(({ icon }) => icon ?? [])
  expect(
    icons.filter((icon) => !drawings.includes(`id="${icon}"`)),
    'npm run pictures draws the icons that gridIcons names',
  ).toEqual([])
})

test.each([
  ['punishmentXzcf', '个行政处罚'],
  ['companyInvest', '个对外投资企业'],
  ['unknown', '条记录'],
])('%s is counted as %s', (code, phrase) =>
  expect(countPhrase(findDimension(code), phrase.slice(1))).toBe(phrase),
)
