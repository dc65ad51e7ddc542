import { get, postForm } from './call'

export interface FavouriteGroup {
  id: string
  groupName: string
  /** Favourites in the group. */
  count: number
}

/** A company that the user keeps in a group. */
export interface Favourite {
  id: string
  groupId: string
  name: string
  /** 1 monitored, 0 not. */
  monitorState?: number
  idMonitor?: string
}

export interface RecentQuery {
  name: string
  pic: string
  queryTime: string
  businessId: string
  orderNo: string
  keyType: string
}

export interface QueryHistoryRecord extends RecentQuery {
  queryType: string
  /** Of a person: the id; of a person within a company: the name. */
  idCard: string
  /** State of the query order: 2 and 3 are finished. */
  state: number
  createTime: string
}

export const favourites = {
  getGroupNames: get<void, FavouriteGroup[]>('userCollect/getGroupNames'),
  /** With the name of a company, the company is put into the new group. */
  newGroupName: postForm<{ groupName: string; name?: string }>('userCollect/newGroupName'),
  /** Without a group: the favourites of all groups. */
  getCollects: get<{ groupName?: string | null }, { collects: Favourite[]; groupNum: number }>(
    'userCollect/getCollects',
  ),
  addCollect: postForm<{ groupId: string; groupName: string; name: string }>('userCollect/addCollect'),
  concern: get<{ name: string }, { id: string; group_id: string } | undefined>('userCollect/concern'),
  cancelCollect: postForm<{ id: string; groupId: string; name: string }>('userCollect/cancelCollect'),
  queryHistory: get<
    { page: number; limit: number; keywords: string; queryType?: string },
    { records: QueryHistoryRecord[]; total: number }
  >('user/queryHistory'),
  searchRecentQueryHistory: get<
    { queryType: string | number; keywords?: string; page?: number; limit?: number },
    RecentQuery[]
  >('user/searchRecentQueryHistory'),
  deleteRecentQueryHistory: postForm<{ queryType?: string | number; type?: string | number }>(
    'user/deleteRecentQueryHistory',
  ),
  deleteQueryHistory: postForm('user/deleteQueryHistory'),
}
