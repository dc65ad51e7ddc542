import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { readParties } from '../drawn-values'
import type { Row } from '../fields'
import RecordCard from '../record-card.vue'
import RecordSections from '../record-sections.vue'
import { loadRecordTables } from './index'

const full = async (component: string, row: Row) => {
  const { sections } = (await loadRecordTables(component))!
  return mount(RecordSections, { props: { sections: sections!, row, context: {} } }).text()
}

test.each([
  [0, '执行法院', '冻结期限自', '受让人'],
  [1, '冻结情况', '冻结期限自', '受让人'],
  [3, '股权变更情况', '受让人', '冻结期限自'],
  [4, '失效原因', '失效时间', '执行法院'],
  ['', '执行法院', '执行事项', '公示日期'],
  [undefined, '执行法院', '执行事项', '公示日期'],
])('a freeze in state %s shows what belongs to it', async (statusCode, title, shown, hidden) => {
  const text = await full('case_sfxz', { statusCode })
  expect(text).toContain(title)
  expect(text).toContain(shown)
  expect(text).not.toContain(hidden)
})

test('a mortgage has a block for each of its goods and changes', async () => {
  const row = {
    mortCollateralList: [{ collateralName: '机床' }, { collateralName: '货架' }],
    mortAlterList: [],
  }
  const text = await full('case_dcdy', row)
  expect(text).toContain('抵押物信息2')
  expect(text).not.toContain('变更信息')
})

test('a filed case names both sides', async () =>
  expect(await full('case_laxx', { prosecutor: '甲公司、岑砚舟', defendant: '乙公司' })).toMatch(
    /原告：甲公司，岑砚舟.*被告：乙公司/,
  ))

test('past listings tell why the company was taken off', async () => {
  const card = (await loadRecordTables('abnormal_operation'))!.row!
  const textOf = (row: Row) => mount(RecordCard, { props: { card, row, context: {} } }).text()
  expect(textOf({ isOutState: true })).toMatch(/移出.*移出经营异常名录原因.*列入日期/s)
  expect(textOf({})).not.toContain('移出')
})

test('a case number is a link only with a case behind it', async () => {
  const card = (await loadRecordTables('person_enforcement'))!.row!
  const linksOf = (caseUniqueId?: string) =>
    mount(RecordCard, {
      props: { card, row: { caseCode: '（2021）执1号', caseUniqueId }, context: {} },
    }).findAll('a').length
  expect([linksOf('J1'), linksOf('-'), linksOf('e0'), linksOf()]).toEqual([1, 0, 0, 0])
})

const one = { name: '甲公司', id: 'C1', isPerson: false }
test.each([
  ['JSON in one spelling', '[{"ent_name":"甲公司","ent_id":"C1","ent_type":"2"}]', [one]],
  [
    'a record in another',
    { entityName: '甲公司', entityId: 'C1', entityType: 1 },
    [{ ...one, isPerson: true }],
  ],
  ['a plain name with a comma', '甲公司,乙公司', [{ name: '甲公司,乙公司', id: '', isPerson: false }]],
  ['an empty list', [], [{ name: '-', id: '', isPerson: false }]],
  ['nothing', undefined, [{ name: '-', id: '', isPerson: false }]],
])('parties come as %s', (_, source, parties) => {
  expect(readParties(source)).toEqual(parties)
})
