import type { CompanySearchRow } from '@/api/search'
import { countOnLines } from '@/common/fold'
import { listOf } from '@/common/texts'

/** The colour of a registration status; grey for every other word. */
const statusColours: Record<string, string> = {
  正常: 'green',
  在营: 'green',
  临时: 'green',
  待迁入: 'orange',
  迁出: 'orange',
  经营期限届满: 'orange',
  注销: 'orange',
  吊销: 'red',
  撤销: 'red',
  停业: 'red',
  拟注销: 'red',
  正在注销: 'red',
  清算: 'red',
  非正常户: 'red',
}

export const entStatusTag = (status: string) => statusColours[status] ?? 'gray'

export interface CompanyTag {
  text: string
  isRisk: boolean
}

export const tagsOf = ({ tags, risk_tag_names }: CompanySearchRow): CompanyTag[] => [
  ...listOf(tags).map((text) => ({ text, isRisk: false })),
  ...listOf(risk_tag_names).map((text) => ({ text, isRisk: true })),
]

const characterWidth = 11
const gap = 6
const widthOf = (text?: string) => characterWidth * String(text ?? '').length + 8

/** Margins of the line beside the logo, in px. */
const margins = 28 + 8 + 16
const arrowWidth = 18

/** How many tags the first line shows; all of them where they fit. */
export function countOfFirstLine(
  tags: CompanyTag[],
  status: string | undefined,
  screenWidth: number,
  logoRoom: number,
) {
  const room = screenWidth - margins - logoRoom - widthOf(status)
  const widths = tags.map(({ text }) => widthOf(text) + gap)
  const fitting = countOnLines(widths, room, 1)
  return fitting < tags.length ? countOnLines(widths, room, 1, gap + arrowWidth) : fitting
}
