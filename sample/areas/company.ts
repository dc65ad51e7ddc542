import { calls } from '../../src/api'
import type { DimensionReply, DimensionRequest } from '../../src/api/company'
import { findAssets } from '../asset-search'
import { searchDebts } from '../debts'
import { countsOf, dimensions, recordsOf } from '../dimensions'
import type { Dimension, Row } from '../dimensions/record-list'
import { registrationRecord } from '../dimensions/registration'
import { trademarkRecord } from '../dimensions/trademarks'
import { handlers, refuse } from '../handlers'
import { findOrder, forCompanies, readinessOf, unknownOrder } from '../orders'
import { personRisks, personWithinCompany } from '../person-records'
import { propertySummary } from '../property-summary'
import { recordCodes } from '../world/counts'
import { isCompany, type Company, type Party } from '../world/entities'
import { companyTypes } from '../world/kinds'
import { findCompany, findPerson } from '../world/links'
import { Random } from '../world/random'
import { trials } from '../world/trials'

const ready = { state: 2, apiState: 2 }

/** A company may have no records of a kind that has no sample rows yet; anything else would be a false "none". */
const lacksSample = (subject: Party, code: string) =>
  !dimensions[code] && (!recordCodes.includes(code) || recordsOf(subject, code).count > 0)

const noSample = (code: string) => refuse(`样例数据里还没有这类记录（${code}）`)

const formOf = (code: string, dataType?: string | null): Dimension => ({
  ...dimensions[code],
  ...dimensions[code]?.forms?.[dataType ?? ''],
})

/** Puts rows where the dimension's replies have them. */
function placed(dimension: Dimension, code: string, rows: Row[], count: number, subject: Party) {
  const { place = 'flat', isRecord, counts, rowsKey = code } = dimension
  const content = isRecord ? rows[0] : rows
  if (place === 'flat') return content
  const group = { [rowsKey]: content }
  return {
    count: counts?.(count, subject) ?? { [`${rowsKey.replace(/List$/, '')}Count`]: count },
    list: [
      place === 'registration' ? { gsxxInfo: group } : place === 'person' ? { personInfo: group } : group,
    ],
  }
}

function dimensionPage(
  subject: Party,
  request: DimensionRequest,
): DimensionReply | ReturnType<typeof refuse> {
  const code = request.extractType || request.dataType || ''
  if (lacksSample(subject, code)) return noSample(code)
  const records = recordsOf(subject, code)
  const { page, size, pageSize, arCheYear, extractTypeParams } = request
  const form = formOf(code, request.dataType)
  if (form.place === 'filter' && form.filter) {
    const { rows, ...found } = findAssets(records.page(), form.filter, extractTypeParams)
    return { ...ready, apiData: { ...found, listData: { [code]: rows } }, totalCount: found.count }
  }
  const years = arCheYear?.split(',')
  const rows = records
    .page(page, size ?? pageSize)
    .filter((row) => !years || years.includes(String(row.arCheYear)))
  return {
    ...ready,
    apiData: placed(form, code, rows, records.count, subject),
    totalCount: records.count,
    entTypeId: isCompany(subject) ? companyTypes[subject.type].code : undefined,
  }
}

/** The company as its own page shows it. */
function basicInfo(company: Company) {
  const record = registrationRecord(company)
  const counts = countsOf(company)
  if (company.name === trials.withoutId) delete record.entid
  return { list: { jbxxInfo: record }, data: counts, count: counts }
}

function findRecord({ orderNo = '', extractType = '', id = '' }) {
  const subject = findOrder(orderNo)?.subject
  return (subject && recordsOf(subject, extractType).record(id)) ?? refuse('没有找到这条记录')
}

const partyOf = (id: string) => findCompany(id) ?? findPerson(id)

const banks = ['杭州澄川银行余杭支行', '江南汀岸银行营业部', '长汐农村商业银行开发区支行']

export const company = handlers(calls.company, {
  searchCompanyBasicInfoV2({ orderNo }, { account }) {
    const order = findOrder(orderNo)
    if (!order) return unknownOrder()
    const { name, subject } = order
    const readiness = readinessOf(order, account)
    const isReady = readiness.state === ready.state && isCompany(subject)
    return { ...readiness, name, apiData: isReady ? basicInfo(subject) : undefined }
  },
  searchCompanyDetail: forCompanies((company, _, order) => ({
    ...ready,
    name: order.name,
    apiData: { count: countsOf(company) },
  })),
  searchCompanyTags: forCompanies((company) => ({
    result: 'done',
    ...registrationRecord(company).companyTag,
  })),

  searchCompany(request, { account }) {
    const order = findOrder(request.orderNo)
    if (!order) return unknownOrder()
    if (request.dataType === 'personInfo') return personWithinCompany(order, request, account)
    if (request.extractType === 'summary') return personRisks(order, account)
    const { subject } = order
    if (request.dataType === 'laolai') {
      const readiness = readinessOf(order, account)
      const isReady = readiness.state === ready.state && subject
      return { ...readiness, apiData: isReady ? searchDebts(subject, request.page, request.size) : undefined }
    }
    const summarise = propertySummary(request)
    if (summarise) {
      const readiness = readinessOf(order, account)
      const isReady = readiness.state === ready.state && isCompany(subject)
      return { ...readiness, apiData: isReady ? summarise(subject) : undefined }
    }
    return subject ? dimensionPage(subject, request) : unknownOrder()
  },

  queryRiskCountV2({ id, extractType }) {
    const subject = partyOf(id)
    return Object.fromEntries(
      extractType.split(',').map((code) => [code, subject ? recordsOf(subject, code).count : 0]),
    )
  },
  queryRiskListV2({ id, extractType, pageNo, pageSize }) {
    const subject = partyOf(id)
    if (!subject) return { apiData: [], total: 0 }
    if (lacksSample(subject, extractType)) return noSample(extractType)
    const records = recordsOf(subject, extractType)
    return { apiData: records.page(pageNo, pageSize), total: records.count }
  },
  queryRiskDetailV2: findRecord,
  searchExtractDetail: findRecord,
  queryTrademarksDetail({ orderNo = '', id = '' }) {
    const subject = findOrder(orderNo)?.subject
    return (subject && trademarkRecord(subject, id)) ?? refuse('没有找到这个商标')
  },

  getInvoiceTitle({ entId }) {
    const company = findCompany(entId)
    if (!company) return undefined
    const random = new Random(`${company.name} invoice`)
    const hasBank = random.chance(0.7)
    return {
      entname: company.name,
      uniscid: company.creditCode,
      address: company.address,
      tel: company.phones[0] ?? '',
      bank: hasBank ? random.pick(banks) : '',
      bankaccount: hasBank ? random.digits(19) : '',
    }
  },
})
