import { calls } from '../../src/api'
import { handlers } from '../handlers'

export const riskScan = handlers(calls.riskScan, {})
