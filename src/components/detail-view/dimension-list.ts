import {
  computed,
  defineComponent,
  h,
  ref,
  shallowReactive,
  type Component,
  type ExtractPropTypes,
} from 'vue'
import { nextPaint } from '@/platform/phone'
import { splitPages } from '../long-list/split-pages'
import QhListView from '../qh-list-view/qh-list-view.vue'
import TopTotal from '../top-total/top-total.vue'
import type { Card, Context, Row, Target } from './fields'
import { followWith } from './follow'
import { openFetched } from './open-fetched'
import RecordPage from './record-page.vue'
import { countOf, rowsOf, type DimensionReply } from './reply-rows'

/** What the hosts hand to every dimension. */
export const hostProps = {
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
type HostProps = ExtractPropTypes<typeof hostProps>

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
  apiName: string | null
  /** Sent as `extractType`, and names the list in the reply; the same as `apiName` if left out. */
  extractType?: OrFromProps<string>
  /** Names the list in the reply where `extractType` doesn't. */
  rowsKey?: string
  /** Names the number of records in the reply. */
  countKey?: OrFromProps<string>
  /** Adds to a row what its card needs. */
  prepare?: (row: Row, reply: DimensionReply) => Row
  /** The list says itself how many records there are. */
  hasTotal?: boolean
  card?: Card
  /** Draws a record that is more than fields: takes what `record-card.vue` takes, and tells the same. */
  view?: Component
  /** An advert may follow the first card. */
  hasAdvert?: boolean
  /** Code of the view that shows a tapped record in full, or how to find out where the tap leads. */
  open?: string | ((row: Row, context: Context) => Target | undefined | Promise<Target | undefined>)
  /** Says of each row whether `open` has something to show. */
  canOpen?: (row: Row, context: Context) => boolean
}

/** What a host may call on every dimension, however it loads it. */
export interface DimensionOperations {
  getTitle: () => string
  getApiName: () => string | null
  getExtractType: () => string
  getQueryParams: () => { dataType: string | null; extractType: string }
  /** A whole load, or one that a filter chose, replaces the rows; with another mode it adds a page. Answers the number of records. */
  setApiData: (reply: DimensionReply, mode?: string) => number | undefined
  /** One page: adds its rows and answers how many came. */
  setApiPageData: (reply: DimensionReply) => number
  getLoadedCount: () => number
  /** All records there are, if the last reply says so. */
  getTotalCount: () => number | undefined
  clearData: () => void
}

const emits = ['toDetail', 'toCaseDetail', 'createQuery']

/** Records that fill a phone's screen: they show before those below are drawn. */
const screenful = 5

/** Makes the component of a dimension. */
export function defineDimensionList(dimension: DimensionList) {
  const {
    apiName,
    rowsKey,
    prepare,
    card,
    view,
    open,
    canOpen,
    hasTotal = false,
    hasAdvert = false,
  } = dimension

  return defineComponent({
    // Hosts hand the same to every dimension, whether it needs it or not.
    inheritAttrs: false,
    props: hostProps,
    emits,
    setup(props, { emit, expose }) {
      /** Rows in the order in which they came: a page that stands is never drawn again. */
      const pages = shallowReactive<Row[][]>([])
      const total = ref<number>()
      const isShown = ref(false)
      const entTypeId = ref<string | number>()

      const from = <Value>(value: Value | ((hostProps: HostProps) => Value)) =>
        value instanceof Function ? value(props) : value
      const title = () => props.title || from(dimension.title)
      const extractType = () => props.extractTypeList || (from(dimension.extractType) ?? apiName ?? '')
      const countKey = () => props.extractTypeCount || from(dimension.countKey)
      const held = () => pages.reduce((count, rows) => count + rows.length, 0)

      function add(reply: DimensionReply) {
        const data = reply?.data as { entTypeId?: string | number } | undefined
        entTypeId.value = data?.entTypeId ?? entTypeId.value
        total.value = countOf(reply, countKey())
        const rows = rowsOf(reply, rowsKey ?? extractType())
        const ready = prepare ? rows.map((row) => prepare(row, reply)) : rows
        pages.push(...splitPages(ready, screenful))
        if (!isShown.value) void nextPaint().then(() => (isShown.value = true))
        return rows.length
      }

      expose({
        getTitle: title,
        getApiName: () => apiName,
        getExtractType: extractType,
        getQueryParams: () => ({ dataType: apiName, extractType: extractType() }),
        setApiData(reply, mode) {
          if (!mode || mode === 'filter') pages.length = 0
          const received = add(reply)
          return total.value ?? (mode ? undefined : received)
        },
        setApiPageData: add,
        getLoadedCount: held,
        getTotalCount: () => total.value,
        clearData: () => (pages.length = 0),
      } satisfies DimensionOperations)

      const context = computed<Context>(() => ({
        entName: props.entName,
        orderNo: props.orderNo,
        entTypeId: entTypeId.value,
        dataType: props.dataType,
        listKey: extractType(),
      }))

      const follow = followWith(emit)
      const openRecord = (row: Row) =>
        typeof open === 'string'
          ? follow({ to: 'record', dataType: open, itemData: row })
          : openFetched(async () => open?.(row, context.value), follow)

      return () =>
        h(QhListView, () => [
          hasTotal &&
            pages.length > 0 &&
            h(TopTotal, { text: `共有${Math.max(total.value ?? props.total, held())}条${title()}` }),
          pages.map((rows, index) =>
            h(RecordPage, {
              key: index,
              rows,
              isWaiting: index > 0 && !isShown.value,
              card,
              view,
              context: context.value,
              opens: Boolean(open) && (canOpen ?? true),
              hasAdvert: hasAdvert && index === 0,
              onLink: follow,
              onOpen: openRecord,
            }),
          ),
        ])
    },
  })
}
