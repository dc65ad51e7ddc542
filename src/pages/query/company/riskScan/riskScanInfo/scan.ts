import { computed, reactive, ref, shallowRef } from 'vue'
import { $api, cacheWhenReady } from '@/common/request'
import { givenList, listOf } from '@/common/texts'
import { riskListParams } from '@/components/risk-warning/risk-kinds'
import { openCompany } from '@/hooks/entity'
import { orderData, readableReply } from '@/hooks/order-data'
import { useRowPager } from '@/hooks/pager'
import { findCurrent } from '@/hooks/risk'
import { appendQueryStr, hasPage } from '@/hooks/util'
import { PageQuery } from '@/platform/page-address'
import { onPageLoad } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { hasNumbers, readPageCounts } from '../page-counts'
import { readGivenNumbers, scanCounts, type RelatedCompanyEntry, type ScanNumbers } from '../stored-counts'
import { hints, ownRisks, pastRisks, type ScanModule, type ScanRow } from './rows'

type Row = Record<string, unknown>

/** The dimensions that name related companies, with the fields that say who and how much. */
const relations = [
  { type: 1, code: 'shareHolder', id: 'shaId', name: 'shaName', share: 'fundedRatio' },
  { type: 2, code: 'companyInvest', id: 'entid', name: 'entName', share: 'funderRatio' },
  { type: 3, code: 'companyBranch', id: 'entid', name: 'brName', share: '' },
]

function describe({ type, proportion }: RelatedCompanyEntry) {
  if (Number(type) === 1) return `（股东，出资比例：${proportion || '-'}）`
  if (Number(type) === 2) return `（投资的企业，投资比例：${proportion || '-'}）`
  return Number(type) === 3 ? '（分支机构）' : ''
}

const pages = {
  sfDetail: '/pages/query/company/sfDetail/sfDetail',
  jyfxDetail: '/pages/query/company/jyfxDetail/jyfxDetail',
  xzcfDetail: '/pages/query/company/xzcfDetail/xzcfDetail',
  gsDetail: '/pages/query/company/gsDetail/gsDetail',
  jyxxDetail: '/pages/query/company/jyxxDetail/jyxxDetail',
} as const

const person = '1'
const allYears = '1'
const companiesPerPage = 5

const sum = (counts: Record<string, number>, modules: ScanModule[]) =>
  modules.flatMap(([, rows]) => rows).reduce((total, [, key]) => total + (counts[key] ?? 0), 0)

export function useRiskScan() {
  const params = reactive({ name: '', orderNo: '', regCapCurStr: '' })
  const state = ref<'loading' | 'ready' | 'failed'>('loading')
  const numbers = shallowRef<ScanNumbers>({ counts: {}, related: [], relatedCount: 0 })
  const counts = computed(() => numbers.value.counts)
  const current = ref(0)
  /** Starts with the first tab, even if that is empty. */
  let isReturn = false

  const tabs = computed(() => [
    { name: '自身风险', count: sum(counts.value, ownRisks) },
    { name: '关联风险', count: numbers.value.relatedCount },
    { name: '历史风险', count: sum(counts.value, pastRisks) },
    { name: '提示信息', count: sum(counts.value, hints) },
  ])

  async function loadCounts() {
    const order = await orderData(() =>
      $api.searchCompanyBasicInfoV2({ orderNo: params.orderNo, type: 'jbxxInfo' }, cacheWhenReady),
    )
    const data = order?.data?.apiData?.data
    if (!hasNumbers(data)) throw new Error('The numbers of records are missing')
    return data
  }

  /** Judgements and announcements are counted by what they say of the company. */
  async function loadStatistics() {
    const reply = await $api.riskWarnStatSearch({ entName: params.name, type: allYears })
    if (!reply) throw new Error('The statistics are missing')
    return Object.fromEntries(
      givenList(reply.data?.dataList).map(({ detailType, count }) => [detailType, Number(count) || 0]),
    )
  }

  async function loadRelated() {
    const lists = await Promise.all(
      relations.map(async ({ type, code, id, name, share }) => {
        const asked = { orderNo: params.orderNo, dataType: code, extractType: code }
        const reply = readableReply(await $api.searchCompany(asked))
        if (!reply) throw new Error('The related companies are missing')
        return listOf(reply.data?.apiData as Row[])
          .filter((row) => row.shaType !== person && hasPage(row[id]))
          .map((row) => ({
            type,
            entIdentityId: String(row[id]),
            name: String(row[name]),
            proportion: String(row[share] ?? ''),
          }))
      }),
    )
    const all = lists.flat()
    const isFirst = ({ entIdentityId }: RelatedCompanyEntry, index: number) =>
      all.findIndex((company) => company.entIdentityId === entIdentityId) === index
    return all.filter(isFirst)
  }

  /** The company's page has left its numbers, or whoever opened the scan by its address. */
  async function loadNumbers(): Promise<ScanNumbers> {
    const own = readPageCounts(params.orderNo)
    const given = own ? undefined : readGivenNumbers()
    if (given) return given
    const [counts, statistics, related] = await Promise.all([
      own ?? loadCounts(),
      loadStatistics(),
      loadRelated(),
    ])
    return { counts: { ...statistics, ...scanCounts(counts) }, related, relatedCount: related.length }
  }

  async function load() {
    state.value = 'loading'
    try {
      numbers.value = await loadNumbers()
      state.value = 'ready'
      if (!isReturn) current.value = findCurrent(tabs.value, 0)
      void pager.loadNext()
    } catch {
      state.value = 'failed'
    }
  }

  const pager = useRowPager({
    async fetch(page) {
      const { related } = numbers.value
      const companies = related.slice((page - 1) * companiesPerPage, page * companiesPerPage)
      if (!companies.length) return { companies, counts: {} }
      const idListString = companies.map(({ entIdentityId }) => entIdentityId).join(',')
      const reply = await $api.getRelationRiskEachCount({ idListString })
      return reply && { companies, counts: reply.data ?? {} }
    },
    read: ({ companies, counts }) => ({
      rows: companies.map((company) => ({
        id: String(company.entIdentityId),
        name: company.name,
        description: describe(company),
        counts: counts[company.entIdentityId] ?? {},
      })),
      total: numbers.value.related.length,
    }),
  })

  onPageLoad((query) => {
    Object.assign(params, {
      name: query.text('name'),
      orderNo: query.text('orderNo'),
      regCapCurStr: query.text('regCapCurStr'),
    })
    isReturn = query.text('isReturn') === 'true'
    void load()
  })

  /** The company's page lies below, unless the scan was opened by its address. */
  function openCompanyPage() {
    const below = pageStack.pages().at(-2)
    const address = below && (new PageQuery(below.options).text('url') || below.route)
    if (address?.includes('query/company/detail/detail')) pageStack.back()
    else void openCompany({ name: params.name })
  }

  /** Lists the records behind a number, of the scanned company or of a related one. */
  function openRow(
    [, key, , place, code]: ScanRow,
    { name, counts }: { name: string; counts: Record<string, number> },
  ) {
    const totalCount = counts[key] ?? 0
    if (place === 'scan') {
      const own = name === params.name && { orderNo: params.orderNo, entName: name }
      const kind = { detailType: code, count: totalCount, name }
      const detail = { ...riskListParams(kind, name, allYears), ...own }
      pageStack.push(
        appendQueryStr('/pages/query/company/riskScan/riskScanDetail/riskScanDetail', { params: detail }),
      )
      return
    }
    const { orderNo, regCapCurStr } = params
    const codes = place === 'sfDetail' ? { modelType: code, queryParams: { orderNo } } : { dataType: code }
    const detail = { ...codes, orderNo, entName: name, totalCount, badge: totalCount, regCapCurStr }
    pageStack.push(appendQueryStr(pages[place], { params: detail }))
  }

  return { params, state, load, counts, tabs, current, pager, openRow, openCompanyPage }
}
