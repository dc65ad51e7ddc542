import type { FoundRisk } from '@/api/risk-scan'
import { logFailure } from '@/common/log'
import { $api, knownToUser } from '@/common/request'
import { plusStatistic } from '@/common/statistics'
import { openFetched } from '@/components/detail-view/open-fetched'
import { documentPage } from '@/hooks/document'
import { formatQueryURL } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { recordLinks } from '../company/module/open-detail'
import { riskKinds } from './risk-kinds'

export const stat = (fields: Record<string, string>) => plusStatistic('risk_search', fields)

type Row = Record<string, unknown>

async function queryRiskDetailData({ data_id, risk_type }: FoundRisk, orderNo: string) {
  try {
    const reply = await $api.getSfajDataDim({ id: data_id, type: risk_type, orderNo })
    // The login had ended, and the next one is open.
    if (!reply) return undefined
    if (reply.data && Object.keys(reply.data).length) return { ...reply.data, orderNo } as Row
    throw new Error('The record is empty')
  } catch (error) {
    logFailure('风险详情', error)
    if (error !== knownToUser) promptUi.toast('数据异常，请重试')
    return undefined
  }
}

function openPdf(row: FoundRisk, title: string, name: string) {
  if (!row.pdf_url) return promptUi.toast('跳转失败，请重试')
  stat({ open_page: `${name}PDF详情` })
  pageStack.push(documentPage(title, String(row.pdf_url)))
}

/** Opens a whole record that a search has found, or its document. */
export function openRisk(row: FoundRisk) {
  const orderNo = String(row.orderNo ?? '')
  const { name, dataType, view, document } = riskKinds[row.risk_type]
  if (document) return openPdf(row, document, name)
  if (!dataType && !view) return undefined
  stat({ open_page: `${name}详情` })
  const { onToDetail } = recordLinks({ orderNo })
  // The page of a judgement asks for the document itself.
  if (row.risk_type === 'judgement' && view)
    return onToDetail({ dataType: view, itemData: { ...row, id: row.data_id, orderNo } })
  return openFetched(
    () => queryRiskDetailData(row, orderNo),
    (record) => {
      if (!view)
        pageStack.push(formatQueryURL('/pages/query/company/middleware/detail', { dataType, data: record }))
      else {
        const contentList = record.contentList ?? [{ type: 'content', content: record.content }]
        onToDetail({ dataType: view, itemData: { ...record, contentList } })
      }
    },
  )
}
