import { calls } from '../../src/api'
import { handlers } from '../handlers'

export const judicial = handlers(calls.judicial, {})
