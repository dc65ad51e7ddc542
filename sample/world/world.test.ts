// @vitest-environment node
import { expect, test } from 'vitest'
import { companies, makeWorld, persons } from '.'
import type { Company } from './entities'
import { companyIn, historyOf } from './history'
import { companyTypes, statuses } from './kinds'
import { beneficiariesOf, findCompany, findPerson, hasPage, investmentsOf, linksOf } from './links'

const find = (name: string) => companies.find((company) => company.name === name)!

/** Everything of a company, with the names of those it is tied to in their place. */
const written = (company: Company) =>
  JSON.stringify(company, (key, value) => (key && value?.id ? `${value.id} ${value.name}` : value))

test('the world is the same at every start', () => {
  const again = makeWorld()
  // Companies refer to each other, so they are compared as text in which a tied one is cut down to
  // its id and name.
  expect(again.companies.map(written)).toEqual(companies.map(written))
  expect(again.persons).toEqual(persons)
})

test('everybody named in a company is found under that id and is tied back to the company', () => {
  for (const company of companies) {
    const named = [
      company.representative,
      ...company.holdings.map(({ holder }) => holder),
      ...company.staff.map(({ person }) => person),
    ]
    for (const party of named) {
      // A representative may be missing, and a party without a page has nothing to be looked up.
      if (!party || !hasPage(party)) continue
      expect(party.isPerson ? findPerson(party.id) : findCompany(party.id)).toBe(party)
      expect(linksOf(party).map((link) => link.company)).toContain(company)
    }
    const shares = company.holdings.reduce((sum, { share }) => sum + share, 0)
    // Holders may leave a part of the company unnamed; the extra hundredth allows for rounding.
    expect(shares, company.name).toBeLessThanOrEqual(100.01)
  }
  // Names must be unique, as find takes the first match.
  expect(new Set(companies.map(({ name }) => name)).size).toBe(companies.length)
})

test('shares are followed to their last holders, also where companies hold each other', () => {
  const company = find('杭州珩渡智能装备股份有限公司')
  const [founder] = beneficiariesOf(company)
  // The founder's share is the sum over the paths: 46.5 + 7.02 = 53.52.
  expect(founder).toMatchObject({
    party: { name: '岑砚舟' },
    share: 53.52,
    paths: [{ share: 46.5 }, { share: 7.02 }],
  })
  expect(linksOf(founder!.party)).toHaveLength(12)
  expect(investmentsOf(company)).toHaveLength(17)
})

test('at any time somebody held each share of a company', () => {
  const sharesOf = ({ holdings }: Company) => holdings.reduce((sum, { share }) => sum + share, 0)
  for (const company of companies)
    for (const { before } of historyOf(company)) {
      // Earlier holdings have to add up to as much as today's, to within 0.005, so a share that
      // changed hands must turn up at another holder.
      expect(sharesOf(before), company.name).toBeCloseTo(sharesOf(company))
      expect(before.holdings.filter(({ share }) => share <= 0)).toEqual([])
    }
  // As its report of that year is pictured.
  expect(companyIn(companies[0]!, 2024)).toMatchObject({ capital: 12_600, paidPart: 1 })
})

test('credit codes have right check signs', () => {
  // A sign counts as its place in this row, from 0 to 30; I, O, S, V and Z aren't used.
  const signs = '0123456789ABCDEFGHJKLMNPQRTUWXY'
  // The first 17 signs weigh 3 to the power of their place modulo 31, so 1, 3, 9, 27, 19 and on.
  // The last one, the check sign, weighs 1 and must make the sum a multiple of 31.
  const isRight = ({ creditCode }: Company) =>
    [...creditCode].reduce(
      (sum, sign, index) => sum + signs.indexOf(sign) * (index < 17 ? 3 ** index % 31 : 1),
      0,
    ) %
      31 ===
    0
  // The first company's code stands on the app's own pictures.
  expect(companies.slice(1).filter((company) => !isRight(company))).toEqual([])
})

test('there are companies of every status and type, and the names that screens break at', () => {
  expect(new Set(companies.map(({ status }) => status))).toEqual(new Set(statuses))
  expect(new Set(companies.map(({ type }) => type))).toEqual(new Set(Object.keys(companyTypes)))
  expect(Math.max(...companies.map(({ name }) => name.length))).toBe(40)
  expect(companies.some(({ name }) => /&.*%/.test(name))).toBe(true)
})
