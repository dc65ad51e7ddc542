import type { BossCard } from '../src/api/persons'
import { comparable, narrowed, wordsOf } from './company-search'
import { persons } from './world'
import type { Company, Party } from './world/entities'
import { findPerson, linksOf } from './world/links'
import { regionName, regionPath } from './world/regions'

const companiesOf = (person: Party) => linksOf(person).map(({ company }) => company)

/** The persons with whom somebody shares companies, the closest first. */
export function partnersOf(person: Party) {
  const shared = new Map<Party, Company[]>()
  for (const { company } of linksOf(person)) {
    const others = [
      company.representative,
      ...company.holdings.map(({ holder }) => holder),
      ...company.staff.map((post) => post.person),
    ]
    for (const other of new Set(others))
      if (other?.isPerson && other !== person && findPerson(other.id))
        shared.set(other, [...(shared.get(other) ?? []), company])
  }
  return [...shared].sort(([, one], [, other]) => other.length - one.length)
}

const shownRegions = 3
const shownPartners = 5

/** A person as the search for them shows it. Companies with the searched words come first. */
export function bossCard(person: Party, text = ''): BossCard {
  const words = wordsOf(text)
  const hits = ({ name }: Company) => words.filter((word) => comparable(name).includes(word)).length
  const companies = companiesOf(person).sort((one, other) => hits(other) - hits(one))
  const byProvince = new Map<string, Company[]>()
  for (const company of companies) {
    const province = regionName(regionPath(company.region)[0]!)
    byProvince.set(province, [...(byProvince.get(province) ?? []), company])
  }
  return {
    personidStr: person.id,
    perName: person.name,
    pic: '-',
    surname: person.logo,
    entCount: companies.length,
    personMohuEntInfo: {
      entList: [...byProvince]
        .sort(([, one], [, other]) => other.length - one.length)
        .slice(0, shownRegions)
        .map(([regionIdCn, [first, ...others]]) => ({
          regionIdCn,
          count: 1 + others.length,
          ent: { entname: first!.name },
        })),
    },
    partner_info: partnersOf(person)
      .slice(0, shownPartners)
      .map(([partner, shared]) => ({
        personId: partner.id,
        perName: partner.name,
        personPic: partner.logo,
        count: shared.length,
        entName: shared[0]!.name,
      })),
  }
}

/** Persons by their name and those of their companies; who is named so comes first, then who has more companies. */
export function findBosses(text: string, region: string, industry: string) {
  const words = wordsOf(text)
  const isNamed = ({ name }: Party) => words.some((word) => comparable(name).includes(word))
  const has = (person: Party, word: string) =>
    [person, ...companiesOf(person)].some(({ name }) => comparable(name).includes(word))
  const condition = { level1_area_code: region, level1_industry: industry }
  return persons
    .filter(
      (person) => words.every((word) => has(person, word)) && narrowed(companiesOf(person), condition).length,
    )
    .sort(
      (one, other) =>
        Number(isNamed(other)) - Number(isNamed(one)) || linksOf(other).length - linksOf(one).length,
    )
}

export const recommendedBosses = [
  '岑砚舟',
  '陆望津',
  '闻叙宁',
  '祁牧野',
  '汤望野',
  '孟怀瑾',
  '沈见溪',
  '裘拓岸',
].map((name) => findPerson(name)!)
