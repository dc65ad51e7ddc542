import { idCardMask } from '@/common/util'
import { judicialCase, type Field, type Row } from './fields'

/** What the records of enforced judgements have in common. */
export const caseNumber: Field = { label: '案号', value: 'caseCode', link: judicialCase }
export const claim: Field = { label: '执行标的', value: 'execMoney', isAmount: true, suffix: '元' }
export const unpaid: Field = { label: '未履行金额', value: 'unexecMoney', isAmount: true, suffix: '元' }
export const court: Field = { label: '执行法院', value: 'courtName' }
export const filedOn: Field = { label: '立案日期', value: 'regDate' }

/** A person's number holds a date of birth. The code of a company may be as long, and is public. */
const isPersonal = /^\d{6}(19|20)\d{9}[\dX]$|^\d{15}$/i

/** Of whom a court limits. */
export function identityNumber({ entityId }: Row) {
  const number = String(entityId ?? '')
  return isPersonal.test(number) ? idCardMask(number) : number
}

/** Leads to the documents of a bankruptcy. */
export const relatedDocuments: Field = {
  label: '关联文书公告',
  value: () => '查看详情',
  link: ({ id }) => ({ to: 'record', dataType: 'poChanChongZhong-Related', itemData: { id } }),
}
