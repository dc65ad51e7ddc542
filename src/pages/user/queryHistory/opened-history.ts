import { computed, reactive, ref } from 'vue'
import type { QueryHistoryRecord } from '@/api/favourites'
import { isTooBroad } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import type { ListStatus } from '@/common/load-status'
import { $api } from '@/common/request'
import { ownList } from '@/common/texts'
import { idCardMask } from '@/common/util'
import { openWithOrder } from '@/hooks/entity'
import { showReason, useRowPager } from '@/hooks/pager'
import { navigatePersonMain } from '@/hooks/person'
import { appendQueryStr } from '@/hooks/util'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

const pageSize = 20
const limitCount = 100

/** What the user has opened, newest first. */
export function useHistory() {
  const keywords = ref('')
  const hasBroadWords = ref(false)

  const pager = useRowPager({
    size: pageSize,
    limit: limitCount,
    fetch: (page) => $api.queryHistory({ page, limit: pageSize, keywords: keywords.value }),
    read: ({ data }) => ({ rows: ownList(data?.records, data?.total), total: data?.total }),
    idOf: ({ orderNo, queryTime }) => `${orderNo} ${queryTime}`,
    onFailure(error) {
      hasBroadWords.value = isTooBroad(error)
      if (!hasBroadWords.value) showReason(error)
    },
  })

  const status = computed<ListStatus>(() => {
    if (hasBroadWords.value) return 'invalid'
    const isCut = pager.status.value === 'noMore' && pager.rows.value.length >= limitCount
    return isCut ? 'custom' : pager.status.value
  })

  function restart() {
    hasBroadWords.value = false
    return pager.restart()
  }

  return reactive({ keywords, rows: pager.rows, status, loadNext: pager.loadNext, restart })
}

/** Deletes the whole history. True when it is gone. */
export async function removeHis() {
  try {
    if (!(await underIndicator(() => $api.deleteQueryHistory(), '删除中'))) return false
    promptUi.toast('删除成功')
    return true
  } catch {
    promptUi.toast('删除失败，请重试')
    return false
  }
}

const tell = (title: string) => promptUi.toast({ title, duration: 1000, mask: true })

type Opener = (record: QueryHistoryRecord) => unknown

/** Opens the page of a result with its query. */
const page =
  (path: PageUrl, queryOf: (record: QueryHistoryRecord) => object): Opener =>
  (record) =>
    pageStack.push(appendQueryStr(path, queryOf(record)))

const withOrder = ({ name, orderNo }: QueryHistoryRecord) => ({ name, orderNo })

const graph = page('/pages/query/company/relation/index', ({ name, orderNo, queryType }) => ({
  name,
  relationOrderNo: orderNo,
  relationType: queryType,
}))

/** How a finished query opens again, by its kind. */
const openers: Record<string, Opener> = {
  1: page('/pages/query/company/detail/detail', withOrder),
  2: ({ name, idCard, orderNo }) => navigatePersonMain({ frId: idCard ?? '', frName: name, orderNo }),
  3: page('/pages/query/laolai/detail/detail', ({ keyType, name, idCard, orderNo }) => ({
    keyType,
    name,
    // The browser keeps the addresses of open pages.
    idCard: idCardMask(idCard ?? ''),
    orderNo,
  })),
  // The record is called after the company; the person stands in place of a number.
  4: page('/pages/query/personNam/detail/detail', ({ name, idCard, orderNo }) => ({
    entName: name,
    name: idCard ?? '',
    orderNo,
  })),
  // The documents are searched anew.
  5: ({ name }) =>
    openWithOrder(
      '/pages/query/cpwsSearch/detail/detail',
      { name, queryType: '5' },
      { call: 'searchCompanyCreate' },
    ),
  7: page('/pages/query/deadbeat/detail', ({ orderNo }) => ({ orderNo })),
  8: page('/pages/query/deadbeat/index', ({ name }) => ({ name })),
  11: graph,
  12: graph,
  13: graph,
  14: graph,
  15: graph,
  21: page('/pages/query/fixedAssets/index', withOrder),
  22: page('/pages/query/intangibleAssets/index', withOrder),
  23: page('/pages/query/judicialObligations/index', withOrder),
  24: page('/pages/query/otherAssets/index', withOrder),
  25: page('/pages/query/assets/index', withOrder),
}

/** These graphs wait for their data themselves. */
const openWhileRunning = ['11', '12', '13', '15']

const running = [0, 1]
const finished = [2, 3]
const failed = [4, -1]

/** Opens what a query has found, on the page of its kind. */
export function navigToDetail(record: QueryHistoryRecord) {
  const type = String(record.queryType)
  const state = Number(record.state)
  if (failed.includes(state)) return tell('查询异常，请重新查询')
  if (running.includes(state) && !openWhileRunning.includes(type)) return tell('还在查询中，请等')
  if (!running.includes(state) && !finished.includes(state)) return undefined
  return openers[type] ? openers[type](record) : tell('此查询请在WEB端查看')
}
