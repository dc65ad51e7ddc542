import type { CompanyRecord, CompanyTag } from '../../src/api/company'
import { organisationNumber } from '../world/credit-code'
import { countedRisksOf } from '../world/counts'
import { staffOf, type Company } from '../world/entities'
import { companyIn, historyOf } from '../world/history'
import { industryPath, tradeOf } from '../world/industries'
import { companyTypes, isPublic, statusEvaluation } from '../world/kinds'
import { linksOf } from '../world/links'
import { dayAfter, Random } from '../world/random'
import { fullRegionName, regionName, regionPath } from '../world/regions'
import type { Dimensions, Row } from './record-list'

/** The year of the newest annual reports. */
export const lastReport = 2024

export const inWan = (amount: number | undefined, currency = '人民币') =>
  amount === undefined ? '' : `${amount.toLocaleString('en-US', { maximumFractionDigits: 2 })}万${currency}`

/** The years that a company has reported on, newest first. Whoever has closed reports no more. */
export const reportYears = ({ founded, ended, type }: Company) => {
  if (isPublic(type) || type === 'branch') return []
  const first = Number(founded.slice(0, 4))
  const last = ended ? Math.min(lastReport, Number(ended.slice(0, 4)) - 1) : lastReport
  return Array.from({ length: Math.max(0, last - first + 1) }, (_, index) => last - index)
}

const statusNotes: Record<string, string> = {
  吊销: '被吊销营业执照：开业后自行停业连续六个月以上',
  注销: '注销登记：决议解散',
  撤销: '被撤销登记：提交虚假材料取得登记',
  清算: '已成立清算组，正在清理财产',
  非正常户: '连续三个月未申报纳税',
}

/** What a company may do: its trade, and sometimes something beside it. */
export function scopeOf(industry: string, sideline = '') {
  const { scope } = tradeOf(industry)
  const whole = scope.includes(sideline) ? scope : `${scope}；${sideline}`
  return `一般项目：${whole}（除依法须经批准的项目外，凭营业执照依法自主开展经营活动）。`
}

export const postalCodeOf = ({ region }: Company) => `${region.slice(0, 4)}${new Random(region).digits(2)}`
export const stockCodeOf = ({ name }: Company) => `699${new Random(name).digits(3)}`

export function tagsOf(company: Company): CompanyTag[] {
  const stock = { name: 'A股', evaluation: 'vu详情', detail: `股票代码：${stockCodeOf(company)}` }
  return [
    ...(company.type === 'listed' ? [stock] : []),
    ...company.honours.map((name) => ({ name, evaluation: 'vu一般' })),
    ...countedRisksOf(company).map(({ name, count }) => ({ name, count, evaluation: '负面' })),
  ]
}

/** What the registration says of a company, with its tags and how to reach it. */
export function registrationRecord(company: Company): Partial<CompanyRecord> {
  const { representative, region, creditCode, founded, capital, currency, phones, emails, status } = company
  const random = new Random(`${company.name} registration`)
  const type = companyTypes[company.type]
  const [reportYear = ''] = reportYears(company)
  const reported = companyIn(company, reportYear || lastReport + 1)
  const paid = inWan(reported.capital && reported.capital * reported.paidPart, currency)
  const district = regionPath(region).slice(1).map(regionName).join('')
  return {
    entName: company.name,
    entTypeId: type.code,
    ENTTYPE_id: type.code,
    entType: type.name,
    entid: company.id,
    entPic: company.logo,
    entStatus: status,
    historyName: company.formerNames.join(',') || '-',
    entNameEn: company.nameEn,
    frName: representative?.name,
    personName: representative?.name,
    personid: representative?.id,
    personId: representative?.id,
    personType: representative?.isPerson ? '2' : '1',
    personEntCount: representative && linksOf(representative).length,
    regConcat: inWan(capital, currency),
    recConcat: paid,
    reccapOpt: reportYear ? paid : '',
    reccapOptAryear: paid ? String(reportYear) : '',
    esDate: founded,
    opFrom: founded,
    opTo: random.chance(0.6) ? '无固定期限' : dayAfter(founded, 365 * 30),
    apprdate: historyOf(company)[0]?.date ?? founded,
    so110: staffOf(company) || '',
    yrEnpNum: (reportYear && company.insuredStaff) || '',
    yrEnpNumYear: String(reportYear),
    yrAddress: reportYear ? reported.address : '',
    yrAddressYear: String(reportYear),
    nicName: industryPath(company.industry)
      .map(({ name }) => name)
      .join('-'),
    uniscid: creditCode,
    nacaoid: organisationNumber(creditCode),
    regNo: `${region}${random.digits(9)}`,
    taxId: creditCode,
    regOrg: `${district}市场监督管理局`,
    regionName: fullRegionName(region),
    dom: company.address,
    opScope: scopeOf(company.industry),
    tel: phones[0],
    email: emails[0],
    telList: phones,
    emailList: emails,
    website: company.website || undefined,
    companyTag: {
      status,
      statusEvaluation: statusEvaluation(status),
      statusAlt: statusNotes[status],
      entType: type.short,
      tagList: tagsOf(company),
    },
  }
}

export const registration: Dimensions = {
  jbxxInfo: {
    isRecord: true,
    rows: (company) => [registrationRecord(company) as Row],
  },
}
