import type { CaseRecord } from '@/api/judicial'
import { $api } from '@/common/request'
import type { DetailRequest } from '../../dimension-list'

interface RecordKind {
  /** Code of the view that shows the record. */
  view?: string
  /** Code under which the record is fetched from the company's own; the others come from the case. */
  extractType?: string
  /** The entry is the record already. */
  isWhole?: true
  isRisk?: true
  /** Labels and fields of what an entry says by itself. */
  fields: [label: string, field: keyof CaseRecord, isAmount?: true][]
}

/** The records of a judicial case by their code. Those without a view open nothing. */
export const recordKinds: Record<string, RecordKind> = {
  bzxr: {
    view: 'judicialRisK-executedIngDetail',
    isRisk: true,
    fields: [
      ['被执行人', 'defendant'],
      ['执行标的', 'defendant_price', true],
    ],
  },
  bzxr_end: {
    view: 'judicialRisK-executedXXDetail-zhongben',
    isRisk: true,
    fields: [
      ['被执行人', 'defendant'],
      ['执行标的', 'exec_money', true],
      ['未履行的金额', 'defendant_price', true],
    ],
  },
  sxr: {
    view: 'judicialRisK-dishonestyDetail',
    isRisk: true,
    fields: [
      ['失信人', 'defendant'],
      ['履行情况', 'performance'],
      ['失信行为', 'disrupt_type_name'],
    ],
  },
  xzgxf: {
    view: 'judicialRisK-limitConsumer-detail',
    isRisk: true,
    fields: [
      ['限消令对象', 'defendant'],
      ['关联对象', 'otherPer'],
      ['申请执行人', 'accuser'],
    ],
  },
  cpws: {
    view: 'judicialRisK-judgementDetail',
    isWhole: true,
    fields: [['判决结果', 'result_content']],
  },
  fygg: { view: 'judicialRisK-courtDetail', fields: [['公告类型', 'type']] },
  ktgg: { view: 'judicialRisK-ktggDetail', fields: [] },
  laxx: { view: 'judicialRisK-laxxDetail', extractType: 'courtLian', fields: [] },
  xjpg: { view: 'document', fields: [] },
  pccz: { fields: [['申请人', 'accuser']] },
}

/** Asks for the record behind an entry, or for the address of its document. */
export async function findRecord(entry: CaseRecord, orderNo: string): Promise<DetailRequest | undefined> {
  const { id, dataDim } = entry
  const { view, extractType, isWhole } = recordKinds[dataDim] ?? {}
  if (!view) return undefined
  if (isWhole) return { dataType: view, itemData: entry }
  const reply = extractType
    ? await $api.queryRiskDetailV2({ orderNo, dataType: view, extractType, id })
    : await $api.getSfajDataDim({ orderNo, type: dataDim, id, data: entry })
  if (!reply) return undefined
  if (!reply.data) throw new Error('The record is missing')
  return { dataType: view, itemData: view === 'document' ? reply.data.pdfUrl : reply.data }
}
