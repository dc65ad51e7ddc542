import type { ChangeRequest, MonitorChange, MonitorDimensionRule, MonitorItem } from '../src/api/monitoring'
import type { Account } from './accounts'
import { recordsOf } from './dimensions'
import type { Row } from './dimensions/record-list'
import { perAccount } from './per-account'
import { isCompany, type Party } from './world/entities'
import { findCompany, findPerson, linksOf } from './world/links'
import { dayAfter, today } from './world/random'

const levels = { 1: '风险', 2: '警示', 3: '关注' }

/** A kind of record that tells of a change when it is new. */
interface ChangeKind {
  name: string
  level: keyof typeof levels
  /** Fields of the record by their labels. The first two are the key facts. */
  labels: Record<string, string>
  /** The field that says when it happened. */
  date: string
  /** Executives have such records too. */
  isPersonal?: true
}

const execution = { 案号: 'caseCode', 执行法院: 'courtName', 立案日期: 'regDate' }

const groups: Record<string, Record<string, ChangeKind>> = {
  司法风险: {
    zxz: {
      name: '被执行人',
      level: 1,
      labels: { ...execution, '执行标的（元）': 'execMoney', 案件状态: 'caseState' },
      date: 'regDate',
      isPersonal: true,
    },
    dishonesty: {
      name: '失信被执行人',
      level: 1,
      labels: { ...execution, 履行情况: 'performance', 失信行为: 'disruptTypeName', 发布日期: 'publishDate' },
      date: 'publishDate',
      isPersonal: true,
    },
    xzgxfxz: {
      name: '限制高消费',
      level: 1,
      labels: { 案号: 'caseCode', 执行法院: 'court', 立案日期: 'regDate', 发布日期: 'publishDate' },
      date: 'publishDate',
      isPersonal: true,
    },
    zb: {
      name: '终本案件',
      level: 1,
      labels: { ...execution, '未履行金额（元）': 'unexecMoney', 终本日期: 'publishDate' },
      date: 'publishDate',
      isPersonal: true,
    },
  },
  经营风险: {
    dataCaseAbnormity: {
      name: '经营异常',
      level: 2,
      labels: { 列入日期: 'inDate', 作出决定机关: 'inRegOrg', 列入原因: 'inReason' },
      date: 'inDate',
    },
    punishmentXzcf: {
      name: '行政处罚',
      level: 2,
      labels: {
        决定文书号: 'docNo',
        处罚结果: 'penaltyResult',
        违法事实: 'illegalFact',
        处罚机关: 'penaltyOrg',
        处罚日期: 'penaltyDate',
      },
      date: 'penaltyDate',
    },
    taxOwn: {
      name: '欠税公告',
      level: 2,
      labels: { 欠税税种: 'taxType', '欠税余额（元）': 'taxSum', 税务机关: 'taxOrg', 公告日期: 'evalDate' },
      date: 'evalDate',
    },
  },
  工商变更: {
    companyIndustryCommerceChange: {
      name: '工商变更',
      level: 3,
      labels: { 变更前: 'altBe', 变更后: 'altAf' },
      date: 'altDate',
    },
  },
}

/** What executives take up is no record of their own. */
const post = 'post'
const posts: MonitorDimensionRule = { dataType: post, category: '3', dataName: '对外任职' }

const ruleOf = ([dataType, { level, name }]: [string, ChangeKind]): MonitorDimensionRule => ({
  dataType,
  category: String(level),
  dataName: name,
})

/** The kinds of changes in their groups, as the feed's filter offers them. */
export function changeRules(isPersonal: boolean): Record<string, MonitorDimensionRule[]> {
  const offered = Object.entries(groups).map(([title, kinds]): [string, MonitorDimensionRule[]] => [
    title,
    Object.entries(kinds)
      .filter(([, kind]) => kind.isPersonal || !isPersonal)
      .map(ruleOf),
  ])
  if (isPersonal) offered.push(['任职信息', [posts]])
  return Object.fromEntries(offered.filter(([, rules]) => rules.length))
}

type Draft = Pick<MonitorChange, 'level' | 'changeType' | 'column' | 'result' | 'showFields'> & {
  kind: string
  date: string
}

const keyFacts = (values: Record<string, string>) => Object.fromEntries(Object.entries(values).slice(0, 2))

function draftOf(code: string, { name, level, labels, date }: ChangeKind, row: Row): Draft {
  const values = Object.fromEntries(
    Object.entries(labels).map(([label, field]) => [
      label,
      label.endsWith('（元）') && row[field]
        ? Number(row[field]).toLocaleString('en-US')
        : String(row[field] ?? ''),
    ]),
  )
  const item = row.altItem as string | undefined
  return {
    kind: code,
    date: String(row[date]),
    level: String(level),
    changeType: item ?? name,
    column: item ? 2 : 1,
    result: item ? { [item.replace('变更', '')]: { before: values.变更前, after: values.变更后 } } : values,
    showFields: keyFacts(values),
  }
}

const postsOf = (person: Party): Draft[] =>
  linksOf(person)
    .filter(({ titles }) => titles.length)
    .map(({ company, titles }) => {
      const values = { 任职企业: company.name, 职务: titles.join('、'), 成立日期: company.founded }
      return {
        kind: post,
        date: company.founded,
        level: posts.category,
        changeType: posts.dataName,
        column: 1,
        result: values,
        showFields: keyFacts(values),
      }
    })

const newestOfKind = 4
const newestOfAll = 10

/** The newest records of a company or person as changes, the oldest first. */
function draftsOf({ type, entityName }: MonitorItem) {
  const party = type === 'ent' ? findCompany(entityName) : findPerson(entityName)
  if (!party) return []
  const kinds = Object.values(groups).flatMap((group) => Object.entries(group))
  const drafts = kinds
    .filter(([, { isPersonal }]) => isPersonal || isCompany(party))
    .flatMap(([code, kind]) =>
      recordsOf(party, code)
        .page(1, newestOfKind)
        .map((row) => draftOf(code, kind, row)),
    )
  return [...drafts, ...(isCompany(party) ? [] : postsOf(party))]
    .filter(({ date }) => date)
    .sort((one, other) => one.date.localeCompare(other.date))
    .slice(-newestOfAll)
}

interface Entry {
  monitor: MonitorItem
  kind: string
  /** The day of the record. */
  date: string
  change: MonitorChange
}

let lastId = 0

const entryOf = (monitor: MonitorItem, { kind, date, ...draft }: Draft): Entry => ({
  monitor,
  kind,
  date,
  change: {
    ...draft,
    id: `C${++lastId}`,
    readState: 0,
    entityName: monitor.entityName,
    levelStr: levels[draft.level as unknown as keyof typeof levels],
    createTime: `${date} 09:00:00`,
    showDetail: kind !== post,
  },
})

const hour = 3600_000
/** The changes that were there before the user began to follow lie so far apart. */
const pastGap = 41 * hour
/** At most one new change comes in this time. */
const newsGap = 20_000

const tellAt = ({ change }: Entry, time: number) =>
  void (change.createTime = new Date(time).toLocaleString('sv'))

interface Feed {
  followed: Set<MonitorItem>
  /** Newest first. */
  known: Entry[]
  coming: Entry[]
  nextAt: number
}

const feeds = perAccount((): Feed => ({ followed: new Set(), known: [], coming: [], nextAt: 0 }))

const aYearAgo = dayAfter(today, -365)
/** Whether it would surprise as news. No record says when somebody took up a post. */
const isOld = ({ kind, date }: Entry) => kind !== post && date < aYearAgo

/** Half of what is new of somebody was told already, the rest is still to come. What is old was told on its day. */
function follow(feed: Feed, monitor: MonitorItem, now: number) {
  feed.followed.add(monitor)
  const entries = draftsOf(monitor).map((draft) => entryOf(monitor, draft))
  const old = entries.filter(isOld)
  const coming = entries.filter((entry) => !isOld(entry))
  const past = coming.splice(0, Math.ceil(coming.length / 2)).reverse()
  past.forEach((entry, index) => tellAt(entry, now - feed.followed.size * 7 * hour - index * pastGap))
  feed.known = [...feed.known, ...past, ...old].sort((one, other) =>
    other.change.createTime.localeCompare(one.change.createTime),
  )
  feed.coming.unshift(...coming)
  feed.nextAt = now + newsGap
}

function feedOf(account: Account, now = Date.now()) {
  const feed = feeds(account)
  const isFollowed = ({ monitor }: Entry) => account.monitors.includes(monitor)
  feed.known = feed.known.filter(isFollowed)
  feed.coming = feed.coming.filter(isFollowed)
  for (const monitor of account.monitors) if (!feed.followed.has(monitor)) follow(feed, monitor, now)
  if (now >= feed.nextAt && feed.coming.length) {
    const entry = feed.coming.shift()!
    tellAt(entry, now)
    feed.known.unshift(entry)
    feed.nextAt = now + newsGap
  }
  return feed
}

/** Whoever looks at the feed next finds a new change. */
export const hurryNews = (account: Account) => void (feeds(account).nextAt = 0)

function unknown(field: keyof ChangeRequest, value: string): never {
  throw new Error(`The sample backend knows no ${field} "${value}"`)
}

/** The first and last day of a period, as the filter names it. */
function periodOf(name: string, now = new Date()): [from: string, to: string] {
  const [year, month, date] = [now.getFullYear(), now.getMonth(), now.getDate()]
  const monday = date - ((now.getDay() + 6) % 7)
  const periods: Record<string, [Date, Date]> = {
    cd: [now, now],
    cw: [new Date(year, month, monday), now],
    pw: [new Date(year, month, monday - 7), new Date(year, month, monday - 1)],
    cm: [new Date(year, month, 1), now],
    pm: [new Date(year, month - 1, 1), new Date(year, month, 0)],
  }
  const [from, to] = (name ? periods[name] : [new Date(0), now]) ?? unknown('timeType', name)
  return [from.toLocaleDateString('sv'), to.toLocaleDateString('sv')]
}

type Filter = { [Key in keyof ChangeRequest]: string }

/** The changes that a user sees, newest first. */
export function changesOf(account: Account, filter: Filter): MonitorChange[] {
  const { keywords, queryType, level, timeType, readState, selectDimensionRules } = filter
  if (level && !(level in levels)) unknown('level', level)
  if (readState && !['0', '1'].includes(readState)) unknown('readState', readState)
  const rules = selectDimensionRules ? selectDimensionRules.split(',') : []
  const [from, to] = periodOf(timeType)
  return feedOf(account)
    .known.filter(({ monitor, kind, change }) => {
      const day = change.createTime.slice(0, 10)
      return (
        monitor.type === queryType &&
        change.entityName.includes(keywords) &&
        (!level || change.level === level) &&
        (!readState || String(change.readState) === readState) &&
        (!rules.length || rules.includes(`${kind}_${change.level}`)) &&
        (!timeType || (day >= from && day <= to))
      )
    })
    .map(({ change }) => change)
}

export function readChange(account: Account, id: string) {
  const entry = feeds(account).known.find(({ change }) => change.id === id)
  if (entry) entry.change.readState = 1
  return Boolean(entry)
}
