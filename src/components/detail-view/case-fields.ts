import { idCardMask } from '@/common/util'
import { judicialCase, type Field, type Row } from './fields'

/** What the records of enforced judgements have in common. */
export const caseNumber: Field = { label: '案号', value: 'caseCode', link: judicialCase }
export const claim: Field = { label: '执行标的', value: 'execMoney', isAmount: true, suffix: '元' }
export const unpaid: Field = { label: '未履行金额', value: 'unexecMoney', isAmount: true, suffix: '元' }
export const court: Field = { label: '执行法院', value: 'courtName' }
export const filedOn: Field = { label: '立案日期', value: 'regDate' }

/** An identity card's number holds a date of birth. The code of a company may be as long. */
const idCardNumber = /^\d{6}(19|20)\d\d(0\d|1[0-2])[0-3]\d{4}[\dX]$|^\d{15}$/i

/** The number of a person whom a court limits, masked, or the code of a company, which is public. */
export function identityNumber({ entityId }: Row) {
  const number = String(entityId ?? '')
  return idCardNumber.test(number) ? idCardMask(number) : number
}

/** Leads to the documents of a bankruptcy. */
export const relatedDocuments: Field = {
  label: '关联文书公告',
  value: () => '查看详情',
  link: ({ id }) => ({ to: 'record', dataType: 'poChanChongZhong-Related', itemData: { id } }),
}
