import { randomUUID } from 'node:crypto'
import type { Account } from '../accounts'
import { createOrder, findOrder, refusalOf } from '../orders'
import type { Company } from '../world/entities'
import { findCompany } from '../world/links'
import { trials } from '../world/trials'
import { example } from './example'
import { pathsBetween, type Path } from './paths'

/** The ways between two of the companies of an order. */
export interface Pair {
  from: Company
  to: Company
  paths: Path[]
}

export interface RelationGraph {
  companies: Company[]
  pairs: Pair[]
}

/** Two or three companies with the ways between them; nothing when there is none. */
export function relationGraph(entNames: string): RelationGraph | undefined {
  const companies = entNames.split(',').flatMap((name) => findCompany(name.trim()) ?? [])
  const pairs = companies
    .flatMap((from, index) => companies.slice(index + 1).map((to) => ({ from, to })))
    .map((pair) => ({ ...pair, paths: pathsBetween(pair.from, pair.to, companies) }))
  return pairs.some(({ paths }) => paths.length) ? { companies, pairs } : undefined
}

/** What lets the graph's page read an order, by the order's number. */
const signs = new Map<string, string>()

const namesOf = (orderNo: string) => (orderNo === example.orderNo ? example.names : findOrder(orderNo)?.name)

export const mayRead = (orderNo: string, sign: string) => Boolean(sign) && signs.get(orderNo) === sign
export const graphOf = (orderNo: string) => relationGraph(namesOf(orderNo) ?? '')

export function createRelationOrder(entNames: string, account: Account) {
  const refusal = entNames
    .split(',')
    .map((name) => refusalOf(name, account))
    .find(Boolean)
  if (refusal) return refusal
  if (!relationGraph(entNames) && !entNames.includes(trials.collectingFails)) return { state: 3 }
  const headers = new Headers()
  return createOrder({ name: entNames, keyType: 'ent', queryType: '14' } as never, { account, headers })
}

/** The first question comes too early, as with every order. */
export function relationReadiness(orderNo: string) {
  const names = namesOf(orderNo)
  if (!names) return undefined
  const isFirst = !signs.has(orderNo)
  if (isFirst) signs.set(orderNo, randomUUID())
  const state = isFirst ? 1 : names.includes(trials.collectingFails) ? 4 : graphOf(orderNo) ? 2 : 3
  return { state, apiState: state, relationUserSign: state === 2 ? signs.get(orderNo) : undefined }
}
