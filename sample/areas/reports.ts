import { calls } from '../../src/api'
import { handlers } from '../handlers'

export const reports = handlers(calls.reports, {
  /** The sample backend makes no reports ahead. */
  reportExist: () => false,
})
