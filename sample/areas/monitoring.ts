import { calls } from '../../src/api'
import type { MonitorChangeReply, MonitorItem, NotifySetting } from '../../src/api/monitoring'
import type { Account } from '../accounts'
import { findCompanies, wordsOf } from '../company-search'
import { forUsers, handlers, refuse } from '../handlers'
import { changeRules, changesOf, readChange } from '../monitored-changes'
import { pageOf } from '../paging'
import { perAccount } from '../per-account'
import { trials } from '../world/trials'

/** So many companies and persons can be monitored at once. */
const monitorLimit = 100
const yearsFrom = (date: Date, years: number) =>
  new Date(date.getFullYear() + years, date.getMonth(), date.getDate())
const dayOf = (date: Date) => date.toLocaleDateString('sv')

const inForce = 1
const expired = 2
const done = 1
const wrongRequest = -1
const isFull = -10

let lastId = 0

export const monitorOf = (account: Account, name: string) =>
  account.monitors.find(({ entityName }) => entityName === name)

const changed = ({ monitors }: Account): MonitorChangeReply => ({
  code: done,
  monitorSummary: { totalCount: monitors.length, monitorCouponCount: monitorLimit - monitors.length },
})

type Wanted = Pick<MonitorItem, 'entityName' | 'entityId'>

const isSame = (one: Wanted, other: Wanted) =>
  one.entityName === other.entityName && (one.entityId ?? '') === (other.entityId ?? '')

function follow(account: Account, type: MonitorItem['type'], items: Wanted[]): MonitorChangeReply {
  if (!items.length || items.some(({ entityName }) => !entityName)) return { code: wrongRequest }
  const fresh = items.filter((item) => !account.monitors.some((monitor) => isSame(monitor, item)))
  if (items.some(({ entityName }) => entityName === trials.monitorsFull)) return { code: isFull }
  if (account.monitors.length + fresh.length > monitorLimit) return { code: isFull }
  const now = new Date()
  const made = fresh.map(({ entityName, entityId }): MonitorItem => {
    const hasEnded = entityName === trials.monitorEnded
    return {
      id: `M${++lastId}`,
      type,
      entityName,
      entityId,
      monitorState: hasEnded ? expired : inForce,
      startDate: dayOf(hasEnded ? yearsFrom(now, -1) : now),
      endDate: dayOf(hasEnded ? now : yearsFrom(now, 1)),
    }
  })
  account.monitors.unshift(...made)
  return fresh.length ? changed(account) : { ...changed(account), msg: '监控对象已存在' }
}

const settings = perAccount(({ user }): NotifySetting => ({
  pushEmail: 0,
  email: user.email,
  pushTimeType: 'day',
}))

export const monitoring = handlers(calls.monitoring, {
  checkMonitor: forUsers(({ name }, { account }) => {
    const monitor = monitorOf(account, name)
    return { state: monitor ? 1 : 0, idMonitor: monitor?.id }
  }),
  getMonitorList: forUsers(({ keywords, page, limit }, { account }) => {
    const found = account.monitors.filter(({ entityName }) => entityName.includes(keywords ?? ''))
    return { records: pageOf(found, page, limit), total: found.length }
  }),
  monitorCount: forUsers(
    ({ keywords, queryType }, { account }) =>
      account.monitors.filter(({ type, entityName }) => type === queryType && entityName.includes(keywords))
        .length,
  ),
  monitorSearch: forUsers(({ keywords, page, size }, { account }) => {
    const found = findCompanies(wordsOf(keywords))
    const rows = pageOf(found, Number(page) + 1, size)
    return {
      ENTERPRISES: rows.map(({ name }) => ({
        ENTNAME: name,
        existsMonitor: Boolean(monitorOf(account, name)),
      })),
      TOTALCOUNT: found.length,
      ISMORE: (Number(page) + 1) * Number(size) < found.length ? '1' : '0',
    }
  }),

  addMonitorNew: forUsers(({ entityName }, { account }) => follow(account, 'ent', [{ entityName }])),
  batchAddMonitorNew: forUsers(({ keyItems, keyType }, { account }) =>
    follow(account, keyType === 'per' ? 'per' : 'ent', JSON.parse(keyItems) as Wanted[]),
  ),
  renewalMonitorNew: forUsers(({ ids }, { account }) => {
    const wanted = ids.split(',')
    const now = new Date()
    for (const monitor of account.monitors.filter(({ id }) => wanted.includes(id)))
      Object.assign(monitor, { monitorState: inForce, endDate: dayOf(yearsFrom(now, 1)) })
    return changed(account)
  }),
  delMonitorNew: forUsers(({ ids }, { account }) => {
    const removed = new Set(ids.split(','))
    account.monitors = account.monitors.filter(({ id }) => !removed.has(id))
    return changed(account)
  }),

  changeList: forUsers((filter, { account }) => ({
    records: pageOf(changesOf(account, filter), filter.page, filter.limit),
  })),
  dimensionRule: forUsers(({ queryType }) => changeRules(queryType === 'per')),
  readChange: forUsers(({ id }, { account }) =>
    readChange(account, id) ? undefined : refuse('监控动态不存在'),
  ),

  getNotifySetting: forUsers((_, { account }) => settings(account)),
  pushEmailSet: forUsers(({ isPushEmail, email, timeType }, { account }) => {
    Object.assign(settings(account), { pushEmail: Number(isPushEmail), email, pushTimeType: timeType })
    return undefined
  }),
})
