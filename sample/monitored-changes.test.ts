import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { choices } from '../src/pages/monitor/changes'
import { addAccount } from './accounts'
import { recordsOf } from './dimensions'
import { changesOf, readChange } from './monitored-changes'
import { findCompany } from './world/links'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 6, 15, 12) })
})
afterEach(() => vi.useRealTimers())

const all = {
  page: '1',
  limit: '10',
  keywords: '',
  queryType: 'ent',
  level: '',
  timeType: '',
  readState: '',
  selectDimensionRules: '',
}

test('a monitored company brings changes, new ones by and by, and takes them along', () => {
  const account = addAccount('13900139111')
  const monitor = { id: 'M', type: 'ent', entityName: '杭州珩渡智能装备股份有限公司' } as const
  account.monitors.push({ ...monitor, monitorState: 1, startDate: '', endDate: '' })
  const count = (filter = {}) => changesOf(account, { ...all, ...filter }).length

  const known = count()
  expect(known).toBeGreaterThan(3)
  vi.advanceTimersByTime(60_000)
  expect([count(), count(), count({ timeType: 'cd' })]).toEqual([known + 1, known + 1, 2])
  expect(count({ timeType: 'cm' }) + count({ timeType: 'pm' })).toBeGreaterThan(2)
  expect(count({ level: '1' }) + count({ level: '2' }) + count({ level: '3' })).toBe(known + 1)
  expect([count({ queryType: 'per' }), count({ keywords: '峤原' })]).toEqual([0, 0])

  for (const [field, { options }] of Object.entries(choices))
    for (const choice of Object.values(options))
      expect(count({ [field]: choice })).toBeLessThanOrEqual(known + 1)

  const executions = changesOf(account, { ...all, selectDimensionRules: 'zxz_1' })
  const records = recordsOf(findCompany(monitor.entityName)!, 'zxz').page()
  expect(executions.map(({ result }) => result.案号)).toEqual(records.map(({ caseCode }) => caseCode))

  readChange(account, changesOf(account, all)[0]!.id)
  expect([count({ readState: '1' }), count({ readState: '0' })]).toEqual([1, known])
  account.monitors = []
  expect(count()).toBe(0)
})
