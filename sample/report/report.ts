/*
 * Lays out a company's report on a Paper and returns what its finish call gives. The cover page is
 * added first but filled last, because its list of contents needs the page on which each chapter
 * began. In between, each chosen module starts a page of its own, and writeSection turns its
 * sections into tables or into the registration's form. The functions that draw chapters share one
 * Paper and pass the position on through paper.y, which moves below what was drawn, so the order
 * of calls is the order on the page.
 */
import { recordsOf } from '../dimensions'
import type { Row } from '../dimensions/record-list'
import { registrationRecord } from '../dimensions/registration'
import type { Company } from '../world/entities'
import { ink, left, Paper, width, type Cell } from './paper'
import { modules, type Column, type Module, type Section } from './sections'

const reportTitle = '企业信息报告-概览版'
/**
 * The cap for a section without a limit of its own. The terms printed on the cover quote the same
 * 100, so the two have to change together.
 */
const mostRows = 100
const padding = 3.5

const terms =
  '报告中各维度的数据量因数据更新原因可能会上下浮动，以实际导出数量为准；本报告不包含澜汐图谱及各数据维度详情页内容；本报告支持每个数据维度最多导出100条数据，其中十大股东、十大流通股东及企业年报等最多导出前10年的数据。'

/**
 * The tallest cell sets the height of the whole row, with padding above and below: cells of 14 and
 * 28 give 28 + 7 = 35. At least one cell is required, since Math.max of nothing is -Infinity and
 * would ruin paper.y for all that follows.
 */
function tableRow(paper: Paper, cells: Cell[]) {
  const height = Math.max(...cells.map(paper.heightOf)) + 2 * padding
  for (const { text, x, ...style } of cells) paper.write(text, x, paper.y + padding, style)
  paper.y += height
  paper.line(paper.y)
}

/** Stays with what follows: a table's head and first rows. */
function heading(paper: Paper, name: string, count?: number, follows = 60) {
  // The heading itself takes 38, 14 above it and 24 for its line. The room is asked for before
  // anything is drawn, so that the name can't be parted from the rows it announces.
  paper.need(38 + follows)
  paper.y += 14
  paper.write(name, left, paper.y, { size: 12, isBold: true, lead: 18 })
  if (count !== undefined)
    paper.write(String(count), left + name.length * 12 + 4, paper.y, {
      size: 10.5,
      color: ink.note,
      lead: 18,
    })
  paper.y += 24
}

const numberWidth = 33

interface Place {
  x: number
  width: number
}

/** Where each column stands between the row's number and the end of its half, or of the page. */
function placesOf(columns: Column[], { x: start, width: whole }: Place) {
  // Shares are relative to their own sum. With shares 7, 2 and 3 and a whole of 513, the number
  // takes 33 and the columns get 280, 80 and 120 of the remaining 480.
  const shares = columns.reduce((sum, [, , share]) => sum + share, 0)
  let x = start + numberWidth
  return columns.map(([, , share, isNumber], index): Place => {
    const full = ((whole - numberWidth) * share) / shares
    const isLast = index === columns.length - 1
    // The gap is taken out of the column's own width, and x still advances by the full share.
    // After a number it is wider, because right-aligned text ends at the very edge of its box.
    const place = { x, width: full - (isLast ? 0 : isNumber ? 15 : 9) }
    x += full
    return place
  })
}

const longest = 180
const shortened = (text: string) => (text.length > longest ? `${text.slice(0, longest)}…` : text)

/** A table that isn't higher stays on one page. */
const undivided = 150

const wholePage: Place[] = [{ x: left, width }]
/**
 * Two halves of seven fifteenths leave one fifteenth free between them.
 */
const halfPages: Place[] = [left, left + (width * 8) / 15].map((x) => ({ x, width: (width * 7) / 15 }))

function table(paper: Paper, { name, columns, isShort }: Section, count: number, rows: Row[]) {
  const parts = (isShort && rows.length > 1 ? halfPages : wholePage).map((part) => ({
    ...part,
    places: placesOf(columns, part),
  }))
  // Rows run down the left half before the right one. Five rows in two halves make three lines: 1
  // and 4, 2 and 5, then 3 alone, where the right half adds no cells.
  const lineCount = Math.ceil(rows.length / parts.length)
  const cellsOf = ({ x, places }: (typeof parts)[number], texts: string[], style: Partial<Cell> = {}) => [
    { text: texts[0]!, x, width: numberWidth, color: ink.note, ...style },
    ...places.map((place, index): Cell => ({
      text: texts[index + 1]!,
      ...place,
      align: columns[index]![3] ? 'right' : 'left',
      ...style,
    })),
  ]
  const head = () => {
    paper.line(paper.y, { weight: 1.5, color: ink.text })
    const texts = ['序号', ...columns.map(([title]) => title)]
    tableRow(
      paper,
      parts.flatMap((part) => cellsOf(part, texts, { isBold: true, color: ink.soft })),
    )
  }
  const lines = Array.from({ length: lineCount }, (_, line) => {
    const cells = parts.flatMap((part, index) => {
      const number = line + index * lineCount
      const row = rows[number]
      if (!row) return []
      const values = columns.map(
        ([, value]) => (typeof value === 'function' ? value(row) : row[value]) || '-',
      )
      return cellsOf(part, [number + 1, ...values].map(String).map(shortened))
    })
    return { cells, height: Math.max(...cells.map(paper.heightOf)) + 2 * padding }
  })
  // Heights are summed before drawing so that the heading can ask for the whole of a low table.
  // Lines adding up to 90 ask for 120, while 400 is capped at 150 + 30 = 180 and may be divided.
  const together = lines.reduce((sum, { height }) => sum + height, 0)
  heading(paper, name, count, Math.min(together, undivided) + 30)
  lines.forEach(({ cells, height }, index) => {
    // The call to need stands first so that it also runs for the first line. Where it returns true
    // the head is drawn again above the row.
    if (paper.need(height) || !index) head()
    tableRow(paper, cells)
  })
}

const labelWidth = 72
const secondLabel = 114

/** The registration: two facts to a line, long ones alone. */
function registration(paper: Paper, company: Company) {
  const record = registrationRecord(company)
  const lines: [string, unknown][][] = [
    [['企业名称', company.name]],
    [
      ['法定代表人', record.frName],
      ['统一社会信用代码', record.uniscid],
    ],
    [
      ['经营状态', record.entStatus],
      ['企业类型', record.entType],
    ],
    [
      ['注册资本', record.regConcat],
      ['实缴资本', record.recConcat],
    ],
    [
      ['成立日期', record.esDate],
      ['核准日期', record.apprdate],
    ],
    [
      ['营业期限', record.opTo],
      ['登记机关', record.regOrg],
    ],
    [
      ['所属行业', record.nicName?.split('-').at(-1)],
      ['曾用名', record.historyName],
    ],
    [['注册地址', record.dom]],
    [['经营范围', record.opScope]],
  ]
  paper.line(paper.y, { weight: 1.5, color: ink.text })
  const half = width / 2
  for (const [index, facts] of lines.entries())
    tableRow(
      paper,
      facts.flatMap(([label, value], column): Cell[] => {
        const x = left + column * half
        // Labels in the right half are wider, so the values of each half line up among themselves.
        // With a width of 520, the left value gets 260 - 72 - 9 = 179 and the right one 260 - 114
        // = 146.
        const labelled = column ? secondLabel : labelWidth
        return [
          { text: label, x, width: labelled, color: ink.note },
          {
            text: String(value || '-'),
            x: x + labelled,
            width: (facts.length > 1 ? half : width) - labelled - (column ? 0 : 9),
            isBold: !index,
          },
        ]
      }),
    )
}

function writeSection(paper: Paper, company: Company, section: Section) {
  if (!section.columns.length) {
    heading(paper, section.name)
    registration(paper, company)
    return
  }
  const records = recordsOf(company, section.code)
  // An empty dimension leaves no trace, not even a heading. Otherwise the heading shows the full
  // count, even when fewer rows are listed: 250 records give the number 250 above 100 rows.
  if (records.count) table(paper, section, records.count, records.page(1, section.most ?? mostRows))
}

interface Chapter extends Module {
  page: number
}

function writeCover(paper: Paper, company: Company, chapters: Chapter[], date: string) {
  paper.toCover()
  paper.sign(left, 40, 21)
  paper.write('澜汐', left + 27, 42, { size: 13.5, isBold: true, lead: 18 })
  paper.write(reportTitle, left, 43, { size: 10.5, color: ink.soft, width, align: 'right' })

  const name: Cell = { text: company.name, x: left, width, size: 27, isBold: true, lead: 37 }
  let y = 151
  paper.write(name.text, left, y, name)
  y += paper.heightOf(name) + 18
  for (const [index, [label, value]] of [
    ['统一社会信用代码', company.creditCode],
    ['报告日期', date],
  ].entries()) {
    paper.write(label!, left + index * 168, y, { size: 9, color: ink.note })
    paper.write(value!, left + index * 168, y + 16, { size: 12, lead: 18 })
  }

  y += 92
  paper.write('报告内容', left, y, { size: 13.5, isBold: true, lead: 20 })
  y += 29
  paper.line(y, { weight: 1.5, color: ink.text })
  const perLine = 4
  const columnWidth = 90
  chapters.forEach(({ groupName, sections, page }, index) => {
    paper.write(String(index + 1), left, y + 10, { size: 12, color: ink.note, lead: 18 })
    paper.write(groupName, left + 21, y + 10, { size: 12, isBold: true, lead: 18 })
    paper.write(String(page), left, y + 10, { size: 12, lead: 18, width, align: 'right' })
    sections.forEach(({ name, code, columns }, place) => {
      const x = left + 102 + (place % perLine) * columnWidth
      // Sections fill a grid of four to a line. The sixth has place 5, so it stands in the second
      // column of the second line, 17 lower than the first.
      const top = y + 11 + Math.floor(place / perLine) * 17
      const count = columns.length ? recordsOf(company, code).count : undefined
      const color = count === 0 ? ink.note : ink.soft
      paper.write(name, x, top, { color })
      if (count !== undefined)
        paper.write(String(count), x + name.length * 9.75 + 3, top, {
          color: count ? ink.text : ink.note,
          isBold: count > 0,
        })
    })
    y += 21 + Math.ceil(sections.length / perLine) * 17
    paper.line(y)
  })
  // The terms have a fixed place, so the list above must end before it. All six modules take 313
  // together, which puts the end of the list at 603 plus the height of the company's name.
  paper.write(terms, left, 742, { size: 9, color: ink.note, width })
}

/** The report of a company with the modules that were chosen. */
export async function reportOf(company: Company, groupIds: string[], date: string) {
  const paper = new Paper(company.name, reportTitle)
  paper.addPage({ isCover: true })
  // Filtering the modules, not the ids, keeps their own order whatever order the caller gives.
  // Unknown ids drop out and repeated ones add nothing. The map draws as it goes, so it must run
  // once and in sequence.
  const chapters = modules
    .filter(({ groupId }) => groupIds.includes(groupId))
    .map((module, index): Chapter => {
      paper.addPage()
      const page = paper.number
      paper.write(`${index + 1}　${module.groupName}`, left, paper.y - 4, {
        size: 18,
        isBold: true,
        lead: 26,
      })
      paper.y += 22
      const start = paper.y
      for (const section of module.sections) writeSection(paper, company, section)
      // An unmoved paper.y means that no section had anything to draw.
      if (paper.y === start) paper.write('没有相关记录', left, paper.y + 14, { color: ink.note })
      return { ...module, page }
    })
  writeCover(paper, company, chapters, date)
  return paper.finish((page) => (page === 1 ? '澜汐' : `报告日期 ${date}`))
}
