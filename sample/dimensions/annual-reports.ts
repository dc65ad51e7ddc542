import type { Company } from '../world/entities'
import { companyIn } from '../world/history'
import { investmentsOf } from '../world/links'
import { Random } from '../world/random'
import type { Dimensions, Row } from './record-list'
import { postalCodeOf, registrationRecord, reportYears } from './registration'

/** Per cent of the wages that a company pays for each insurance. That for births is part of the medical one. */
const insurances = { 110: 24, 210: 1, 310: 11.5, 410: 0.4, 510: 0 }

/** What one employee is insured for, in 万元 a year. */
const wage = 9.5

const written = (amount: number) => amount.toLocaleString('en-US', { maximumFractionDigits: 1 })

/** A company grows to its last numbers. */
const growth = (company: Company, year: number) =>
  Math.max(0.15, 1 - (reportYears(company)[0]! - year) * 0.09)

/** Many companies keep what they pay to themselves. */
const tellsPayments = ({ name }: Company) => new Random(`${name} payments`).chance(0.7)

function insuranceOf(company: Company, year: number): Row {
  const staff = Math.round(company.insuredStaff * growth(company, year))
  const entries = Object.entries(insurances).flatMap(([code, rate]) => {
    const wages = staff * wage * growth(company, year)
    const tells = staff > 0 && rate > 0 && tellsPayments(company)
    return [
      [`so${code}`, String(staff)],
      [`totalWagesSo${code}`, tells ? `${written(wages)}万元` : ''],
      [`totalPaymentSo${code}`, tells ? `${written((wages * rate) / 100)}万元` : ''],
      [`unPaidSocialInsSo${code}`, tells ? '0万元' : ''],
    ]
  })
  return Object.fromEntries(entries) as Row
}

const investmentsIn = (company: Company, year: number) =>
  investmentsOf(company)
    .filter(({ company: held, holding }) => parseInt(holding!.since ?? held.founded) <= year)
    .map(({ company: held }) => ({
      entName: held.name,
      entId: held.id,
      regNo: registrationRecord(held).regNo,
      creditNo: held.creditCode,
    }))

/** A company vouches for the first one that it holds. */
function guaranteesIn(company: Company, year: number) {
  const [debtor] = investmentsIn(company, year)
  const random = new Random(`${company.name} guarantee ${year}`)
  if (!debtor || !random.chance(0.6)) return []
  return [
    {
      gaType: '连带保证',
      guarapPeriod: '期限',
      more: random.pick(['峤原新能源集团股份有限公司', '杭州汀岚农村商业银行股份有限公司']),
      mortGagor: debtor.entName,
      pefPerForm: `${year}-04-01`,
      pefPerTo: `${year + 2}-03-31`,
      priclasecAm: `${random.int(2, 40) * 50}.00`,
      priclasecKind: '合同',
    },
  ]
}

const sitesOf = ({ website }: Company) =>
  website
    .split(';')
    .filter(Boolean)
    .map((domain) => ({ webSitName: domain.startsWith('mall.') ? '网上商城' : '企业官网', domain }))

function reportOf(company: Company, year: number): Row {
  const { name, address, holdings, capital = 0, founded, paidPart } = companyIn(company, year)
  const sites = sitesOf(company)
  const shared: Row = {
    arCheYear: String(year),
    entName: company.name,
    entname: name,
    regno: registrationRecord(company).regNo,
    uniscId: company.creditCode,
    tel: company.phones[0] ?? '',
    wzxxList: sites,
    shbxxx: insuranceOf(company, year),
  }
  if (company.type === 'individual') {
    const sales = Math.round((20 + company.size * 900) * growth(company, year))
    return {
      ...shared,
      type: '2',
      arCheDate: `${year + 1}-05-18`,
      faren: company.representative?.name,
      regcap: `${written(sales / 5)}万元`,
      empNum: `${company.insuredStaff + 2}人`,
      isHaveWebsite: sites.length ? '是' : '否',
      assetsInfo: {
        assgro: `${written(sales * 0.8)}万元`,
        totequ: `${written(sales * 0.5)}万元`,
        vendinc: `${written(sales)}万元`,
        progro: `${written(sales * 0.1)}万元`,
        netinc: `${written(sales * 0.09)}万元`,
        maibusinc: `${written(sales * 0.95)}万元`,
        ratgro: '企业选择不公示',
        liagro: `${written(sales * 0.3)}万元`,
      },
    }
  }
  return {
    ...shared,
    type: '1',
    busSt: year === reportYears(company)[0] && company.status !== '在营' ? '停业' : '开业',
    postalCode: postalCodeOf(company),
    email: company.emails[0] ?? '',
    noneData: '',
    dom: address,
    capitalList: holdings.map(({ holder, share, since = founded }) => ({
      inv: holder.name,
      acConForm: '货币',
      conForm: '货币',
      lisubconAm: written((capital * share) / 100),
      liacconAm: written(((capital * share) / 100) * paidPart),
      conDate: since,
      realConDate: since,
      rate: String(share),
    })),
    tzxxList: investmentsIn(company, year),
    dbxxList: guaranteesIn(company, year),
  }
}

/** Yearly inspections came before the reports. */
const lastInspection = 2013
const firstInspection = 2008

function inspectionOf(company: Company, year: number): Row {
  const sales = (company.capital ?? 100) * company.size * (1 + (year - firstInspection) * 0.1)
  const amount = (share: number) => String(Math.round(sales * share * 100) / 100)
  return {
    ancheYear: String(year),
    busst: '开业',
    assGro: amount(1.4),
    deficit: year % 3 ? '' : amount(0.04),
    liaGro: amount(0.6),
    lTermInv: amount(0.1),
    lTermLiaam: amount(0.2),
    servInc: amount(0.15),
    vendInc: amount(0.9),
    ratGro: amount(0.05),
    netInc: amount(0.07),
    proGro: amount(0.09),
    currency: '人民币',
  }
}

export const annualReports: Dimensions = {
  companyAr: {
    rows: (company) => reportYears(company).map((year) => ({ arCheYear: String(year) })),
  },
  /** The reports of the years that a request names. */
  companyArList: {
    countRows: (company) => reportYears(company).length,
    rows: (company) => reportYears(company).map((year) => reportOf(company, year)),
  },
  qynjList: {
    place: 'registration',
    rows: (company) => {
      const first = Math.max(firstInspection, Number(company.founded.slice(0, 4)))
      const years = reportYears(company).length ? lastInspection - first + 1 : 0
      return Array.from({ length: Math.max(0, years) }, (_, index) =>
        inspectionOf(company, lastInspection - index),
      )
    },
  },
}
