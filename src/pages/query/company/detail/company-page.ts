import { computed, ref, shallowRef } from 'vue'
import type { CompanyBasicReply, CompanyTagSet, DimensionCountMap } from '@/api/company'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { corePageStatEvent, plusStatistic } from '@/common/statistics'
import { listOf, withTexts } from '@/common/texts'
import { formatLabel } from '@/hooks/entity'
import { localStore } from '@/platform/local-store'
import { onPageLoad, onPageScroll, onPageShow } from '@/platform/page-lifecycle'
import { nextPaint } from '@/platform/phone'
import { screenControl } from '@/platform/screen-control'
import { useOrderPage } from '../../order-page'
import { hasNumbers, storePageCounts } from '../riskScan/page-counts'
import { companyDetail } from './company-detail'
import { countedSections, type GridSection } from './grid-counts'
import type { ExecutiveRow, ShareHolderRow } from './people'

/** The dimensions of which the page shows the first rows, and their names in the statistics. */
const stripTable = [
  { code: 'shareHolder', name: '股东', service: '股东' },
  { code: 'companyExecutive', name: '人员', service: '高管' },
]
const stripSize = 10

interface Strip {
  list: (ShareHolderRow & ExecutiveRow)[]
  total: number
}

/** Past this distance the company's name stands in the bar, because its header has left the screen. */
const namedFrom = 50

export function useCompany() {
  const resData = shallowRef(companyDetail({}))
  const companyTag = shallowRef<CompanyTagSet>({})
  const counts = shallowRef<DimensionCountMap>({})
  /** None as long as the counts are missing: invented zeros would read as "no risks". */
  const sections = shallowRef<GridSection[]>([])
  const people = shallowRef<Record<string, Strip>>({})
  const isShowBarsTitle = ref(false)

  onPageLoad((query) => {
    localStore.set('set_app_sign', 0)
    resData.value = companyDetail({}, query.text('name'))
  })

  const {
    phase,
    orderNo,
    load: searchBasicInfo,
  } = useOrderPage<CompanyBasicReply>({
    ask: (order, cache) => $api.searchCompanyBasicInfoV2({ orderNo: order, type: 'jbxxInfo' }, cache),
    take({ apiData }, state) {
      if (state === 'noData') return state
      const record = apiData?.list?.jbxxInfo ?? {}
      const numbers = apiData?.data
      const isCounted = hasNumbers(numbers)
      if (!isCounted && !Object.keys(record).length) return 'failed'
      resData.value = companyDetail(record, resData.value.entName)
      companyTag.value = withTexts(record.companyTag ?? {})
      if (isCounted) showCounts(numbers)
      void nextPaint().then(queryPeople)
      return 'ready'
    },
  })

  function showCounts(numbers: DimensionCountMap) {
    counts.value = numbers
    storePageCounts(orderNo.value, numbers)
    sections.value = countedSections(numbers, resData.value.ENTTYPE_id, sections.value)
  }

  async function queryPeople() {
    try {
      const strips = stripTable.map(async ({ code }): Promise<[string, Strip]> => {
        const reply = await $api.searchCompany({
          orderNo: orderNo.value,
          extractType: code,
          pageSize: stripSize,
        })
        return [
          code,
          { list: listOf(reply?.data?.apiData as Strip['list']), total: reply?.data?.totalCount ?? 0 },
        ]
      })
      people.value = Object.fromEntries(await Promise.all(strips))
    } catch (error) {
      logFailure('股东和人员', error)
      const none = { list: [], total: 0 }
      people.value = { shareHolder: none, companyExecutive: none, ...people.value }
    }
  }

  /** Until the rows are there their number keeps the place for them. */
  const strips = computed(() =>
    stripTable
      .map(({ code, name, service }) => ({
        code,
        service,
        title: formatLabel(name, resData.value.ENTTYPE_id),
        list: people.value[code]?.list,
        total: people.value[code]?.total ?? (Number(counts.value[`${code}Count`]) || 0),
      }))
      .filter(({ list, total }) => list ?? total),
  )

  const scrolled = new Set<string>()
  function countScroll(service: string) {
    if (scrolled.has(service)) return
    scrolled.add(service)
    plusStatistic('companyhome_content', { service_name: service })
  }

  onPageShow(() => {
    screenControl.lockOrientation('portrait-primary')
    corePageStatEvent('企业主页')
    const company = { name: resData.value.entName, orderNo: orderNo.value, type: 'ent' }
    localStore.set('currentCompanyDetail', JSON.stringify(company))
  })

  onPageScroll((top) => (isShowBarsTitle.value = top > namedFrom))

  return {
    orderNo,
    phase,
    resData,
    companyTag,
    counts,
    sections,
    strips,
    isShowBarsTitle,
    searchBasicInfo,
    countScroll,
  }
}

export type CompanyPage = ReturnType<typeof useCompany>
