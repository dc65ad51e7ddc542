import { risksOf } from '../world/counts'
import { noEntityId, type Company, type Holding, type Party } from '../world/entities'
import { companyIn } from '../world/history'
import { companyTypes, statusLevel } from '../world/kinds'
import {
  beneficiariesOf,
  findCompany,
  hasPage,
  investmentsOf,
  linksOf,
  type Beneficiary,
} from '../world/links'
import type { Dimensions, Row } from './record-list'
import { inWan, reportYears } from './registration'

/** What the head of a card says of somebody. */
const headOf = (prefix: string, party: Party): Row => ({
  [`${prefix}Name`]: party.name,
  [`${prefix}Id`]: party.id,
  [`${prefix}Pic`]: party.logo,
  riskTags: hasPage(party) ? risksOf(party) : [],
})
const relatedCount = (party: Party) => (hasPage(party) ? linksOf(party).length : undefined)

function holderType(holder: Party) {
  if (holder.isPerson) return '自然人股东'
  const company = findCompany(holder.id)
  return company ? companyTypes[company.type].short : '企业法人'
}

export const percent = (share: number) => `${share}%`
export const paidBy = (company: Company, share: number) =>
  company.capital === undefined ? '' : inWan((company.capital * share) / 100, company.currency)

/** The same without its unit. */
const plainInWan = ({ capital = 0 }: Company, share: number) => String(Math.round(capital * share) / 100)

const holder = ({ holder: party }: Holding) => ({
  ...headOf('sha', party),
  shaType: party.isPerson ? '1' : '2',
  entCount: relatedCount(party),
  invType: holderType(party),
  conForm: '货币',
})

/** What a record says of a company that it links to. */
const companyState = (company: Company) => ({
  entid: company.id,
  entPic: company.logo,
  entStatus: company.status,
  entStatusRiskLevel: statusLevel(company.status),
  esDate: company.founded,
  personId: company.representative?.id ?? noEntityId,
})

/** Fields of a controller or owner begin with what the party is. */
function ownerFields(prefix: string, { party, share }: Beneficiary): Row {
  const company = findCompany(party.id)
  return {
    ...headOf(prefix, party),
    [`${prefix}EntCount`]: relatedCount(party),
    benefitKind: party.isPerson ? 1 : 2,
    entStatus: company?.status,
    entStatusRiskLevel: company && statusLevel(company.status),
    benefitRatio: percent(share),
  }
}

const officeIn = (company: Company, party: Party) =>
  company.staff.find(({ person }) => person === party)?.title

/** Who decides: holds more than half, or a third while nobody holds more. */
const controllersOf = (company: Company) =>
  beneficiariesOf(company)
    .slice(0, 1)
    .filter(({ share }) => share > 33)

const ownerShare = 25
const shareWithOffice = 5

const ownersOf = (company: Company) =>
  beneficiariesOf(company).filter(
    ({ party, share }) => share >= ownerShare || (share >= shareWithOffice && officeIn(company, party)),
  )

const elsewhere = (company: Company) =>
  company.representative && hasPage(company.representative)
    ? linksOf(company.representative).filter((link) => link.company !== company)
    : []

/** A company in which somebody from another one has a say. */
const nextTo = ({ representative }: Company, company: Company) => ({
  entName: company.name,
  name: representative!.name,
  isCompany: representative!.isPerson ? '-1' : '1',
  regCap: company.capital === undefined ? '' : company.capital.toFixed(2),
  regCapCur: company.currency === '人民币' ? '人民币元' : company.currency,
  entType: company.type === 'individual' ? '个体' : companyTypes[company.type].short,
  esDate: company.founded,
  entStatus: company.status,
})

/** Who holds, runs and controls a company, and what it holds itself. */
export const people: Dimensions = {
  shareHolder: {
    rows: (company) =>
      company.holdings.map((holding) => ({
        ...holder(holding),
        fundedRatio: percent(holding.share),
        subConAm: paidBy(company, holding.share),
        conDate: holding.since ?? company.founded,
      })),
  },
  shareHolderYearReport: {
    rows(company) {
      const [year] = reportYears(company)
      const then = companyIn(company, year ?? 0)
      return (year ? then.holdings : []).map(({ holder: party, share, since = then.founded }) => ({
        ...headOf('shareHolder', party),
        shareHolderType: party.isPerson ? 1 : 2,
        personid: party.isPerson ? party.id : noEntityId,
        entid: party.isPerson ? noEntityId : party.id,
        subConAm: plainInWan(then, share),
        conAm: plainInWan(then, share * then.paidPart),
        subConForm: '货币',
        conForm: '货币',
        subConDate: since,
        conDate: since,
      }))
    },
  },
  shareHolderHistory: {
    rows: (company) =>
      company.formerHoldings.map((holding) => ({
        ...holder(holding),
        subConAm: paidBy(companyIn(company, parseInt(holding.until!) - 1), holding.share),
        buyInDate: holding.since ?? company.founded,
        widthDrawlDate: holding.until,
      })),
  },
  /** As the company itself published them. */
  zzgsgdczList: {
    place: 'registration',
    rows: (company) =>
      company.holdings.map((holding) => ({
        ...holder(holding),
        isCompany: holding.holder.isPerson ? '-1' : '1',
        conDate: holding.since ?? company.founded,
        fundedRation: percent(holding.share),
        subConAm: plainInWan(company, holding.share),
        regCapCur: company.currency,
      })),
  },
  companyExecutive: {
    rows: (company) =>
      company.staff.map(({ person, title }) => {
        const holding = company.holdings.find((one) => one.holder === person)
        return {
          ...headOf('person', person),
          personEntCount: relatedCount(person),
          position: title,
          fundedRatio: holding ? percent(holding.share) : '',
        }
      }),
  },
  actualController: {
    rows: (company) =>
      controllersOf(company).map((owner) => ({
        ...ownerFields('controller', owner),
        benefitType: owner.paths.length > 1 ? '直接和间接持股' : '持股',
        voteRatio: percent(owner.share),
      })),
  },
  beneficialOwner: {
    rows: (company) =>
      ownersOf(company).map((owner) => ({
        ...ownerFields('benefit', owner),
        benefitType: owner.share >= ownerShare ? '持股' : '任职',
        position: officeIn(company, owner.party) ?? '',
        decideReason: owner.share >= ownerShare ? `最终受益股份达到${ownerShare}%` : '持有股份并担任高级职务',
      })),
  },
  beneficiary: {
    rows: (company) => beneficiariesOf(company).map((owner) => beneficiary(company, owner)),
  },
  companyInvest: {
    rows: (investor) =>
      investmentsOf(investor).map(({ company, holding }) => ({
        ...companyState(company),
        entName: company.name,
        personName: company.representative?.name,
        regCap: inWan(company.capital, company.currency),
        subConAm: paidBy(company, holding!.share),
        funderRatio: percent(holding!.share),
      })),
  },
  /** What the legal representative holds and does elsewhere. */
  frdwtzList: {
    place: 'registration',
    rows: (company) =>
      elsewhere(company)
        .filter(({ holding }) => holding)
        .map(({ company: held, holding }) => ({
          ...nextTo(company, held),
          subConAm: plainInWan(held, holding!.share),
          currency: held.currency,
          fundedRatio: percent(holding!.share),
        })),
  },
  frrzList: {
    place: 'registration',
    rows: (company) =>
      elsewhere(company)
        .filter(({ represents, titles }) => represents || titles.length)
        .map(({ company: other, represents, titles }) => ({
          ...nextTo(company, other),
          leRepSign: represents ? '是' : '否',
          position: titles.join('、') || '法定代表人',
        })),
  },
  companyBranch: {
    rows: (company) =>
      company.branches.map((branch) => ({
        ...companyState(branch),
        brName: branch.name,
        brPrincipal: branch.representative?.name,
      })),
  },
}

function beneficiary(company: Company, owner: Beneficiary): Row {
  const { party, share, paths } = owner
  return {
    ...ownerFields('beneficiary', owner),
    beneficiaryType: party.isPerson ? '1' : '2',
    beneficiaryTypeDesc: holderType(party),
    ratio: percent(share),
    pathSize: paths.length,
    pathList: paths.map((path) => ({
      onePathRadio: path.share,
      // The chain ends with the company itself.
      list: [...path.holders, { holder: company, share: undefined }].map((step) => ({
        shareHolderName: step.holder.name,
        entid: step.holder.id,
        entType: step.holder.isPerson ? '1' : '2',
        radio: step.share && percent(step.share),
      })),
    })),
  }
}
