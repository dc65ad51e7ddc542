import { h, type VNodeChild } from 'vue'
import type { PartyIds } from '@/hooks/entity'
import { hasPage } from '@/hooks/util'
import EntContent from '../ent-content/ent-content.vue'
import QhLinkEnt from '../qh-link-ent/index.vue'
import { recordsIn, saysNothing, type Context, type Row } from './fields'
import MarkupText from './markup-text.vue'

const joint = '，'

const joined = (values: VNodeChild[]) => values.flatMap((value, index) => (index ? [joint, value] : [value]))

/** A name that opens its company or person. */
export const linkedName = (name: unknown, { orderNo }: Context, ids: PartyIds = {}) =>
  h(QhLinkEnt, { name, orderNo, ...ids })

/** The names in a value: a list, or a text that separates them by commas. */
export const formatParties = (value: unknown): unknown[] => {
  if (!value) return ['-']
  return Array.isArray(value) ? value : String(value).split(/[,，、]+/)
}

/** Several parties, of whom the companies can be opened. */
export const partyNames = (value: unknown, context: Context) =>
  joined(formatParties(value).map((name) => linkedName(name, context)))

interface Party {
  name: string
  id: string
  isPerson: boolean
}

/** The backend spells the fields of a party in four ways. */
const spellings = (field: string) => {
  const capital = field[0]!.toUpperCase() + field.slice(1)
  return [`ent_${field}`, `ent${capital}`, `ent${field}`, `entity${capital}`]
}

function readParty(entry: unknown): Party {
  const record = ((typeof entry === 'object' && entry) || {}) as Record<string, unknown>
  const get = (field: string) =>
    String(
      spellings(field)
        .map((key) => record[key])
        .find(Boolean) ?? '',
    )
  return { name: get('name'), id: get('id'), isPerson: get('type') === '1' }
}

/** The parties of an order, in whatever form they came: JSON, a record, a list or a plain name. */
export function readParties(source: unknown): Party[] {
  const plain = (name: string): Party[] => [{ name, id: '', isPerson: false }]
  let value = source
  if (typeof source === 'string' && source) {
    try {
      value = JSON.parse(source)
    } catch {
      return plain(source)
    }
  }
  if (!value || typeof value !== 'object') return plain('-')
  const entries = Array.isArray(value) ? value : [value]
  return entries.length ? entries.map(readParty) : plain('-')
}

/** Parties with ids of their own. */
export const parties = (source: unknown, context: Context) =>
  joined(
    readParties(source).map(({ name, id, isPerson }) =>
      hasPage(id) ? linkedName(name, context, isPerson ? { personid: id } : { entid: id }) : name || '-',
    ),
  )

/** Text in which the names of companies are links. Plain text stays plain. */
export const taggedText =
  (field: string) =>
  (row: Row, { orderNo }: Context) => {
    const value: unknown = row[field]
    const data = recordsIn(value) as { type: string; content: string }[]
    return data.length ? h(EntContent, { data, orderNo }) : typeof value === 'string' ? value : undefined
  }

/** Markup of the backend, of which only harmless tags count. */
export const markup = (field: string) => (row: Row) =>
  saysNothing(row[field]) ? undefined : h(MarkupText, { html: row[field] })
