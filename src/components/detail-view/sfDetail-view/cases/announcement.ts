import { taggedText } from '../../drawn-values'
import type { Section } from '../../fields'

/** The text of what a court announced. */
export const announcement: Section[] = [{ lines: [{ label: '公告详情', draw: taggedText('contentList') }] }]
