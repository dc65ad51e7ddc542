import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import type { MonitorItem } from '@/api/monitoring'
import { $api } from '@/common/request'
import { prompts } from '@/platform/prompt-ui'
import { useMonitors } from './monitors'

const item = (id: string, more: Partial<MonitorItem> = {}): MonitorItem => ({
  id,
  type: 'ent',
  entityName: `公司${id}`,
  monitorState: 1,
  startDate: '',
  endDate: '',
  ...more,
})
const records = [
  item('1'),
  item('2', { monitorState: 2 }),
  item('3', { type: 'per', entityName: '祁牧野', entityId: '110101199003070038' }),
  item('4'),
]

const done = { data: { code: 1, monitorSummary: { totalCount: 3 } } }
beforeEach(() => {
  prompts.modals = []
  vi.spyOn($api, 'getMonitorList').mockResolvedValue({ data: { records, total: 4 } })
  vi.spyOn($api, 'renewalMonitorNew').mockResolvedValue(done)
  vi.spyOn($api, 'delMonitorNew').mockResolvedValue(done)
})

async function answer(confirm: boolean) {
  await flushPromises()
  const { content, answer: tap } = prompts.modals.shift()!
  tap({ confirm })
  await flushPromises()
  return content
}

async function editing() {
  const monitors = effectScope().run(useMonitors)!
  await monitors.begin()
  void monitors.edit()
  return monitors
}

test('only expired monitors are renewed, and without one the edit mode stays', async () => {
  const monitors = await editing()
  monitors.toggle(records[0]!)
  monitors.action = 'renew'
  void monitors.edit()
  expect(await answer(true)).toBe('请仅选择已过期的监控对象进行续期操作。')
  expect([monitors.isEditing, monitors.action, monitors.chosen.length]).toEqual([true, 'renew', 1])

  monitors.toggleAll()
  expect(monitors.isAllChosen).toBe(true)
  void monitors.edit()
  // A second tap starts nothing.
  void monitors.edit()
  expect(await answer(true)).toContain('您已成功续期监控！')
  expect($api.renewalMonitorNew).toHaveBeenCalledExactlyOnceWith({ ids: '2' })
  expect([monitors.isEditing, vi.mocked($api.getMonitorList).mock.calls.length]).toEqual([false, 2])
})

test('whoever leaves the edit mode without an action finds the ticks again', async () => {
  const monitors = await editing()
  monitors.toggle(records[0]!)
  await monitors.edit()
  expect(monitors.isEditing).toBe(false)
  void monitors.edit()
  expect(monitors.chosen.map(({ id }) => id)).toEqual(['1'])
})

test('the question before several are given up names the first three', async () => {
  const monitors = await editing()
  monitors.toggleAll()
  monitors.action = 'cancel'
  void monitors.edit()
  expect(await answer(false)).toBe(
    '是否取消对【公司1】、【公司2】、【祁牧野+1101011990****0038】等的监控并不再接受相关监控动态？',
  )
  expect([monitors.isEditing, monitors.chosen.length]).toEqual([true, 4])
  expect($api.delMonitorNew).not.toHaveBeenCalled()

  monitors.toggleAll()
  expect(monitors.action).toBeUndefined()
})
