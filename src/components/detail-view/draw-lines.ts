import { h, type Component, type FunctionalComponent, type Slots, type VNode, type VNodeChild } from 'vue'
import { isBlank } from '@/common/util'
import { formatAmount } from '@/hooks/util'
import { labelsOf, longestLabel } from '../qh-list-view/cell'
import {
  read,
  saysNothing,
  type Card,
  type Context,
  type Field,
  type Line,
  type Row,
  type Target,
} from './fields'

interface Kit {
  /** Draws one field. */
  cell: Component
  /** Goes with every line. */
  lineProps?: { showAll?: boolean; skew?: boolean; bottom?: boolean }
}

function drawn({ draw, defaultText = '-' }: Field, row: Row, context: Context) {
  const value = draw!(row, context)
  return saysNothing(value) ? defaultText : value
}

/** An amount in 万元, or in a unit that only the value names, keeps its 元 and 分. */
const decimalsIn = (unit: string) => (/(^|[^万])元/.test(unit) ? 2 : 6)

/** Every amount of money has its digits grouped: those in a field with a unit and those that a table marks. */
function formatted(content: unknown, { isAmount, suffix }: Field, label: string) {
  const unit = suffix ?? label
  const isMoney = /元[)）]?$/.test(unit) && !isBlank(content)
  return (isAmount ?? isMoney) ? formatAmount(content, decimalsIn(unit)) : content
}

/** Some values come with a unit of their own, such as 860万元 where 元 is due. */
const unitOf = (content: unknown, { suffix }: Field) =>
  suffix && String(content).includes(suffix.at(-1)!) ? undefined : suffix

/** A cell that is a function alone needs no component around it, which counts in a long list. */
function drawCell(cell: Component, props: object, content?: () => VNodeChild) {
  const slots: Slots = content ? { default: () => [content()].flat() as VNode[] } : {}
  if (typeof cell !== 'function') return h(cell, props, slots)
  return (cell as FunctionalComponent<object>)(props, { slots, attrs: {}, emit: () => {} }) as VNode
}

/** The lines of a record, drawn with the cells of the kit. */
export function drawLines(
  lines: Line[],
  row: Row,
  context: Context,
  { cell, lineProps }: Kit,
  open: (target: Target) => void,
): VNode[] {
  const drawField = (field: Field, props?: Kit['lineProps'] & { col?: true }) => {
    const content = field.draw ? undefined : read(row, field.value ?? '', context)
    const target = field.link?.(row, context)
    const label = typeof field.label === 'function' ? field.label(row, context) : field.label
    return drawCell(
      cell,
      {
        ...props,
        label,
        content: formatted(content, field, label),
        suffix: unitOf(content, field),
        defaultText: field.defaultText,
        color: field.color?.(row, context),
        tipText: field.tip,
        showAll: field.showAll ?? props?.showAll,
        link: Boolean(target),
        // A value may name several companies, each a link of its own.
        onLinktap: (_: Event, name: string) =>
          open(target!.to === 'company' && !target!.id ? { ...target!, name } : target!),
      },
      field.draw && (() => drawn(field, row, context)),
    )
  }
  const isShown = (field: Field) => !field.when || Boolean(field.when(row, context))

  return lines.flatMap((line) => {
    const fields = [line].flat().filter(isShown)
    if (fields.length < 2) return fields.map((field) => drawField(field, lineProps))
    return drawCell(cell, { ...lineProps, row: true }, () =>
      fields.map((field) => drawField(field, { col: true })),
    )
  })
}

const usualLabel = 4

/** The column of labels is as wide as the longest of them. One that wraps doesn't count. */
export function labelStyle({ layout, lines }: Card) {
  if (layout === 'cells') return undefined
  const lengths = lines.flat().map(({ label }) => (typeof label === 'string' ? label.length : 0))
  const longest = Math.max(...lengths.filter((length) => length <= longestLabel))
  return longest > usualLabel ? labelsOf(longest) : undefined
}
