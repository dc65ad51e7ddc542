import { calls } from '../../src/api'
import { handlers } from '../handlers'

export const assistant = handlers(calls.assistant, {})
