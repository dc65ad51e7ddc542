import type { DimensionRequest } from '../src/api/company'
import { findAssets } from './asset-search'
import { dimensions, recordsOf } from './dimensions'
import type { Row } from './dimensions/record-list'
import type { Company } from './world/entities'
import { Random } from './world/random'

/** The codes of property that can be searched by worth. */
const tangible = ['tddyList', 'tdzrList', 'tdcrcjgsList', 'tdcrjggsList', 'dcdyList', 'xjpgList']

interface Right {
  code: string
  /** The fields of a record that name it, its kind and its day. */
  name: string
  kind: (row: Row) => unknown
  date: string
}

const rights: Record<string, Right> = {
  patentList: { code: 'propertyPatent', name: 'patname', kind: ({ ptype }) => ptype, date: 'gkggr' },
  trademarksList: { code: 'propertyTm', name: 'tname', kind: () => '商标', date: 'applicationDate' },
  softCopyRightsList: {
    code: 'propertyCopyrightSoftware',
    name: 'sname',
    kind: () => '软件著作权',
    date: 'rdate',
  },
  productionCopyRightsList: {
    code: 'propertyCopyright',
    name: 'wname',
    kind: ({ wtype }) => wtype,
    date: 'rdate',
  },
}

const yuanInWan = 10_000

const countOf = (company: Company, code: string) => recordsOf(company, code).count

/** One record of a kind, how many there are, and what all of them are worth in 万元. */
function tangibleKind(company: Company, code: string) {
  const { rows, count, amount } = findAssets(recordsOf(company, code).page(), dimensions[code]!.filter!)
  return { record: rows[0], count, amount }
}

function rightsKind(company: Company, { code, name, kind, date }: Right) {
  const records = recordsOf(company, code)
  const worth = Array.from(
    { length: records.count },
    (_, index) => new Random(`${company.name} ${code} worth ${index}`).int(4, 60) * yuanInWan,
  )
  const [row] = records.page(1, 1)
  return {
    record: row && {
      propertyRight: row[name],
      propertyType: kind(row),
      publishDate: row[date],
      result: String(worth[0]),
    },
    count: records.count,
    amount: worth.reduce((sum, price) => sum + price, 0) / yuanInWan,
  }
}

function everything(company: Company) {
  const kinds = [
    ...tangible.map((code) => [code, tangibleKind(company, code)] as const),
    ...Object.entries(rights).map(([key, right]) => [key, rightsKind(company, right)] as const),
  ]
  const sum = (field: 'count' | 'amount') => kinds.reduce((total, [, kind]) => total + kind[field], 0)
  return {
    count: sum('count'),
    amount: Math.round(sum('amount') * 100) / 100,
    listData: Object.fromEntries(
      kinds.map(([key, { record, count }]) => [key, record ? { ...record, count } : null]),
    ),
  }
}

/** The numbers of each search for a part of the property, and the codes that they count. */
const counted: Record<string, Record<string, string>> = {
  fixedAssets_search: {
    tddyCount: 'tddyList',
    tdzrCount: 'tdzrList',
    tdcrcjgsCount: 'tdcrcjgsList',
    tdcrjggsCount: 'tdcrjggsList',
    dcdyCount: 'dcdyList',
  },
  intangibleAssets_search: {
    patentCount: 'propertyPatent',
    trademarksCount: 'propertyTm',
    softCopyRightsCount: 'propertyCopyrightSoftware',
    productionCopyRightsCount: 'propertyCopyright',
  },
  otherAssets_search: { companyLicenceCount: 'companyLicenceList' },
  judicialObligations_search: {
    cpwsCount: 'judgement',
    ktggCount: 'courtNotice',
    xjpgCount: 'inquiryEvaluation',
  },
}

/** Sums up what a search for property asks for; nothing for any other request. */
export function propertySummary({ dataType, extractType, type }: DimensionRequest) {
  if (dataType === 'assets_search' && extractType === 'index') return everything
  const codes = type === 'summary' && counted[dataType ?? '']
  if (!codes) return undefined
  return (company: Company) => {
    const worth = Object.values(codes)
      .filter((code) => tangible.includes(code))
      .reduce((sum, code) => sum + tangibleKind(company, code).amount, 0)
    return {
      count: Object.fromEntries(Object.entries(codes).map(([key, code]) => [key, countOf(company, code)])),
      extraInfo: { sumAmt: Math.round(worth * 100) / 100 },
    }
  }
}
