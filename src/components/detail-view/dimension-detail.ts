import { computed, defineComponent, h, ref, shallowRef } from 'vue'
import { logFailure } from '@/common/log'
import { latestOnly } from '@/common/timing'
import { push } from '@/hooks/auth'
import { showReason } from '@/hooks/pager'
import LoadFailure from '../load-failure/load-failure.vue'
import LoadingFtp from '../loading-ftp/loading-ftp.vue'
import type { Context, Row, Section } from './fields'
import { followWith } from './follow'
import RecordSections from './record-sections.vue'

/** One record of a dimension in full. */
interface DimensionDetail {
  title: string | ((row: Row) => string)
  /** Asks for what the host didn't bring. It is laid over the record; nothing means that the login has ended. */
  load?: (row: Row, context: Context) => Promise<Row | undefined>
  /** Adds to the record what its fields need. */
  prepare?: (row: Row) => Row
  sections: Section[]
}

/** What a host calls on the component of a record. */
export interface DetailOperations {
  getTitle: () => string
  setApiData: (record: unknown) => number | undefined
}

/** The record of a view that may have to ask for the rest of it. */
export function useDetailRecord(
  load?: (row: Row) => Promise<Row | undefined>,
  prepare: (row: Row) => Row = (row) => row,
) {
  const record = shallowRef<Row>({})
  const state = ref<'loading' | 'loaded' | 'failed'>('loaded')
  let brought: Row = {}
  const begin = latestOnly()

  async function fetchRest() {
    const isWanted = begin()
    state.value = 'loading'
    try {
      const more = await load!(brought)
      if (!isWanted()) return
      // The record comes by itself after the next login.
      if (!more) push(() => isWanted() && fetchRest())
      state.value = more ? 'loaded' : 'failed'
      record.value = prepare({ ...brought, ...more })
    } catch (error) {
      if (!isWanted()) return
      logFailure('记录没有加载', error)
      showReason(error)
      state.value = 'failed'
    }
  }

  function take(row: unknown) {
    brought = (row ?? {}) as Row
    record.value = prepare(brought)
    if (load) void fetchRest()
    return 1
  }

  return { record, state, take, retry: fetchRest }
}

/** Makes the component that shows one record. */
export const defineDimensionDetail = ({ title, load, prepare, sections }: DimensionDetail) =>
  defineComponent({
    props: {
      orderNo: { type: String, default: '' },
      entName: { type: String, default: '' },
      /** Stands for the record's own title. */
      title: { type: String, default: '' },
    },
    emits: ['createQuery', 'toCaseDetail', 'toDetail'],
    setup(props, { emit, expose }) {
      const context = computed<Context>(() => ({ orderNo: props.orderNo, entName: props.entName }))
      const { record, state, take, retry } = useDetailRecord(
        load && ((row) => load(row, context.value)),
        prepare,
      )

      expose({
        getTitle: () => props.title || (typeof title === 'function' ? title(record.value) : title),
        setApiData: take,
      } satisfies DetailOperations)

      const onLink = followWith(emit)

      return () => {
        if (state.value === 'loading') return h(LoadingFtp)
        if (state.value === 'failed') return h(LoadFailure, { onRetry: retry })
        return h(RecordSections, { sections, row: record.value, context: context.value, onLink })
      }
    },
  })
