import { statEvent } from '@/common/statistics'
import { gridSections } from './grid-items'

/** The name of a dimension in the statistics: its group and itself. */
export const plusStatDict: Record<string, string> = Object.fromEntries(
  gridSections.flatMap(({ title, list }) =>
    list.map(({ code, text }) => [code, `${title}-${text.replace('\n', '')}`]),
  ),
)

/** Records whose opening is counted: the event and where the user may come from. */
const entries: Record<string, { page: string; event: string; sources: string[] }> = {
  sfajDetail: { page: '司法案件详情', event: 'judicial_case', sources: ['列表详情', '案号跳转'] },
}

export function sourceStatEvent(page: string, source = 0) {
  const entry = entries[page]
  if (!entry) return
  const sourcepage = entry.sources[source]
  statEvent({ corepage: { page_name: entry.page }, ...(sourcepage && { [entry.event]: { sourcepage } }) })
}
