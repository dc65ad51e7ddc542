import type { DimensionCountMap } from '../../src/api/company'
import { recordCodes } from '../world/counts'
import type { Company, Party } from '../world/entities'
import { abnormalOperation } from './abnormal-operation'
import { annualReports } from './annual-reports'
import { apps } from './apps'
import { auctions } from './auctions'
import { bankruptcies } from './bankruptcy'
import { bids } from './bids'
import { bonds } from './bonds'
import { registrationChanges } from './changes'
import { copyrights } from './copyrights'
import { courtRecords } from './court-records'
import { enforcement } from './enforcement'
import { equityPledges } from './equity-pledges'
import { evaluations } from './evaluations'
import { freezes } from './freezes'
import { jobs } from './jobs'
import { judgements } from './judgements'
import { judicialCases } from './judicial-cases'
import { land } from './land'
import { licences } from './licences'
import { listed } from './listed'
import { mortgages } from './mortgages'
import { patents } from './patents'
import { penalties } from './penalties'
import { people } from './people'
import { RecordList, type Dimensions } from './record-list'
import { registration } from './registration'
import { registrations } from './registrations'
import { taxes } from './taxes'
import { trademarks } from './trademarks'
import { windingUp } from './winding-up'

/** Every dimension that has sample rows, by the code under which it is asked. */
export const dimensions: Dimensions = {
  ...abnormalOperation,
  ...annualReports,
  ...apps,
  ...auctions,
  ...bankruptcies,
  ...bids,
  ...bonds,
  ...copyrights,
  ...courtRecords,
  ...enforcement,
  ...equityPledges,
  ...evaluations,
  ...freezes,
  ...jobs,
  ...judgements,
  ...judicialCases,
  ...land,
  ...licences,
  ...listed,
  ...mortgages,
  ...patents,
  ...penalties,
  ...people,
  ...registration,
  ...registrationChanges,
  ...registrations,
  ...taxes,
  ...trademarks,
  ...windingUp,
}

export const recordsOf = (subject: Party, code: string) =>
  new RecordList(dimensions[code] ?? {}, subject, code)

/** Counts that the app reads under a name of their own, and the records that they count. */
const otherCounts: Record<string, string[]> = {
  xjpgCount: ['inquiryEvaluation', 'appointedInquiryEvaluation'],
  qynbCount: ['companyAr'],
  gqczCount: ['gqczList'],
}

const countedCodes = new Set([...recordCodes, ...Object.keys(dimensions)])

/** The numbers of records on the page of a company. */
export function countsOf(company: Company): DimensionCountMap {
  const counts: DimensionCountMap = {}
  for (const code of countedCodes) counts[`${code}Count`] = recordsOf(company, code).count
  for (const [name, codes] of Object.entries(otherCounts))
    counts[name] = codes.reduce((sum, code) => sum + counts[`${code}Count`]!, 0)
  return counts
}
