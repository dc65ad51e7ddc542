import type { GraphNode, GraphRequest } from '../src/api/relations'
import { paidBy, percent } from './dimensions/people'
import type { Company, Holding, Party } from './world/entities'
import { statusLevel } from './world/kinds'
import { findCompany, hasPage, investmentsOf } from './world/links'

type Direction = GraphRequest['dataType']

/** One end of a holding and the company whose shares they are. */
interface Step {
  party: Party
  held: Company
  holding: Holding
}

const steps: Record<Direction, (company: Company) => Step[]> = {
  shareHolder: (company) =>
    company.holdings.map((holding) => ({ party: holding.holder, held: company, holding })),
  entInvest: (investor) =>
    investmentsOf(investor).map(({ company, holding }) => ({
      party: company,
      held: company,
      holding: holding!,
    })),
}

function nodeOf(party: Party, direction: Direction): GraphNode {
  const company = hasPage(party) ? findCompany(party.id) : undefined
  const hasMore = Boolean(company && steps[direction](company).length)
  return {
    entid: party.id,
    relationEntid: hasMore ? party.id : undefined,
    entname: party.name,
    invType: party.isPerson ? '1' : '2',
    entStatus: company?.status,
    riskLevel: company && statusLevel(company.status).toUpperCase(),
    isLeaf: !hasMore,
  }
}

/** Levels that an expanded tree has below its company. */
const expandedLevels = 5

/** A company with its holders or investments; who stands above already isn't unfolded again. */
export function holdingTree(company: Company, direction: Direction, isExpanded: boolean): GraphNode {
  const childrenOf = (parent: Company, above: Party[]): GraphNode[] =>
    steps[direction](parent).map(({ party, held, holding }) => {
      const node = nodeOf(party, direction)
      const line = [...above, parent]
      const next = findCompany(party.id)
      const isUnfolded = isExpanded && next && line.length < expandedLevels && !line.includes(next)
      return {
        ...node,
        fundedRatio: percent(holding.share),
        subConAm: paidBy(held, holding.share),
        children: isUnfolded ? childrenOf(next, line) : undefined,
      }
    })
  return { ...nodeOf(company, direction), children: childrenOf(company, []) }
}
