import type { DimensionCountMap } from '../../src/api/company'
import { recordCodes } from '../world/counts'
import type { Company, Party } from '../world/entities'
import { abnormalOperation } from './abnormal-operation'
import { apps } from './apps'
import { registrationChanges } from './changes'
import { enforcement } from './enforcement'
import { equityPledges } from './equity-pledges'
import { executedPersons } from './executed-persons'
import { freezes } from './freezes'
import { judicialCases } from './judicial-cases'
import { mortgages } from './mortgages'
import { patents } from './patents'
import { penalties } from './penalties'
import { people } from './people'
import { RecordList, type Dimensions } from './record-list'
import { registration } from './registration'
import { riskLists } from './risk-lists'

/** Every dimension that has sample rows, by the code under which it is asked. */
export const dimensions: Dimensions = {
  ...abnormalOperation,
  ...apps,
  ...enforcement,
  ...equityPledges,
  ...executedPersons,
  ...freezes,
  ...judicialCases,
  ...mortgages,
  ...patents,
  ...penalties,
  ...people,
  ...registration,
  ...registrationChanges,
  ...riskLists,
}

export const recordsOf = (subject: Party, code: string) =>
  new RecordList(dimensions[code] ?? {}, subject, code)

/** Counts that the app reads under a name of their own. */
const otherNames: Record<string, string> = { inquiryEvaluation: 'xjpgCount', companyAr: 'qynbCount' }

const countedCodes = [
  ...recordCodes,
  ...Object.entries(dimensions).flatMap(([code, { rows }]) => (rows && code !== 'companyArList' ? code : [])),
]

/** The numbers of records on the page of a company. */
export function countsOf(company: Company): DimensionCountMap {
  const counts: DimensionCountMap = {}
  for (const code of countedCodes) {
    const { count } = recordsOf(company, code)
    counts[`${code}Count`] = count
    if (otherNames[code]) counts[otherNames[code]] = count
  }
  return counts
}
