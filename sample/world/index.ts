import { addInvented } from './invented'
import { addPictured } from './pictured'
import { Registry } from './registry'
import { addUnusual } from './unusual'

export function makeWorld() {
  const registry = new Registry()
  addPictured(registry)
  addUnusual(registry)
  addInvented(registry)
  return registry
}

export const { companies, persons } = makeWorld()
