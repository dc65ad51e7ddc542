import { calls } from '../../src/api'
import type { PersonCompanyRow, PersonPartnerRow } from '../../src/api/persons'
import { inWan } from '../dimensions/registration'
import { bossCard, findBosses, partnersOf, recommendedBosses } from '../bosses'
import { handlers, type Answer } from '../handlers'
import { findOrder, unknownOrder } from '../orders'
import { pageOf } from '../paging'
import type { Company, Holding, Party } from '../world/entities'
import { statusLevel } from '../world/kinds'
import { findPerson, linksOf, pastHoldingsOf, type Link } from '../world/links'

/** Wraps an answer about the person of an order. */
const forPersons =
  <Request extends { orderNo: string }, Reply>(answer: (person: Party, request: Request) => Reply) =>
  (request: Request): Reply | Answer => {
    const person = findOrder(request.orderNo)?.subject
    return person?.isPerson ? answer(person, request) : unknownOrder()
  }

const shareText = (holding?: Holding) => (holding ? `${holding.share}%` : '')

function rolesOf({ company, represents, holding, titles }: Link) {
  const roles = [
    represents && (company.type === 'individual' ? '经营者' : '法定代表人'),
    holding && `股东${shareText(holding)}`,
    ...titles,
  ]
  return roles.filter(Boolean).join('、')
}

const companyRow = (company: Company, identity: string, holding?: Holding): PersonCompanyRow => ({
  entname: company.name,
  entidstr: company.id,
  entPic: company.logo,
  entstatusCn: company.status,
  entStatusRiskLevel: statusLevel(company.status),
  legalPersonName: company.representative?.name ?? '',
  legalPersonIdStr: company.representative?.id ?? '',
  regcapCn: inWan(company.capital, company.currency),
  esdate: company.founded,
  identity,
  conpropStr: shareText(holding),
  holdEndDateStr: holding?.until,
})

const partnerRows = (person: Party): PersonPartnerRow[] =>
  partnersOf(person).map(([partner, companies]) => ({
    partnerid: partner.id,
    partnerName: partner.name,
    personPic: partner.logo,
    partnerCount: companies.length,
    entName: companies[0]!.name,
    entid: companies[0]!.id,
    personRelatedCount: linksOf(partner).length,
  }))

const ties: Record<string, (link: Link) => unknown> = {
  all: () => true,
  perFddbr: ({ represents }) => represents,
  perzjtz: ({ holding }) => holding,
  perDrGjzy: ({ titles }) => titles.length,
}

const tiedRows = (person: Party, tie: string) =>
  linksOf(person)
    .filter(ties[tie] ?? (() => false))
    .map((link) => companyRow(link.company, rolesOf(link), link.holding))

const pastRows = (person: Party) =>
  pastHoldingsOf(person).map(({ company, holding }) =>
    companyRow(company, `股东${shareText(holding)}`, holding),
  )

function rowsOf(person: Party, dataType: string) {
  if (dataType === 'partner') return partnerRows(person)
  return dataType === 'historyInvest' ? pastRows(person) : tiedRows(person, dataType)
}

export const persons = handlers(calls.persons, {
  personBasic: forPersons((person) => ({
    name: person.name,
    pic: person.logo,
    allCount: rowsOf(person, 'all').length,
    perFddbrCount: rowsOf(person, 'perFddbr').length,
    perzjtzCount: rowsOf(person, 'perzjtz').length,
    perDrGjzyCount: rowsOf(person, 'perDrGjzy').length,
    partnerCount: rowsOf(person, 'partner').length,
    historyInvestCount: rowsOf(person, 'historyInvest').length,
  })),
  personEachData: forPersons((person, { dataType, pageNo, range }) => ({
    list: pageOf<PersonCompanyRow | PersonPartnerRow>(rowsOf(person, dataType), pageNo, range),
  })),
  personPartnerDetail: forPersons((person, { partnerid, pageNo, range }) => {
    const partner = findPerson(partnerid)
    const partnerLinks = partner ? linksOf(partner) : []
    const rows = linksOf(person).flatMap((link) => {
      const other = partnerLinks.find(({ company }) => company === link.company)
      if (!other) return []
      const { id, name, logo, status } = link.company
      return {
        entName: name,
        entid: id,
        entPic: logo,
        entstatusCn: status,
        entStatusRiskLevel: statusLevel(status),
        personPosition: rolesOf(link),
        partnerPosition: rolesOf(other),
      }
    })
    return { list: pageOf(rows, pageNo, range) }
  }),
  personRecommend: () => recommendedBosses.map((boss) => ({ ...bossCard(boss), id: boss.id })),
  personMohuSearch({ perName, regionId, nicId, pageNo, range }) {
    const found = findBosses(perName, regionId, nicId)
    return {
      count: found.length,
      fuzzyId: `F${Date.now()}`,
      list: pageOf(found, pageNo, range).map((boss) => bossCard(boss, perName)),
    }
  },
})
