import { onBeforeUnmount, ref } from 'vue'
import { failureText } from '@/common/failure'
import { hideLoading, showLoading } from '@/common/loading'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { latestOnly, sleepTimer } from '@/common/timing'
import { config } from '@/config'
import { push } from '@/hooks/auth'
import { useLandscape } from '@/hooks/landscape'
import { byApiState, orderData } from '@/hooks/order-data'
import { formatQueryURL } from '@/hooks/util'
import { pageStack, type OpenPage } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

/** Titles of the kinds of graphs. */
const titles: Record<string, string> = {
  '11': '企业族谱',
  '12': '股权穿透图',
  '13': '实际控制人',
  '14': '关联路径',
  '15': '受益所有人',
}
export const relationTitle = (type: string) => titles[type] ?? '关联图谱'

interface RelationQuery {
  relationOrderNo: string
  relationType: string
}

const pollPause = 1000
/** The query shows at least so long, counted from the opening of the page. */
const shortestQuery = 1200
const shortestTurn = 10
const addressDelay = 1000
const settleTime = 500
/** A graph that hasn't said anything for so long did not load. */
const patience = 20_000

const drawn = 2

/** Waits until the data of a relation order is there, turns the screen and hosts the graph's web page. */
export function useRelationGraph(page: OpenPage) {
  const state = ref<'querying' | 'drawing' | 'shown' | 'none' | 'failed'>('querying')
  const webUrl = ref('')
  const { turn } = useLandscape()

  let query: RelationQuery
  let title = ''
  const begin = latestOnly()
  let timer: ReturnType<typeof setTimeout> | undefined

  let isIndicated = false
  function indicate(text?: string) {
    if (isIndicated) hideLoading(0)
    isIndicated = Boolean(text)
    // The way back stays open, however long it takes.
    if (text) showLoading({ title: text, mask: false, autoHideTime: Infinity })
  }

  function end(result: 'none' | 'failed', text: string) {
    clearTimeout(timer)
    indicate()
    webUrl.value = ''
    turn(false)
    state.value = result
    promptUi.toast(text)
  }

  async function load(next: RelationQuery) {
    query = next
    title = relationTitle(next.relationType)
    const isLatest = begin()
    const since = Date.now()
    state.value = 'querying'
    indicate('查询中...')
    if (!next.relationOrderNo) return end('failed', '数据异常')
    try {
      const reply = await orderData(() => $api.relationData({ ...next, asynch: 1 }), {
        readiness: byApiState,
        pause: pollPause,
        isWanted: isLatest,
      })
      if (!reply) return
      if (reply.state === 'loginEnded') {
        await sleepTimer(settleTime)
        if (!isLatest()) return
        end('failed', '未登录')
        push(() => isLatest() && load(next))
      } else if (reply.state === 'noData') end('none', `暂无${title}信息`)
      else if (reply.state === 'failed') end('failed', '数据异常')
      else {
        await sleepTimer(Math.max(shortestTurn, shortestQuery - (Date.now() - since)))
        if (isLatest()) await open(reply.data.relationUserSign ?? '', isLatest)
      }
    } catch (error) {
      if (!isLatest()) return
      logFailure(title, error)
      end('failed', `查询失败：${failureText(error)}`)
    }
  }

  async function open(appSign: string, isLatest: () => boolean) {
    state.value = 'drawing'
    indicate('加载中...')
    turn(true)
    await sleepTimer(addressDelay)
    if (!isLatest()) return
    const { relationOrderNo, relationType } = query
    webUrl.value = formatQueryURL(`${config.urlWeb}relation/relationApp`, {
      relationOrderNo,
      appSign,
      relationType,
    })
    timer = setTimeout(() => end('failed', '数据异常'), patience)
  }

  /** The first message with a code tells whether the graph was drawn. */
  function onMessage({ type, code }: { type?: string; code?: number | string }) {
    if (type === 'save') return promptUi.toast('保存功能开发中...')
    if (state.value !== 'drawing' || !webUrl.value || !Number(code)) return undefined
    clearTimeout(timer)
    state.value = 'shown'
    timer = setTimeout(() => {
      if (Number(code) !== drawn) return end('failed', '数据异常')
      indicate()
      pageStack.setTitle(title, page)
    }, settleTime)
  }

  onBeforeUnmount(() => {
    clearTimeout(timer)
    indicate()
  })

  return { state, webUrl, load, retry: () => load(query), onMessage }
}
