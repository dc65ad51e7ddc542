import { calls } from '../../src/api'
import { handlers } from '../handlers'

export const news = handlers(calls.news, {})
