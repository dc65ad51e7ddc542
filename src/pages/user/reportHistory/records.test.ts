import { expect, test } from 'vitest'
import type { ReportRecord } from '@/api/reports'
import { actionsOf, tablist } from './records'

const [customers, reports] = tablist as [(typeof tablist)[number], (typeof tablist)[number]]

test.each([
  [reports, { state: 2, sendEmail: 'a@b.cn' }, ['重新发送', '查看报告']],
  [reports, { state: 2, sendEmail: '' }, ['设置邮箱', '查看报告']],
  [reports, { state: '-10' }, ['重新生成']],
  [reports, { state: 1 }, []],
  [customers, { state: '2', sendEmail: 'a@b.cn' }, ['设置邮箱']],
])('in "$name" a record %o can be used for %j', (tab, record, actions) => {
  expect(actionsOf(record as ReportRecord, tab)).toEqual(actions)
})
