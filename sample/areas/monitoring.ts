import { calls } from '../../src/api'
import type { MonitorChangeReply } from '../../src/api/monitoring'
import type { Account } from '../accounts'
import { forUsers, handlers } from '../handlers'
import { pageOf } from '../paging'
import { trials } from '../world/trials'

/** So many companies and persons can be monitored at once. */
const monitorLimit = 100
const yearLater = (date: Date) => new Date(date.getFullYear() + 1, date.getMonth(), date.getDate())
const dayOf = (date: Date) => date.toLocaleDateString('sv')

let lastId = 0

export const monitorOf = (account: Account, name: string) =>
  account.monitors.find(({ entityName }) => entityName === name)

const done = ({ monitors }: Account): MonitorChangeReply => ({
  code: 1,
  monitorSummary: { totalCount: monitors.length },
})

export const monitoring = handlers(calls.monitoring, {
  checkMonitor: forUsers(({ name }, { account }) => {
    const monitor = monitorOf(account, name)
    return { state: monitor ? 1 : 0, idMonitor: monitor?.id }
  }),
  getMonitorList: forUsers(({ keywords, page, limit }, { account }) => {
    const found = account.monitors.filter(({ entityName }) => entityName.includes(keywords ?? ''))
    return { records: pageOf(found, page, limit), total: found.length }
  }),
  addMonitorNew: forUsers(({ entityName }, { account }) => {
    if (!entityName) return { code: -1 }
    if (entityName === trials.monitorsFull || account.monitors.length >= monitorLimit) return { code: -10 }
    const now = new Date()
    if (!monitorOf(account, entityName))
      account.monitors.unshift({
        id: `M${++lastId}`,
        type: 'ent',
        entityName,
        monitorState: 1,
        startDate: dayOf(now),
        endDate: dayOf(yearLater(now)),
      })
    return done(account)
  }),
  delMonitorNew: forUsers(({ ids }, { account }) => {
    const removed = new Set(ids.split(','))
    account.monitors = account.monitors.filter(({ id }) => !removed.has(id))
    return done(account)
  }),
})
