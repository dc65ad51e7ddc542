import { taggedText } from '../../drawn-values'
import type { Field, Section } from '../../fields'

/** When a court hears a case, and between whom. */
export const hearingSections = (number: Field): Section[] => [
  {
    lines: [
      number,
      { label: '开庭时间', value: 'openTime' },
      { label: '当事人', draw: taggedText('litigantList') },
      { label: '案由', value: 'caseCause' },
      { label: '审理法院', value: 'court' },
      { label: '地区名称', value: 'areaName' },
      { label: '公告内容', draw: taggedText('contentList') },
    ],
  },
]
