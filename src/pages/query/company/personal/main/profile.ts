import type { PersonBasic, PersonPartnerRow } from '@/api/persons'
import type { TextPart } from '@/common/markup'
import { $api } from '@/common/request'
import { appendQueryStr } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'

type CountKey = Exclude<keyof PersonBasic, 'name' | 'pic'>

interface PersonTabEntry {
  name: string
  /** Asks for the rows, as `dataType`. */
  value: string
  count: number
}

interface PersonTabGroup {
  name: string
  list: PersonTabEntry[]
  /** Of the first list; "999+" from a thousand on. */
  count: number | string
}

export interface PersonProfile extends PersonBasic {
  tabs: PersonTabGroup[]
}

/** The lists of a person's page by tab. A list alone in its tab names it. */
const tabTable: [group: string, lists: [name: string, value: string, countKey: CountKey][]][] = [
  [
    '关联企业',
    [
      ['全部', 'all', 'allCount'],
      ['担任法定代表人等', 'perFddbr', 'perFddbrCount'],
      ['直接投资', 'perzjtz', 'perzjtzCount'],
      ['担任高级职员', 'perDrGjzy', 'perDrGjzyCount'],
    ],
  ],
  ['合作伙伴', [['合作伙伴', 'partner', 'partnerCount']]],
  ['历史对外投资', [['历史对外投资', 'historyInvest', 'historyInvestCount']]],
]

export const personLists = tabTable.flatMap(([, lists]) => lists.map(([, value]) => value))

/** Only so many partners can be listed. */
const partnerLimit = 20

/** A person's profile with the tabs of their page. */
export async function queryCount(orderNo: string): Promise<PersonProfile | undefined> {
  const profile = (await $api.personBasic({ orderNo }))?.data
  const isCounted = tabTable.some(([, lists]) => lists.some(([, , key]) => profile?.[key] != null))
  if (!profile || !isCounted) return undefined
  const countOf = (key: CountKey) => {
    const count = Number(profile[key]) || 0
    return key === 'partnerCount' ? Math.min(count, partnerLimit) : count
  }
  const tabs = tabTable.map(([name, lists]) => {
    const list = lists.map(([name, value, key]) => ({ name, value, count: countOf(key) }))
    const { count } = list[0]!
    return { name, list, count: count > 999 ? '999+' : count }
  })
  return { ...profile, tabs }
}

export const getCurrentCount = (tabs: PersonTabGroup[], value: string) =>
  tabs.flatMap(({ list }) => list).find((entry) => entry.value === value)?.count || 0

/** A partner as a person's page holds it, with the person's own name and picture. */
export interface PartnerParams extends Partial<PersonPartnerRow> {
  orderNo?: string
  basicId?: string
  basicName?: string
  basicPic?: string
}

export function createCoopera(partner: PartnerParams) {
  if (partner.orderNo && partner.partnerid)
    pageStack.push(appendQueryStr('/pages/query/company/personal/main/coopera', { partner }))
}

const plain = (text: string): TextPart => ({ text, isHit: false })
const hit = (text: string): TextPart => ({ text, isHit: true })

/** A person's roles, with their share in them marked. */
export function formatPosition(
  position?: string | null,
  highlight?: string | null,
  endDate?: string | null,
): TextPart[] {
  const text = String(position || '其他')
  const [before, ...after] = highlight ? text.split(highlight) : [text]
  return [
    plain(before!),
    ...(highlight && after.length ? [hit(highlight), plain(after.join(highlight))] : []),
    plain(endDate ? `（截止：${endDate}）` : ''),
  ].filter(({ text }) => text)
}

/** A text in which numbers of two and more digits and percentages stand out. */
export const disassemble = (text?: string | null): TextPart[] =>
  String(text ?? '')
    .split(/([\d.%]{2,})/)
    .map((part, index) => (index % 2 ? hit(part) : plain(part)))
    .filter(({ text }) => text)

/** The date of a date with time. */
export const formatDate = (text?: string | null) => String(text ?? '').slice(0, 10) || '-'

const mostCounted = 100

/** Numbers of shared companies are told up to a hundred. */
export const countedTo100 = (count?: number | string) =>
  Number(count) > mostCounted ? `${mostCounted}+` : (count ?? 0)
