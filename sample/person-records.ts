import type { DimensionReply, DimensionRequest } from '../src/api/company'
import type { Account } from './accounts'
import { recordsOf } from './dimensions'
import type { Row } from './dimensions/record-list'
import { registrationRecord } from './dimensions/registration'
import { readinessOf, type Order } from './orders'
import { pageOf } from './paging'
import type { Party } from './world/entities'
import { companyTypes } from './world/kinds'
import { findPerson, linksOf, type Link } from './world/links'
import { partyCode } from './world/makers'
import { regionName, regionPath } from './world/regions'

const ready = 2

/** The numbers on a person's risk page, each with the list that it counts. */
const riskCounts: Record<string, string> = {
  bzxrCount: 'bzxrList',
  sxrsxzCount: 'sxrsxzList',
  sxrlsCount: 'sxrlsList',
  xzgxfxzCount: 'xzgxfxzList',
  xzgxflsCount: 'xzgxflsList',
  cpwsCount: 'judgement',
  swyzwfCount: 'taxBreakLaw',
  qsggCount: 'taxOwn',
  fzchCount: 'taxAbnormal',
  gsxzcfCount: 'gsxzcfList',
  hgcfCount: 'hgcfList',
  hbcfCount: 'hbcfList',
  syjcfCount: 'syjcfList',
  ssxxcfCount: 'ssxxcfList',
  ybjcfCount: 'ybjcfList',
  xyzgcfCount: 'xyzgcfList',
}

/** Somebody who was looked up by name and identity number. */
export function personRisks(order: Order, account?: Account): DimensionReply {
  const readiness = readinessOf(order, account)
  const { subject, idCard } = order
  if (readiness.state !== ready || !subject) return { ...readiness, idCard }
  const counts = Object.entries(riskCounts).map(([key, code]) => [key, recordsOf(subject, code).count])
  return { ...readiness, idCard, apiData: { count: Object.fromEntries(counts) as Row } }
}

const companyRow = ({ company, holding, titles }: Link): Row => ({
  ENTNAME: company.name,
  ENTTYPE: company.type === 'individual' ? '个体' : companyTypes[company.type].name,
  ENTSTATUS: company.status,
  REGCAP: company.capital?.toFixed(6) ?? '',
  REGCAPCUR: company.currency === '人民币' ? '人民币元' : company.currency,
  ESDATE: company.founded,
  CREDITCODE: company.creditCode,
  REGNO: registrationRecord(company).regNo,
  REGORGPROVINCE: regionName(regionPath(company.region)[0]!),
  POSITION: titles.join('、'),
  FUNDEDRATIO: holding ? `${holding.share}%` : '',
  SUBCONAM: holding && company.capital ? String((company.capital * holding.share) / 100) : '',
  CURRENCY: '人民币元',
  CONFORM: '货币',
})

const linkRows = (tie: (link: Link) => unknown) => (person: Party) =>
  linksOf(person).filter(tie).map(companyRow)

/** Records that the person has elsewhere too, under the names that they have here. */
const renamed = (code: string, names: Record<string, string>) => (person: Party) =>
  recordsOf(person, code)
    .page()
    .map((row) => ({
      TYPE: '自然人',
      UNITNAME: person.name,
      CARDNUM: partyCode(person),
      CARDNUMCLEAN: partyCode(person),
      ...Object.fromEntries(Object.entries(names).map(([name, field]) => [name, row[field]])),
    }))

/** What is known of a person by name, with the key of its number. */
const lists: Record<string, [countKey: string, rows: (person: Party) => Row[]]> = {
  RYPOSFR: ['drfrCount', linkRows(({ represents }) => represents)],
  RYPOSPER: ['zwrzCount', linkRows(({ titles }) => titles.length)],
  RYPOSSHA: ['dwtzCount', linkRows(({ holding }) => holding)],
  PUNISHED: [
    'zxxxCount',
    renamed('bzxrList', {
      INAMECLEAN: 'entityName',
      CASECODE: 'caseCode',
      EXECMONEY: 'execMoney',
      COURTNAME: 'courtName',
      REGDATECLEAN: 'regDate',
      CASESTATE: 'caseState',
    }),
  ],
  PUNISHBREAK: [
    'sxxxCount',
    renamed('sxrsxzList', {
      INAMECLEAN: 'entityName',
      CASECODE: 'caseCode',
      COURTNAME: 'courtName',
      REGDATECLEAN: 'regDate',
      PUBLISHDATECLEAN: 'publishDate',
      AREANAMECLEAN: 'areaName',
      GISTID: 'gistId',
      GISTUNIT: 'gistUnit',
      DISRUPTTYPENAME: 'disruptTypeName',
      PERFORMANCE: 'performance',
      PERFORMEDPART: 'performedPart',
      UNPERFORMPART: 'unPerformPart',
      EXITDATE: 'exitDate',
      DUTY: 'duty',
    }),
  ],
  ENTCASEINFO: [
    'xzcfCount',
    renamed('gsxzcfList', {
      PENDECNO: 'penDecNo',
      PENAUTH_CN: 'penAuthCn',
      PENCONTENT: 'penContent',
      ILLEGACTTYPE: 'illegActType',
      PENDECISSDATE: 'penDecissDate',
      PUBLICDATE: 'publicDate',
    }),
  ],
}

/** Somebody of whom a company's page tells only the name: the numbers, or a page of one list. */
export function personWithinCompany(
  order: Order,
  { type, extractType, page = 1, size = 10 }: DimensionRequest,
  account?: Account,
): DimensionReply {
  const person = findPerson(order.idCard)
  const readiness = readinessOf(order, account)
  if (!person) return { ...readiness, state: 3 }
  if (type === 'summary') {
    const counts = Object.values(lists).map(([key, rows]) => [key, rows(person).length])
    return { ...readiness, apiData: { count: Object.fromEntries(counts) as Row } }
  }
  const code = extractType ?? ''
  const rows = pageOf(lists[code]?.[1](person) ?? [], page, size)
  return { ...readiness, apiData: { list: [{ personInfo: { [code]: rows } }] } }
}
