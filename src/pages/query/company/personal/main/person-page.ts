import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { logFailure } from '@/common/log'
import { isLogin } from '@/common/login'
import { $api } from '@/common/request'
import { plusStatistic } from '@/common/statistics'
import { sleepTimer } from '@/common/timing'
import { push, toLogin } from '@/hooks/auth'
import { showQueryFailure } from '@/hooks/entity'
import { useRowPager } from '@/hooks/pager'
import { createOrderNo, type PersonParams } from '@/hooks/person'
import { getCurrentPage } from '@/hooks/util'
import { onPageLoad, usePage } from '@/platform/page-lifecycle'
import { getCurrentCount, personLists, queryCount, type PersonProfile } from './profile'

const loginDelay = 500
const pageSize = 10

export function usePersonPage() {
  const page = usePage()
  const phase = ref<'loading' | 'ready' | 'failed'>('loading')
  const basicInfo = shallowRef<PersonProfile>()
  /** Index of the chosen tab, and the list that is shown. */
  const current = ref(0)
  const currentTag = ref('all')
  let order: PersonParams = {}
  const orderNo = ref('')

  const countOf = (list: string) => getCurrentCount(basicInfo.value?.tabs ?? [], list)

  /** Each list goes on where it was left. */
  const pagers = Object.fromEntries(
    personLists.map((dataType) => [
      dataType,
      useRowPager({
        size: pageSize,
        fetch: async (pageNo) =>
          countOf(dataType)
            ? $api.personEachData({ orderNo: orderNo.value, dataType, pageNo, range: pageSize })
            : { data: { list: [] } },
        read: ({ data }) => ({ rows: data?.list ?? [], total: countOf(dataType) }),
      }),
    ]),
  )
  const pager = computed(() => pagers[currentTag.value]!)

  function chooseTag(list: string) {
    currentTag.value = list
    void pager.value.loadNext()
  }

  function chooseGroup(index: number) {
    current.value = index
    chooseTag(basicInfo.value!.tabs[index]!.list[0]!.value)
  }

  let isGone = false
  onScopeDispose(() => (isGone = true))

  async function load() {
    if (isGone || phase.value === 'ready') return
    phase.value = 'loading'
    try {
      orderNo.value ||= await createOrderNo(order)
      basicInfo.value = orderNo.value ? await queryCount(orderNo.value) : undefined
    } catch (error) {
      logFailure('人员主页', error)
      showQueryFailure(error)
    }
    phase.value = basicInfo.value ? 'ready' : 'failed'
    if (basicInfo.value)
      chooseGroup(
        Math.max(
          0,
          basicInfo.value.tabs.findIndex(({ count }) => count),
        ),
      )
    else if (!isLogin()) push(load)
  }

  async function askForLogin() {
    await sleepTimer(loginDelay)
    if (getCurrentPage() === page && !isLogin()) toLogin()
  }

  onPageLoad((query) => {
    const given = (key: string) => query.text(key) || undefined
    order = {
      businessId: given('frId'),
      name: given('frName'),
      uuid: given('uuid'),
      fuzzyId: query.text('fuzzyId'),
      position: query.text('type'),
      orderNo: given('orderNo'),
    }
    if (!isLogin()) void askForLogin()
    plusStatistic('corepage', { page_name: '人员主页' })
    void load()
  })

  return {
    phase,
    load,
    basicInfo,
    current,
    currentTag,
    chooseGroup,
    chooseTag,
    pages: computed(() => pager.value.pages),
    status: computed(() => pager.value.status.value),
    loadNext: () => pager.value.loadNext(),
    /** What the rows tell of the person when they open something. */
    person: computed(() => ({
      orderNo: orderNo.value,
      basicId: order.businessId,
      basicName: basicInfo.value?.name,
      basicPic: basicInfo.value?.pic,
    })),
  }
}
