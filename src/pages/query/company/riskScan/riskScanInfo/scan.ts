import { computed, reactive, ref, shallowRef } from 'vue'
import { $api, cacheWhenReady } from '@/common/request'
import { givenList, listOf } from '@/common/texts'
import { riskListParams } from '@/components/risk-warning/risk-kinds'
import { orderData } from '@/hooks/order-data'
import { usePager } from '@/hooks/pager'
import { readableReply } from '@/hooks/readable-reply'
import { appendQueryStr, hasPage } from '@/hooks/util'
import { onPageLoad } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { hasNumbers, readScanCounts, storeScanCounts } from '../stored-counts'
import { hints, ownRisks, pastRisks, type ScanModule, type ScanRow } from './rows'

/** A company that the scanned one belongs to, or that belongs to it. */
interface RelatedCompany {
  id: string
  name: string
  /** Such as "（股东，出资比例：18%）". */
  description: string
  counts: Record<string, number>
}

type Row = Record<string, unknown>

/** The dimensions that name related companies, and how each is described. */
const relations: { code: string; id: string; name: string; describe: (row: Row) => string }[] = [
  {
    code: 'shareHolder',
    id: 'shaId',
    name: 'shaName',
    describe: ({ fundedRatio }) => `（股东，出资比例：${fundedRatio || '-'}）`,
  },
  {
    code: 'companyInvest',
    id: 'entid',
    name: 'entName',
    describe: ({ funderRatio }) => `（投资的企业，投资比例：${funderRatio || '-'}）`,
  },
  { code: 'companyBranch', id: 'entid', name: 'brName', describe: () => '（分支机构）' },
]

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
  const counts = shallowRef<Record<string, number>>({})
  const related = shallowRef<RelatedCompany[]>([])
  const blocks = ref<RelatedCompany[]>([])
  const current = ref(0)
  /** Starts with the first tab, even if that is empty. */
  let isReturn = false

  const tabs = computed(() => [
    { name: '自身风险', count: sum(counts.value, ownRisks) },
    { name: '关联风险', count: related.value.length },
    { name: '历史风险', count: sum(counts.value, pastRisks) },
    { name: '提示信息', count: sum(counts.value, hints) },
  ])

  /** The company's page has left its numbers, unless the user came by another way. */
  async function loadCounts() {
    const stored = readScanCounts(params.orderNo)
    if (stored) return stored
    const order = await orderData(() =>
      $api.searchCompanyBasicInfoV2({ orderNo: params.orderNo, type: 'jbxxInfo' }, cacheWhenReady),
    )
    const data = order?.data?.apiData?.data
    if (!hasNumbers(data)) throw new Error('The numbers of records are missing')
    storeScanCounts(params.orderNo, data)
    return readScanCounts(params.orderNo)!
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
      relations.map(async ({ code, id, name, describe }) => {
        const asked = { orderNo: params.orderNo, dataType: code, extractType: code }
        const reply = readableReply(await $api.searchCompany(asked))
        if (!reply) throw new Error('The related companies are missing')
        return listOf(reply.data?.apiData as Row[])
          .filter((row) => row.shaType !== person && hasPage(row[id]))
          .map((row) => ({
            id: String(row[id]),
            name: String(row[name]),
            description: describe(row),
            counts: {},
          }))
      }),
    )
    const all = lists.flat()
    return all.filter((company, index) => all.findIndex(({ id }) => id === company.id) === index)
  }

  async function load() {
    state.value = 'loading'
    try {
      const [own, statistics, companies] = await Promise.all([loadCounts(), loadStatistics(), loadRelated()])
      counts.value = { ...statistics, ...own }
      related.value = companies
      state.value = 'ready'
      if (!isReturn)
        current.value = Math.max(
          0,
          tabs.value.findIndex(({ count }) => count),
        )
      void pager.loadNext()
    } catch {
      state.value = 'failed'
    }
  }

  const pager = usePager({
    async fetch(page) {
      const companies = related.value.slice((page - 1) * companiesPerPage, page * companiesPerPage)
      if (!companies.length) return { companies, counts: {} }
      const reply = await $api.getRelationRiskEachCount({
        idListString: companies.map(({ id }) => id).join(','),
      })
      return reply && { companies, counts: reply.data ?? {} }
    },
    take({ companies, counts }) {
      blocks.value.push(...companies.map((company) => ({ ...company, counts: counts[company.id] ?? {} })))
      return { received: companies.length, hasMore: blocks.value.length < related.value.length }
    },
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

  /** Lists the records behind a number, of the scanned company or of a related one. */
  function openRow(
    [title, key, , place, code]: ScanRow,
    { name, counts }: Pick<RelatedCompany, 'name' | 'counts'>,
  ) {
    const totalCount = counts[key] ?? 0
    if (place === 'scan') {
      const own = name === params.name && { orderNo: params.orderNo, entName: name }
      const kind = { detailType: code, count: totalCount, name: title }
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

  return { params, state, load, counts, tabs, current, blocks, pager, openRow }
}
