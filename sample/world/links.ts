import { companies, persons } from '.'
import { noCompanyId, noEntityId, rounded, type Company, type Holding, type Party } from './entities'

const register = <One extends Party>(parties: One[]) =>
  new Map(
    parties.flatMap((party): [string, One][] => [
      [party.id, party],
      [party.name, party],
    ]),
  )

const companyRegister = register(companies)
const personRegister = register(persons)

/** Who stands behind an id or a name that some record gives. */
export const findCompany = (idOrName: string) => companyRegister.get(idOrName)
export const findPerson = (idOrName: string) => personRegister.get(idOrName)

/** Unlinked parties are named in records but have no page. */
export const hasPage = ({ id }: Party) => id !== noEntityId && id !== noCompanyId

/** What ties a person or company to a company. */
export interface Link {
  company: Company
  represents: boolean
  holding?: Holding
  titles: string[]
}

const links = new Map<string, Link[]>()
const pastHoldings = new Map<string, { company: Company; holding: Holding }[]>()

function linkOf(party: Party, company: Company) {
  const known = links.get(party.id) ?? []
  links.set(party.id, known)
  let link = known.find((one) => one.company === company)
  if (!link) known.push((link = { company, represents: false, titles: [] }))
  return link
}

for (const company of companies) {
  if (company.representative) linkOf(company.representative, company).represents = true
  for (const holding of company.holdings.filter(({ holder }) => hasPage(holder)))
    linkOf(holding.holder, company).holding = holding
  for (const { person, title } of company.staff.filter((post) => hasPage(post.person)))
    linkOf(person, company).titles.push(title)
  for (const holding of company.formerHoldings.filter(({ holder }) => hasPage(holder))) {
    const past = pastHoldings.get(holding.holder.id) ?? []
    pastHoldings.set(holding.holder.id, [...past, { company, holding }])
  }
}

/** Every company that a person or company is tied to now. */
export const linksOf = (party: Party): Link[] => links.get(party.id) ?? []
export const pastHoldingsOf = (party: Party) => pastHoldings.get(party.id) ?? []
export const investmentsOf = (party: Party) => linksOf(party).filter(({ holding }) => holding)

/** One way in which shares reach their last holder: holders from the top, each with its share in the next. */
interface EquityPath {
  share: number
  holders: Holding[]
}

export interface Beneficiary {
  party: Party
  share: number
  paths: EquityPath[]
}

/** Who in the end benefits from a company: persons, and holders behind whom nobody is known. */
export function beneficiariesOf(company: Company): Beneficiary[] {
  const found = new Map<Party, Beneficiary>()
  function follow(held: Company, below: Holding[], share: number) {
    for (const holding of held.holdings) {
      const { holder } = holding
      const holders = [holding, ...below]
      const reached = (share * holding.share) / 100
      const next = findCompany(holder.id)
      // A company may hold its own holder.
      if (next === company || below.some((one) => one.holder === holder)) continue
      if (next?.holdings.length) follow(next, holders, reached)
      else {
        const beneficiary = found.get(holder) ?? { party: holder, share: 0, paths: [] }
        found.set(holder, beneficiary)
        beneficiary.share = rounded(beneficiary.share + reached)
        beneficiary.paths.push({ share: rounded(reached), holders })
      }
    }
  }
  follow(company, [], 100)
  return [...found.values()].filter(({ share }) => share > 0).sort((one, other) => other.share - one.share)
}
