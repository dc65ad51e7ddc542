import { underIndicator } from '@/common/loading'
import { logFailure } from '@/common/log'
import { $api, knownToUser } from '@/common/request'
import { givenList } from '@/common/texts'
import { oneAtATime } from '@/common/timing'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { push } from './auth'
import { appendQueryStr, whileHere } from './util'

/** What an annual report says of the insured staff. */
interface StaffReport {
  arCheYear?: string
  shbxxx?: { so110?: string | number }
}

/** Insured staff by year. */
async function staffByYear(orderNo: string) {
  const ask = async (extractType: string, arCheYear?: string) => {
    const reply = await $api.searchCompany({ orderNo, extractType, arCheYear })
    // The login had ended: that is not a company without staff.
    if (!reply) throw knownToUser
    return givenList(reply.data?.apiData as StaffReport[])
  }
  const years = (await ask('companyAr')).map(({ arCheYear }) => arCheYear)
  const reports = years.length ? await ask('companyArList', years.join(',')) : []
  return Object.fromEntries(
    reports.flatMap(({ arCheYear, shbxxx }) => (arCheYear ? [[arCheYear, shbxxx?.so110 || 0]] : [])),
  )
}

interface Company {
  orderNo: string
  entName?: string
  badge?: number
}

/** Opens the chart of a company's insured staff with the numbers of all its annual reports. */
export const openInsuredChart = oneAtATime(async (company: Company): Promise<void> => {
  const isHere = whileHere()
  try {
    const data = JSON.stringify(await underIndicator(() => staffByYear(company.orderNo)))
    const params = { badge: 0, ...company, data }
    if (isHere()) pageStack.push(appendQueryStr('/pages/query/company/detail/cbrsChart', { params }))
  } catch (error) {
    logFailure('参保人数', error)
    if (error === knownToUser) push(() => isHere() && openInsuredChart(company))
    else promptUi.toast('系统错误，请重试')
  }
})
