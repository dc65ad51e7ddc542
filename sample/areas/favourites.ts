import { calls } from '../../src/api'
import type { QueryHistoryRecord, RecentQuery } from '../../src/api/favourites'
import type { Account } from '../accounts'
import { forUsers, handlers, refuse, topLevel } from '../handlers'
import { pageOf } from '../paging'
import { monitorOf } from './monitoring'

const longestGroupName = 16
const recentCount = 20

let lastId = 100
const nextId = () => String(++lastId)

function keep(account: Account, groupId: string, name: string) {
  account.favourites = [
    { id: nextId(), groupId, name },
    ...account.favourites.filter((favourite) => favourite.name !== name),
  ]
}

/** The newest query of each company or person. */
function recentOf(queries: QueryHistoryRecord[], queryType: string): RecentQuery[] {
  const newest = new Map<string, QueryHistoryRecord>()
  for (const query of queries)
    if (query.queryType === queryType && !newest.has(query.name)) newest.set(query.name, query)
  return [...newest.values()].slice(0, recentCount)
}

export const favourites = handlers(calls.favourites, {
  getGroupNames: forUsers((_, { account }) =>
    account.groups.map((group) => ({
      ...group,
      count: account.favourites.filter(({ groupId }) => groupId === group.id).length,
    })),
  ),
  newGroupName: forUsers(({ groupName, name }, { account }) => {
    if (!groupName || groupName.length > longestGroupName) return refuse('请输入合法的分组名称')
    if (account.groups.some((group) => group.groupName === groupName)) return refuse('分组已存在')
    const group = { id: nextId(), groupName }
    account.groups.push(group)
    if (name) keep(account, group.id, name)
    return topLevel({ msg: '新建成功', data: group.id })
  }),
  getCollects: forUsers(({ groupName }, { account }) => {
    const wanted = account.groups.find((group) => group.groupName === groupName)
    return {
      groupNum: account.groups.length,
      collects: account.favourites
        .filter(({ groupId }) => !groupName || groupId === wanted?.id)
        .map((favourite) => {
          const monitor = monitorOf(account, favourite.name)
          return { ...favourite, monitorState: monitor ? 1 : 0, idMonitor: monitor?.id }
        }),
    }
  }),
  addCollect: forUsers(({ groupId, name }, { account }) => {
    if (!account.groups.some(({ id }) => id === groupId)) return refuse('分组不存在')
    keep(account, groupId, name)
    return undefined
  }),
  concern: forUsers(({ name }, { account }) => {
    const favourite = account.favourites.find((one) => one.name === name)
    return favourite && { id: favourite.id, group_id: favourite.groupId }
  }),
  cancelCollect: forUsers(({ id }, { account }) => {
    account.favourites = account.favourites.filter((favourite) => favourite.id !== id)
    return undefined
  }),

  queryHistory: forUsers(({ page, limit, keywords, queryType }, { account }) => {
    const found = account.queries.filter(
      (query) => query.name.includes(keywords ?? '') && (!queryType || query.queryType === queryType),
    )
    return { records: pageOf(found, page, limit), total: found.length }
  }),
  /** The search asks this for guests as well. */
  searchRecentQueryHistory: ({ queryType }, { account }) => recentOf(account?.queries ?? [], queryType),
  deleteRecentQueryHistory: forUsers(({ queryType, type }, { account }) => {
    account.queries = account.queries.filter((query) => query.queryType !== (queryType ?? type))
    return topLevel({ success: true, data: null })
  }),
  deleteQueryHistory: forUsers((_, { account }) => {
    account.queries = []
    return undefined
  }),
})
