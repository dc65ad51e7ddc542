import { addChains } from './chains'
import { completeCompanies } from './completion'
import { addInvented } from './invented'
import { addNewcomers } from './newcomers'
import { addPictured } from './pictured'
import { Registry } from './registry'
import { addUnusual } from './unusual'

export function makeWorld() {
  const registry = new Registry()
  addPictured(registry)
  addUnusual(registry)
  addInvented(registry)
  addChains(registry)
  const established = { companies: [...registry.companies], persons: [...registry.persons] }
  addNewcomers(registry)
  completeCompanies(registry)
  return { companies: registry.companies, persons: registry.persons, established }
}

/** Records name only those who are `established`. */
export const { companies, persons, established } = makeWorld()
