import { calls } from '../../src/api'
import { handlers } from '../handlers'

export const feedback = handlers(calls.feedback, {})
