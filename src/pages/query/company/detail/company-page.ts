import { computed, ref, shallowRef } from 'vue'
import type { CompanyBasicReply, CompanyTagSet, DimensionCountMap } from '@/api/company'
import { logFailure } from '@/common/log'
import { isLogin, loginMark } from '@/common/login'
import { $api, cacheWhenReady } from '@/common/request'
import { corePageStatEvent, plusStatistic } from '@/common/statistics'
import { listOf, withTexts } from '@/common/texts'
import { formatLabel, showQueryFailure } from '@/hooks/entity'
import { orderData } from '@/hooks/order-data'
import { backOrHome } from '@/hooks/util'
import { localStore } from '@/platform/local-store'
import { onBackPress, onPageLoad, onPageScroll, onPageShow, onPageUnload } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { nextPaint } from '@/platform/phone'
import { promptUi } from '@/platform/prompt-ui'
import { screenControl } from '@/platform/screen-control'
import { hasNumbers, storeScanCounts } from '../riskScan/stored-counts'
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
  const orderNo = ref('')
  const phase = ref<'loading' | 'ready' | 'empty' | 'failed'>('loading')
  const resData = shallowRef(companyDetail({}))
  const companyTag = shallowRef<CompanyTagSet>({})
  const counts = shallowRef<DimensionCountMap>({})
  const sections = shallowRef<GridSection[]>([])
  const people = shallowRef<Record<string, Strip>>({})
  const isShowBarsTitle = ref(false)

  /** Only the latest asking may change the page. */
  let latest = 0
  let askedFor = ''

  async function searchBasicInfo() {
    const asking = ++latest
    const isWanted = () => asking === latest
    askedFor = loginMark()
    if (phase.value !== 'ready') phase.value = 'loading'
    const fail = () => phase.value !== 'ready' && (phase.value = 'failed')
    try {
      const order = await orderData(
        () => $api.searchCompanyBasicInfoV2({ orderNo: orderNo.value, type: 'jbxxInfo' }, cacheWhenReady),
        { isWanted },
      )
      if (!order) return
      const apiData = order.data?.apiData
      if (order.state === 'loginEnded') fail()
      else if (order.state === 'noData') phase.value = 'empty'
      else if (order.state === 'ready' && apiData && hasNumbers(apiData.data)) show(apiData)
      else {
        promptUi.toast('查询失败')
        fail()
      }
    } catch (error) {
      if (!isWanted()) return
      showQueryFailure(error)
      fail()
    }
  }

  function show({ list, data }: NonNullable<CompanyBasicReply['apiData']>) {
    const record = list?.jbxxInfo ?? {}
    resData.value = companyDetail(record, resData.value.entName)
    companyTag.value = withTexts(record.companyTag ?? {})
    counts.value = data
    storeScanCounts(orderNo.value, data)
    sections.value = countedSections(data, resData.value.ENTTYPE_id, sections.value)
    phase.value = 'ready'
    void nextPaint().then(queryPeople)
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

  onPageLoad((query) => {
    localStore.set('set_app_sign', 0)
    orderNo.value = query.text('orderNo')
    resData.value = companyDetail({}, query.text('name'))
    if (orderNo.value) void searchBasicInfo()
    else pageStack.switchTab('/pages/index/index')
  })

  onPageShow(() => {
    screenControl.lockOrientation('portrait-primary')
    corePageStatEvent('企业主页')
    const company = { name: resData.value.entName, orderNo: orderNo.value, type: 'ent' }
    localStore.set('currentCompanyDetail', JSON.stringify(company))
    if (isLogin() && loginMark() !== askedFor) void searchBasicInfo()
  })

  onPageScroll((top) => (isShowBarsTitle.value = top > namedFrom))
  onPageUnload(() => latest++)

  let isLeaving = false
  onBackPress(() => {
    if (!isLeaving) backOrHome()
    isLeaving = true
    return true
  })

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
