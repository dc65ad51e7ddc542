import { calls } from '../../src/api'
import { handlers } from '../handlers'

export const relations = handlers(calls.relations, {})
