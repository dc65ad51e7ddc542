import { computed, reactive, ref, shallowRef } from 'vue'
import type { ChangeRequest, MonitorDimensionRule, MonitorKind } from '@/api/monitoring'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { ownList } from '@/common/texts'
import { isUnread } from '@/components/lx/lx-monitor-list/mark-read'
import { useRowPager } from '@/hooks/pager'

/** The choices of the filter, by the field of a request that they set. */
export const choices = {
  readState: { title: '阅读状态', options: { 全部: '', 已读: '1', 未读: '0' } },
  level: { title: '风险级别', options: { 全部: '', 风险: '1', 警示: '2', 关注: '3' } },
  timeType: {
    title: '时间选择',
    options: { 全部: '', 今日: 'cd', 本周: 'cw', 上周: 'pw', 本月: 'cm', 上月: 'pm' },
  },
} satisfies Partial<Record<keyof ChangeRequest, { title: string; options: Record<string, string> }>>

type Choice = keyof typeof choices

type ChangeFilter = Record<Choice, string> & {
  /** Keys of the chosen kinds of changes; none stands for all. */
  rules: string[]
}

const noFilter = (): ChangeFilter => ({ readState: '', level: '', timeType: '', rules: [] })

export const ruleKey = ({ dataType, category }: MonitorDimensionRule) => `${dataType}_${category}`

const pageSize = 10

/** The feed of what happened to the companies or executives whom the user monitors. */
export function useChanges(queryType: MonitorKind) {
  const keywords = ref('')
  const filter = ref(noFilter())
  const rules = shallowRef<Record<string, MonitorDimensionRule[]>>({})

  /** What the feed was asked for. Later pages belong to it, whatever the user has chosen since. */
  const search = shallowRef<Omit<ChangeRequest, 'page' | 'limit'>>()
  const isFiltered = computed(() => {
    const fields = [...(Object.keys(choices) as Choice[]), 'selectDimensionRules'] as const
    return fields.some((field) => search.value?.[field])
  })
  /** Of a search that found nothing: whether anybody of that name is monitored at all. */
  const isMonitored = ref<boolean>()

  /** Whoever reads an unread change takes it out of the list, and the next ones move up. */
  function countLeft(): number {
    if (search.value!.readState !== choices.readState.options.未读) return 0
    return pager.rows.value.filter((change) => !isUnread(change)).length
  }
  /** The page that came last, and how many changes had left the list by then. */
  let last = { page: 0, left: 0 }

  const pager = useRowPager({
    size: pageSize,
    async fetch(page) {
      const asked = search.value!
      const left = countLeft()
      const next = page === 1 ? 1 : last.page + 1 - Math.ceil((left - last.left) / pageSize)
      const reply = await $api.changeList({ ...asked, page: next, limit: pageSize })
      const rows = reply ? ownList(reply.data?.records) : []
      if (reply && page === 1 && !rows.length && asked.keywords) {
        const count = await $api.monitorCount({ keywords: asked.keywords, queryType })
        if (!count) return undefined
        if (asked === search.value) isMonitored.value = Number(count.data) > 0
      }
      return reply && { rows, page: next, left }
    },
    read: (reply) => (last = reply),
    idOf: ({ id }) => id,
    canChange: true,
  })

  function begin() {
    const { rules: chosen, ...filters } = filter.value
    search.value = {
      ...filters,
      keywords: keywords.value,
      queryType,
      selectDimensionRules: chosen.join(','),
    }
    isMonitored.value = undefined
    return pager.restart()
  }

  async function loadRules() {
    try {
      rules.value = (await $api.dimensionRule({ queryType }))?.data ?? {}
    } catch (error) {
      // The feed can be read without them, and the drawer asks again.
      logFailure('监控维度没有加载', error)
    }
  }

  return reactive({
    keywords,
    filter,
    rules,
    isFiltered,
    isMonitored,
    status: pager.status,
    pages: pager.pages,
    loadNext: () => void (search.value && pager.loadNext()),
    begin,
    resetFilter: () => void (filter.value = noFilter()),
    /** The first look at the feed loads it. */
    show: () => void (search.value || begin()),
    openFilter: () => void (Object.keys(rules.value).length || loadRules()),
    /** Forgets everything, also what the user typed and chose. */
    reset(text = '') {
      keywords.value = text
      filter.value = noFilter()
      search.value = undefined
      pager.reset()
    },
  })
}

export type Changes = ReturnType<typeof useChanges>
