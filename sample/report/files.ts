import { Hono } from 'hono'
import { accounts } from '../accounts'
import { exportsOf, stateOf } from '../exports'
import { companies } from '../world'
import { reportOf } from './report'
import { modules } from './sections'

/** Shown to everybody, before anyone has ordered a report. */
const sampleReport = 'WEB-SAMPLE'

function findReport(reportNo: string) {
  if (reportNo === sampleReport)
    return { company: companies[0]!, groupIds: modules.map(({ groupId }) => groupId), orderedAt: Date.now() }
  const file = accounts.flatMap(exportsOf).find((one) => one.reportNo === reportNo)
  return file?.report && stateOf(file).state === 2 ? { ...file.report, orderedAt: file.orderedAt } : undefined
}

const made = new Map<string, Promise<Uint8Array<ArrayBuffer>>>()

/** Finished reports. Their numbers are the key to them. */
export const reportFiles = new Hono().get('/api/file/downloadReportFile', async (context) => {
  const reportNo = context.req.query('reportNo') ?? ''
  const found = findReport(reportNo)
  if (!found) return context.notFound()
  const date = new Date(found.orderedAt + 8 * 3600_000).toISOString().slice(0, 10)
  const file = made.get(reportNo) ?? reportOf(found.company, found.groupIds, date)
  made.set(reportNo, file)
  return context.body(await file, 200, { 'Content-Type': 'application/pdf' })
})
