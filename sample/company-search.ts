import type { CompanySearchRow, SearchCondition } from '../src/api/search'
import { inWan } from './dimensions/registration'
import { companies } from './world'
import { risksOf } from './world/counts'
import type { Company } from './world/entities'
import { industryPath } from './world/industries'
import { companyTypes, statuses } from './world/kinds'
import { regionPath } from './world/regions'
import { trials } from './world/trials'

const halfWidth: Record<string, string> = { '（': '(', '）': ')', '：': ':', '！': '!', '；': ';', '？': '?' }

/** Texts are compared without regard to case and width; every character keeps its place. */
export const comparable = (text: string) =>
  text.toUpperCase().replace(/[（）：！；？]/g, (sign) => halfWidth[sign]!)

/** Words that nearly every company has in its name. */
export const isTooBroad = (text: string) =>
  /^((股份|责任|有限)*公司|有限|股份|企业|集团|中国)$/.test(text.trim())

const escapeMarkup = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

/** A text as markup with the searched words in colour; nothing when none of them occurs. */
export function marked(text: string, words: string[]) {
  const plain = comparable(text)
  const hits = words
    .flatMap((word) =>
      plain.includes(word) ? [[plain.indexOf(word), plain.indexOf(word) + word.length]] : [],
    )
    .sort(([one], [other]) => one! - other!)
  if (!hits.length) return undefined
  let markup = ''
  let end = 0
  for (const [from, to] of hits) {
    if (from! < end) continue
    markup += `${escapeMarkup(text.slice(end, from))}<span style='color:#FB3D30'>${escapeMarkup(text.slice(from, to))}</span>`
    end = to!
  }
  return markup + escapeMarkup(text.slice(end))
}

export const wordsOf = (text: string) => comparable(text).split(/\s+/).filter(Boolean)

export const markedName = (name: string, words: string[]) => marked(name, words) ?? escapeMarkup(name)

/** Digits alone would fit every credit code. */
const shortestCode = 4

interface Hit {
  company: Company
  /** How closely it fits: 0 by its name, then by former names, representative or code. */
  rank: number
}

function fit(company: Company, words: string[]): Hit | undefined {
  const { name, formerNames, representative, creditCode } = company
  const has = (text = '') => words.every((word) => comparable(text).includes(word))
  const isCode = words.length === 1 && words[0]!.length >= shortestCode && creditCode.includes(words[0]!)
  const rank = [has(name), formerNames.some(has), has(representative?.name), isCode].indexOf(true)
  return rank < 0 ? undefined : { company, rank }
}

/** Companies by part of their name, by who represents them or by credit code, the closest first. */
export const findCompanies = (words: string[]) =>
  words.length
    ? companies
        .flatMap((company) => fit(company, words) ?? [])
        .sort((one, other) => one.rank - other.rank)
        .map(({ company }) => company)
    : []

export const statusCode = (status: Company['status']) => String(statuses.indexOf(status) + 1)

const sortValues: Record<string, (company: Company) => number> = {
  esdate: ({ founded }) => Date.parse(founded),
  regcap: ({ capital = 0 }) => capital,
}

/** Applies the filters and the order that the user chose. */
export function narrowed(found: Company[], condition: Partial<SearchCondition>) {
  const region = condition.level3_area_code || condition.level2_area_code || condition.level1_area_code
  const industry =
    condition.level4_industry ||
    condition.level3_industry ||
    condition.level2_industry ||
    condition.level1_industry
  const rows = found.filter(
    (company) =>
      (!region || regionPath(company.region).includes(region)) &&
      (!industry || industryPath(company.industry).some(({ code }) => code === industry)) &&
      (!condition.status || statusCode(company.status) === condition.status),
  )
  const [field = '', direction] = (condition.sort_field ?? '').split(':')
  const value = sortValues[field]
  const sign = direction === 'desc' ? -1 : 1
  return value ? rows.sort((one, other) => sign * (value(one) - value(other))) : rows
}

/** A company as results and lists show it. */
export function searchRow(company: Company, words: string[] = []): CompanySearchRow {
  const { representative, capital, currency } = company
  const formerNames = company.formerNames.flatMap((name) => marked(name, words) ?? [])
  return {
    ENTNAME: company.name,
    ENTNAME_SEARCH: markedName(company.name, words),
    ENTSTATUS: company.status,
    ENTTYPE: companyTypes[company.type].code,
    ESDATE: company.founded,
    REGCAP: capital,
    regConcat: inWan(capital, currency),
    UNISCID_SEARCH: marked(company.creditCode, words),
    faren: representative?.name,
    faren_SEARCH: representative && marked(representative.name, words),
    farenType: representative && (representative.isPerson ? 2 : 1),
    personid: representative?.id,
    entid: company.name === trials.withoutId ? '' : company.id,
    entPic: company.logo,
    tags: [...company.honours, ...company.traits],
    risk_tag_names: risksOf(company),
    highlightExtraKey: formerNames
      .map((name) => `<span style='color:#666666'>曾用名：</span>${name}`)
      .join("<div style='height: 10px'></div>"),
    telCount: company.phones.length,
    emailCount: company.emails.length,
    WEBSITE: company.website,
  }
}
