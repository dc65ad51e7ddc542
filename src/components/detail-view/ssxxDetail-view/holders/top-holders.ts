import { computed, defineComponent, h, ref } from 'vue'
import QhListView from '../../../qh-list-view/qh-list-view.vue'
import QhScrollView from '../../../qh-scroll-view/index.vue'
import { hostProps, type DimensionOperations } from '../../dimension-list'
import { useDimensionRecords } from '../../dimension-record'
import { recordsIn, type Card } from '../../fields'
import { followWith } from '../../follow'
import { partyHead } from '../../party-heads'
import PeriodMenu from '../../period-menu.vue'
import RecordPage from '../../record-page.vue'

interface Period {
  publishDate?: string
  holderList?: unknown
}

const holder: Card = {
  layout: 'cells',
  head: partyHead('stockHolder', ({ invtype }) => invtype === '1'),
  lines: [
    [
      { label: '持股数量', value: 'holdStocks', suffix: '万股' },
      { label: '持股比例', value: 'holdStockPer', suffix: '%' },
    ],
    { label: '股份类型', value: 'natureOfShares' },
  ],
}

/** Makes the component of a listed company's largest holders, one reporting period at a time. */
export const defineTopHolders = (title: string, extractType: string) =>
  defineComponent({
    inheritAttrs: false,
    props: hostProps,
    emits: ['createQuery', 'toCaseDetail', 'toDetail'],
    setup(props, { emit, expose }) {
      const { records: periods, operations } = useDimensionRecords<Period>({
        title,
        apiName: 'detail',
        extractType,
      })
      const chosen = ref(0)
      const take: DimensionOperations['setApiPageData'] = (reply) => {
        chosen.value = 0
        return operations.setApiPageData(reply)
      }
      expose({ ...operations, setApiData: take, setApiPageData: take })

      const names = computed(() => periods.value.map(({ publishDate }) => publishDate || '-'))
      // Two periods may bear the same date: the place tells them apart.
      const holders = computed(() => recordsIn(periods.value[chosen.value]?.holderList))
      const onLink = followWith(emit)

      return () =>
        periods.value.length > 0 &&
        h(
          QhScrollView,
          { loadingStatus: holders.value.length ? 'onlyScroll' : 'empty', listKey: chosen.value },
          {
            header: () =>
              h(PeriodMenu, {
                names: names.value,
                modelValue: chosen.value,
                'onUpdate:modelValue': (index: number) => (chosen.value = index),
              }),
            default: () =>
              h(QhListView, { safeArea: true }, () =>
                h(RecordPage, {
                  key: chosen.value,
                  rows: holders.value,
                  card: holder,
                  context: { orderNo: props.orderNo, entName: props.entName },
                  hasAdvert: true,
                  onLink,
                }),
              ),
          },
        )
    },
  })
