import { companyTypes } from '../world/kinds'
import { noCompanyId, noEntityId, type Company, type Party } from '../world/entities'
import { companyIn, historyOf } from '../world/history'
import { industryPath } from '../world/industries'
import { hasPage, linksOf } from '../world/links'
import type { RecordSource } from '../world/makers'
import { dayAfter, Random } from '../world/random'
import { fullRegionName } from '../world/regions'
import type { Dimension, Dimensions, Row } from './record-list'
import { postalCodeOf, stockCodeOf } from './registration'

/** Nobody is listed in his first three years. */
const listingDateOf = ({ name, founded }: Company) =>
  dayAfter(founded, new Random(`${name} listing`).int(1100, 2500))

const shortName = ({ name }: Company) => name.replace(/^(杭州|苏州|宁波|上海|北京|深圳)市?/, '').slice(0, 4)

function listingRecord(company: Company): Row {
  const { name, nameEn, formerNames, staff, region, address, phones, emails, website } = company
  const random = new Random(`${name} listing record`)
  const secretary = staff.find(({ title }) => title.includes('董事会秘书')) ?? staff.at(-1)
  return {
    companyFullChName: name,
    companyFullEnName: nameEn,
    companyShortChName: shortName(company),
    companyShortEnName: nameEn.split(' ').slice(0, 2).join(' '),
    RECCAP: formerNames[0]?.slice(0, 4) ?? '',
    legalPerson: company.representative?.name,
    companySecretaries: secretary?.person.name,
    companyType: companyTypes[company.type].short,
    areaName: fullRegionName(region),
    industry: industryPath(company.industry)[0]?.name,
    sseIndustry: industryPath(company.industry).at(-1)?.name,
    isOverseasListing: '否',
    publishOrg: '证券交易所',
    stockType: 'A股',
    stockCode: stockCodeOf(company),
    listingDate: listingDateOf(company),
    listingState: '正常上市',
    hostBroker: '江南汀岸证券股份有限公司',
    transactionMode: '竞价交易',
    convertibleBondAbbreviation: random.chance(0.7)
      ? `${shortName(company)}转债（118${random.digits(3)}）`
      : '',
    companyTelephone: phones[0] ?? '',
    companyFax: phones[0]?.replace(/\d$/, '9') ?? '',
    email: emails[0] ?? '',
    postalCode: postalCodeOf(company),
    companySite: website.split(';')[0],
    registAdress: address,
    postalAdress: address,
  }
}

const institutions = [
  ['江南汀岸证券股份有限公司', '国有法人'],
  ['汀岸价值精选混合型证券投资基金', '基金、理财产品等'],
  ['全球智造指数证券投资基金', '基金、理财产品等'],
  ['潆州国有资本投资集团有限公司', '国有法人'],
  ['岚序私募证券投资基金', '基金、理财产品等'],
  ['澄川人寿保险股份有限公司—分红险', '基金、理财产品等'],
  ['霁野资产管理（香港）有限公司', '境外法人'],
  ['季松年', '境内自然人'],
  ['栎川产业升级股票型证券投资基金', '基金、理财产品等'],
] as const

const quarters = ['12-31 年报', '09-30 三季报', '06-30 中报', '03-31 一季报']
const periods = [2025, 2024, 2023].flatMap((year) => quarters.map((end) => `${year}-${end}`)).slice(1, 11)

const topCount = 10
/** At least as much of a listed company is traded, in percent. */
const leastTraded = 25

type TopHolder = Party & { share: number; kind: string }

/** Who held the most shares at the end of a period. */
function topHolders(company: Company, period: string): TopHolder[] {
  const random = new Random(`${company.name} ${period}`)
  const { holdings } = companyIn(company, parseInt(period))
  const registered = holdings.reduce((sum, { share }) => sum + share, 0)
  const kept = Math.min(registered, 100 - leastTraded)
  const known = holdings.map(({ holder, share }) => ({
    ...holder,
    share: (share * kept) / registered,
    kind: holder.isPerson ? '境内自然人' : '境内非国有法人',
  }))
  const left = 100 - kept
  const others = institutions.map(([name, kind], index) => {
    const isPerson = kind === '境内自然人'
    const share = (left / (12 + index * 6)) * (0.8 + random.next() * 0.4)
    return { name, id: isPerson ? noEntityId : noCompanyId, isPerson, logo: name.slice(0, 2), share, kind }
  })
  return [...known, ...others].sort((one, other) => other.share - one.share).slice(0, topCount)
}

const isListed = ({ type }: Company) => type === 'listed'

const written = (amount: number) => amount.toLocaleString('en-US', { maximumFractionDigits: 2 })

const tenHolders = (share: number): Dimension => ({
  rows: (company) =>
    periods
      .filter((end) => isListed(company) && end > company.founded)
      .map((publishDate) => ({
        publishDate,
        holderList: topHolders(company, publishDate).map((holder) => ({
          stockHolderName: holder.name,
          stockHolderId: holder.id,
          invtype: holder.isPerson ? '1' : '2',
          stockHolderPic: holder.logo,
          stockHolderEntCount: hasPage(holder) ? linksOf(holder).length : 0,
          holdStocks: written(
            ((companyIn(company, parseInt(publishDate)).capital ?? 0) * holder.share * share) / 100,
          ),
          holdStockPer: (holder.share * share).toFixed(2),
          natureOfShares: share < 1 ? 'A股流通股' : holder.kind,
        })),
      })),
})

const notices = [
  '关于召开临时股东大会的公告',
  '关于回购公司股份进展的公告',
  '关于控股股东部分股份解除质押及再质押的公告',
  '董事会会议决议公告',
  '关于为全资子公司提供担保的公告',
  '关于使用闲置自有资金购买理财产品的公告',
  '关于签订日常经营重大合同的公告',
  '关于收到政府补助的公告',
  '关于公司重大诉讼进展情况暨涉及仲裁事项的补充说明公告',
  '独立董事关于董事会会议相关事项的事前认可意见',
]

const titleOf = ({ index }: RecordSource) => notices[index % notices.length]!

/** The document's address says what it is about. */
const documentOf = (source: RecordSource) => {
  const { subject, date } = source
  const about = new URLSearchParams({ company: subject.name, title: titleOf(source), date })
  return `https://disclosure.example.com/${source.random.digits(10)}.pdf?${about}`
}

const reasons = ['股权激励授予', '资本公积转增股本', '非公开发行股票', '可转债转股']
const inStocks = (amount: number) => `${written(Math.round(amount))}万股`

export const listed: Dimensions = {
  ssxxBasic: {
    isRecord: true,
    rows: (company) => (isListed(company) ? [listingRecord(company)] : []),
  },
  ssxxTenStockHolder: tenHolders(1),
  /** Some of the shares can't be traded yet. */
  ssxxTenDynamicStockHolder: tenHolders(0.85),
  ssxxPerson: {
    rows: (company) =>
      (isListed(company) ? company.staff : []).map(({ person, title }) => ({
        executiveName: person.name,
        executiveId: person.id,
        executivePic: person.logo,
        executiveIdentity: title,
      })),
  },
  listingNotice: {
    fields: {
      title: (source) => `${shortName(source.subject as Company)}：${titleOf(source)}`,
      publishDate: 'date',
      pdfUrl: (source) => (source.index % 7 === 5 ? '' : documentOf(source)),
    },
  },
  ssxxStockStructure: {
    // Each time it raised its capital, it held back some of the shares for a while.
    rows: (company) =>
      historyOf(company)
        .filter(({ item }) => isListed(company) && item === '注册资本变更')
        .map(({ date, after: { capital = 0 } }, index) => ({
          changeDate: date,
          changeReason: reasons[index % reasons.length],
          totalStocks: inStocks(capital),
          circulatedStocks: inStocks(capital * (0.92 - index * 0.05)),
          limitedCirculationStocks: inStocks(capital * (0.08 + index * 0.05)),
        })),
  },
}
