import { computed, defineComponent, h, shallowRef } from 'vue'
import { hostProps, type DimensionOperations } from './dimension-list'
import { recordsIn, type Context, type Row, type Section } from './fields'
import { followWith } from './follow'
import RecordSections from './record-sections.vue'

interface RecordCodes {
  title: string
  apiName: string
  extractType: string
}

/** For a dimension with a view of its own: its records, and what a host may call on it. */
export function useDimensionRecords<Record extends Row>({ title, apiName, extractType }: RecordCodes) {
  const records = shallowRef<Record[]>([])
  const countRecords = () => records.value.length

  const take: DimensionOperations['setApiPageData'] = (reply) => {
    const data = (reply?.data as { apiData?: unknown } | undefined)?.apiData
    records.value = recordsIn(data) as Record[]
    return countRecords()
  }

  const operations: DimensionOperations = {
    getTitle: () => title,
    getApiName: () => apiName,
    getExtractType: () => extractType,
    getQueryParams: () => ({ dataType: apiName, extractType }),
    setApiData: take,
    setApiPageData: take,
    getLoadedCount: countRecords,
    getTotalCount: () => countRecords() || undefined,
    clearData: () => (records.value = []),
  }
  return { records, operations }
}

/** The same where there is one record. */
export function useDimensionRecord<Record extends Row>(codes: RecordCodes) {
  const { records, operations } = useDimensionRecords<Record>(codes)
  return { record: computed(() => records.value[0]), operations }
}

/** A dimension that is one record in blocks. */
interface DimensionRecord extends RecordCodes {
  sections: Section[]
  /** An advert may follow the first block. */
  hasAdvert?: boolean
}

/** Makes the component of a dimension that is one record. */
export const defineDimensionRecord = ({ sections, hasAdvert, ...codes }: DimensionRecord) =>
  defineComponent({
    inheritAttrs: false,
    props: hostProps,
    emits: ['createQuery', 'toCaseDetail', 'toDetail'],
    setup(props, { emit, expose }) {
      const { record, operations } = useDimensionRecord(codes)
      expose(operations)

      const context = computed<Context>(() => ({ orderNo: props.orderNo, entName: props.entName }))
      const onLink = followWith(emit)

      return () =>
        record.value &&
        h(RecordSections, { sections, row: record.value, context: context.value, hasAdvert, onLink })
    },
  })
