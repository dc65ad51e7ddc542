import { defineDimensionDetail } from '../../dimension-detail'
import { markup } from '../../drawn-values'
import type { Field, Line } from '../../fields'

/** What the source's own marks become, one after the other. */
const marks: [mark: RegExp, text: string][] = [
  [/":"/, ''],
  [/\\[nr]/gi, ''],
  [/&gt;/gi, ''],
  [/\{_\}/g, ''],
  [/\{\^\^\^\}/g, ''],
  [/ {2}/g, ''],
  [/tbl_start_tag/gi, ''],
  [/tbl_end_tag/gi, ''],
  [/<br\/><br\/>/gi, '<br/>'],
  [/\\t/gi, ''],
  [/(.*)"\}/, '$1 '],
]

const shortest = 10
const loginNotice = '请登录后查看公告详情'

/** The text of an announcement without the marks of its source. Some hold no more than a call to log in there. */
export function cleanContent(content: unknown) {
  if (typeof content !== 'string' || content.length <= shortest || content.includes(loginNotice)) return ''
  return marks.reduce((text, [mark, replacement]) => text.replace(mark, replacement), content)
}

/** Fields that both kinds of announcements have. */
export const announcement = {
  buyer: { label: '招标方', value: 'tenderee' },
  agency: { label: '代理方', value: 'agency' },
  total: { label: '总金额', value: 'totalamountName', suffix: '元' },
  date: { label: '公告日期', value: 'gdate' },
} satisfies Record<string, Field>

export const defineAnnouncement = (title: string, lines: Line[]) =>
  defineDimensionDetail({
    title,
    prepare: (row) => ({ ...row, content: cleanContent(row.content) }),
    sections: [
      {
        lines: [
          { label: '标题', value: 'title' },
          ...lines,
          { label: '地区', value: 'provinceCn' },
          { label: '公告正文', draw: markup('content') },
        ],
      },
    ],
  })
