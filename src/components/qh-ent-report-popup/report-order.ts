import type { ReportModuleGroup } from '@/api/reports'
import { tellFailure } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { $api } from '@/common/request'
import { listOf } from '@/common/texts'

export interface ReportCompany {
  orderNo: string
  entName: string
  entId: string
}

/** What the user chose: kinds of files, and the parts of the report. */
export interface ReportFileChoice {
  fileType: string[]
  groupIdList: string[]
}

/** The parts of a report that there are for a company; none as well when the question failed and the user knows. */
export async function queryEntReportModule(company: ReportCompany): Promise<ReportModuleGroup[]> {
  try {
    const reply = await underIndicator(
      () => $api.queryEntReportModule({ ...company, entid: company.entId }),
      '加载中',
    )
    return listOf(reply?.data?.list)
  } catch (error) {
    tellFailure(error)
    return []
  }
}

export const emailRule = /^[\w.%+-]+@[A-Za-z\d.-]+\.[A-Za-z]{2,}$/

/** Orders the report. An address is optional: the user can name one later. */
export async function createOrderForEntExport(
  sendEmail: string,
  { entId, entName }: ReportCompany,
  { fileType, groupIdList }: ReportFileChoice,
) {
  if (sendEmail && !emailRule.test(sendEmail)) throw new Error('请输入合法的接收邮箱')
  const reply = await $api.createBillOrder({
    functionType: 'paid_report',
    selectConditionDataName: '',
    sendEmail,
    selectConditionData: JSON.stringify({
      entid: entId,
      entName,
      fileType: fileType.join(','),
      groupIdList: groupIdList.join(','),
    }),
  })
  if (!reply?.data?.billNo) throw new Error('订单创建失败，请重试')
}
