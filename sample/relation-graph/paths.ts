import { isCompany, type Company, type Party } from '../world/entities'
import { hasPage, linksOf, type Link } from '../world/links'

/** What ties a party to the next one of its path. */
interface Tie {
  text: string
  /** The next one is the company held or served; otherwise this one is. */
  isForward: boolean
  next: Party
}

/** The way from one company to another. */
export type Path = Tie[]

const textOf = ({ holding, titles, represents }: Link) =>
  [
    ...(holding ? [`持股 ${holding.share}%`] : []),
    ...(titles.length || !represents ? titles : ['法定代表人']),
  ].join('、')

function partiesBehind(company: Company): Party[] {
  const { holdings, staff, representative } = company
  return [
    ...new Set([
      ...holdings.map(({ holder }) => holder),
      ...staff.map(({ person }) => person),
      ...(representative ? [representative] : []),
    ]),
  ].filter(hasPage)
}

function tiesOf(party: Party): Path {
  const own = linksOf(party).map((link) => ({
    text: textOf(link),
    isForward: true,
    next: link.company as Party,
  }))
  if (!isCompany(party)) return own
  const others = partiesBehind(party).flatMap((next) =>
    linksOf(next)
      .filter(({ company }) => company === party)
      .map((link) => ({ text: textOf(link), isForward: false, next })),
  )
  return [...others, ...own]
}

/** Of the longest ways only the first is shown, and only where there is no shorter one. */
const longestPath = 4
const shownPaths = 6

const between = (path: Path) => path.slice(0, -1).map(({ next }) => next)

/** The shortest ways from one company to another that don't lead through a third one that was asked for. */
export function pathsBetween(from: Company, to: Company, asked: Company[]): Path[] {
  const found: Path[] = []
  function follow(party: Party, path: Path) {
    for (const tie of tiesOf(party)) {
      const { next } = tie
      if (next === to) found.push([...path, tie])
      else if (
        path.length < longestPath - 1 &&
        !asked.includes(next as Company) &&
        !path.some((one) => one.next === next)
      )
        follow(next, [...path, tie])
    }
  }
  follow(from, [])
  found.sort((one, other) => one.length - other.length)
  // A way round through somebody whose own way is shown already says nothing new.
  const kept: Path[] = []
  for (const path of found) {
    const parties = between(path)
    const isDetour = kept.some(
      (one) => one.length > 1 && between(one).every((party) => parties.includes(party)),
    )
    const isFarther = path.length === longestPath && kept.length > 0
    if (!isDetour && !isFarther) kept.push(path)
  }
  return kept.slice(0, shownPaths)
}
