import { computed, defineComponent, h, ref, shallowReactive } from 'vue'
import QhListView from '../qh-list-view/qh-list-view.vue'
import type { Card, Context, Row, Target } from './fields'
import { followWith } from './follow'
import RecordPage from './record-page.vue'
import { countOf, rowsOf, type DimensionReply, type RowsAt } from './reply-rows'

/** What the hosts hand to every dimension. */
const hostProps = {
  /** The host's load state: 0 idle, 1 loading, 2 loaded, 3 nothing to show, -1 failed. */
  pageState: { type: Number, default: 0 },
  entName: { type: String, default: '' },
  orderNo: { type: String, default: '' },
  total: { type: Number, default: 0 },
  /** Chooses between the sources of a dimension that has several. */
  dataType: { type: String, default: '' },
  title: { type: String, default: '' },
  /** List and count key, where a host shows one dimension under several. */
  extractTypeList: { type: String, default: '' },
  extractTypeCount: { type: String, default: '' },
  badgeData: { type: Number, default: 0 },
}

export interface HostProps {
  pageState: number
  entName: string
  orderNo: string
  total: number
  dataType: string
  title: string
  extractTypeList: string
  extractTypeCount: string
  badgeData: number
}

type OrFromProps<Value> = Value | ((props: HostProps) => Value)

export interface DetailRequest {
  /** The record, or what leads to it. */
  itemData: unknown
  /** Code of the view that shows it. */
  dataType: string
}

/** One dimension of a company as a list of records: everything that differs from the next one. */
export interface DimensionList {
  title: OrFromProps<string>
  /** Sent as `dataType` with the request. */
  apiName: string
  /** Sent as `extractType`; names the list in the reply. */
  extractType: OrFromProps<string>
  rowsAt: RowsAt
  countKey?: OrFromProps<string>
  /** Adds to a row what its card needs. */
  prepare?: (row: Row, reply: DimensionReply, props: HostProps) => Row
  card: Card
  /** A band of the page above the first card. */
  hasTop?: boolean
  hasAdvert?: boolean
  /** What a tap on a card opens; nothing when it is left out. */
  open?: (
    row: Row,
    context: Context,
  ) => DetailRequest | Target | undefined | Promise<DetailRequest | undefined>
}

/** What a host may call on every dimension, however it loads it. */
export interface DimensionOperations {
  getTitle: () => string
  getApiName: () => string
  getExtractType: () => string
  getQueryParams: () => { dataType: string; extractType: string }
  /** A whole load: replaces the rows and answers the number of records. With a mode it adds a page instead. */
  setApiData: (reply: DimensionReply, mode?: string) => number | undefined
  /** One page: adds its rows and answers how many came. */
  setApiPageData: (reply: DimensionReply) => number
  getLoadedCount: () => number
  clearData: () => void
}

const emits = ['toDetail', 'toCaseDetail', 'createQuery']

/** Makes the component of a dimension. */
export function defineDimensionList(dimension: DimensionList) {
  const { card, open, hasAdvert = false, hasTop = false } = dimension

  return defineComponent({
    props: hostProps,
    emits,
    setup(props, { emit, expose }) {
      /** Rows as they came, page by page: a page that stands is never drawn again. */
      const pages = shallowReactive<Row[][]>([])
      const entTypeId = ref<string | number>()
      const from = <Value>(value: OrFromProps<Value>) =>
        typeof value === 'function' ? (value as (props: HostProps) => Value)(props) : value
      const extractType = () => props.extractTypeList || from(dimension.extractType)

      function add(reply: DimensionReply) {
        const data = reply?.data as { entTypeId?: string | number } | undefined
        entTypeId.value = data?.entTypeId ?? entTypeId.value
        const rows = rowsOf(reply, dimension.rowsAt, extractType())
        if (rows.length) pages.push(rows.map((row) => dimension.prepare?.(row, reply, props) ?? row))
        return rows.length
      }

      expose({
        getTitle: () => props.title || from(dimension.title),
        getApiName: () => dimension.apiName,
        getExtractType: extractType,
        getQueryParams: () => ({ dataType: dimension.apiName, extractType: extractType() }),
        setApiData(reply, mode) {
          if (!mode) pages.length = 0
          const received = add(reply)
          const count = countOf(reply, props.extractTypeCount || from(dimension.countKey ?? ''))
          return count ?? (mode ? undefined : received)
        },
        setApiPageData: add,
        getLoadedCount: () => pages.reduce((count, rows) => count + rows.length, 0),
        clearData: () => (pages.length = 0),
      } satisfies DimensionOperations)

      const context = computed<Context>(() => ({
        entName: props.entName,
        orderNo: props.orderNo,
        entTypeId: entTypeId.value,
      }))

      const follow = followWith(emit)

      async function openRecord(row: Row) {
        const opened = await open?.(row, context.value)
        if (!opened) return
        if ('to' in opened) follow(opened)
        else emit('toDetail', opened)
      }

      return () =>
        h(QhListView, { top: hasTop ? '8px' : undefined }, () =>
          pages.map((rows, index) =>
            h(RecordPage, {
              key: index,
              rows,
              card,
              context: context.value,
              opens: Boolean(open),
              hasAdvert: hasAdvert && index === 0,
              onLink: follow,
              onOpen: openRecord,
            }),
          ),
        )
    },
  })
}
