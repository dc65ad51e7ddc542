import { claim, court, filedOn, unpaid } from '../../case-fields'
import { saysNothing, type Card } from '../../fields'

/** Whether the debtor stands, or stood, on the courts' public list. */
function dishonesty(status: unknown) {
  if (saysNothing(status) || status === '无失信') return '无失信'
  return status === '已下架' ? '失信（历史存在）' : '失信（失信中）'
}

const isFinal = ({ caseState }: { caseState?: unknown }) => String(caseState ?? '').includes('终本')

/** An enforced judgement, whatever has become of it. */
export const debtCard: Card = {
  layout: 'rows',
  lines: [
    { label: '主体名称', value: 'entityName' },
    { label: '案号', value: 'caseCode' },
    claim,
    filedOn,
    { label: '执行状态', value: 'caseState' },
    {
      label: '失信状态',
      value: ({ status }) => dishonesty(status),
      color: ({ status }) => (dishonesty(status) === '无失信' ? undefined : 'var(--red)'),
    },
    { ...unpaid, label: '未履行标的', when: isFinal },
    { label: '终本日期', value: 'finalDate', when: isFinal },
    court,
    {
      label: '关联文书公告',
      value: ({ isRelateCourtDoc }) => (['0', '', '-'].includes(String(isRelateCourtDoc)) ? '' : '查看详情'),
      link: ({ caseCode, courtName, bzxrGistId, sxrGistId }) => ({
        to: 'record',
        dataType: 'judicialRisK-executedRelated',
        itemData: { caseCode, courtName, bzxrGistId, sxrGistId },
      }),
    },
  ],
}
