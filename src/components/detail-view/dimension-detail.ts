import { computed, defineComponent, h, shallowRef } from 'vue'
import type { Context, Row, Section } from './fields'
import { followWith } from './follow'
import RecordSections from './record-sections.vue'

/** One record of a dimension in full. */
export interface DimensionDetail {
  title: string
  /** Adds to the record what its fields need. */
  prepare?: (row: Row) => Row
  sections: Section[]
}

/** What a host calls on the component of a record. */
export interface DetailOperations {
  getTitle: () => string
  setApiData: (record: unknown) => number | undefined
}

/** Makes the component that shows one record. */
export const defineDimensionDetail = ({ title, prepare, sections }: DimensionDetail) =>
  defineComponent({
    props: { orderNo: { type: String, default: '' }, entName: { type: String, default: '' } },
    emits: ['createQuery', 'toCaseDetail', 'toDetail'],
    setup(props, { emit, expose }) {
      const record = shallowRef<Row>({})

      expose({
        getTitle: () => title,
        setApiData(row) {
          record.value = prepare?.(row as Row) ?? (row as Row)
          return 1
        },
      } satisfies DetailOperations)

      const context = computed<Context>(() => ({ orderNo: props.orderNo, entName: props.entName }))

      const follow = followWith(emit)

      return () => h(RecordSections, { sections, row: record.value, context: context.value, onLink: follow })
    },
  })
