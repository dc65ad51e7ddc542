import { idCardMask } from '@/common/util'
import type { Field, Row } from '../../fields'

/** The records name their person by the identity number. It is masked before anything is done with them. */
export const withMaskedNumber =
  (field: string) =>
  (row: Row): Row => ({ ...row, [field]: row[field] && idCardMask(String(row[field])) })

export const debtor: Field = { label: '主体名称', value: 'INAMECLEAN' }
export const caseCode: Field = { label: '案号', value: 'CASECODE' }
export const claim: Field = { label: '执行标的（元）', value: 'EXECMONEY' }
export const court: Field = { label: '执行法院', value: 'COURTNAME' }
export const filedOn: Field = { label: '立案日期', value: 'REGDATECLEAN' }
export const publishedOn: Field = { label: '发布日期', value: 'PUBLISHDATECLEAN' }
