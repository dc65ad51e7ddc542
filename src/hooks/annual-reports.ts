import { findDimension } from '@/common/dimensions'
import { pageStack } from '@/platform/page-stack'
import { appendQueryStr } from './util'

interface Company {
  orderNo?: string
  entName?: string
}

/** Opens a company's annual reports, at one year or at the latest. `badge` is how many there are. */
export function openAnnualReports(company: Company, { year, badge }: { year?: string; badge?: number } = {}) {
  const code = 'companyAr'
  const { name: text, icon } = findDimension(code)!
  const gridItem = { code, countKey: `${code}Count`, text, icon, badge, currentYear: year }
  const params = { ...company, dataType: code, badge, totalCount: badge, gridItem }
  pageStack.push(appendQueryStr('/pages/query/company/module/list', { params }))
}
