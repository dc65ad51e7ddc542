import type { FoundRisk, RiskType } from '@/api/risk-scan'
import { listOf } from '@/common/texts'
import { formatAmount } from '@/hooks/util'

/** How the search shows a kind of record, and where a tap on one leads. */
export interface RiskKind {
  name: string
  /** Its tag is red. */
  isSevere?: boolean
  /** The field that names the record. */
  title: string
  /** Label → field. */
  rows: Record<string, string>
  /** Code of the page that shows a whole record of a risk dimension. */
  dataType?: string
  /** Code of the view that shows the whole record. */
  view?: string
  /** A tap opens the record's document, by this title. */
  document?: string
}

const listing = { 列入原因: 'inreason', 列入决定机关: 'exec_org', 列入日期: 'risk_date' }
const sides = { 原告: 'applicant', 被告: 'defendant' }

export const riskKinds: Record<RiskType, RiskKind> = {
  dishonesty: {
    name: '失信被执行人',
    isSevere: true,
    title: 'entity_name',
    rows: {
      案号: 'risk_doc_code',
      执行法院: 'exec_org',
      履行情况: 'performance',
      执行依据文号: 'gist_code',
      立案日期: 'risk_date',
      发布日期: 'publish_date',
    },
    dataType: 'dishonesty',
  },
  executed: {
    name: '被执行人',
    isSevere: true,
    title: 'entity_name',
    rows: {
      案号: 'risk_doc_code',
      '执行标的(元)': 'risk_price',
      立案日期: 'risk_date',
      执行法院: 'exec_org',
    },
    dataType: 'zxz',
  },
  case_end: {
    name: '终本案件',
    isSevere: true,
    title: 'entity_name',
    rows: {
      案号: 'risk_doc_code',
      执行法院: 'exec_org',
      '执行标的(元)': 'risk_price',
      '未履行金额(元)': 'unexec_money',
      立案日期: 'reg_date',
      终本日期: 'risk_date',
    },
    view: 'judicialRisK-executedXXDetail-zhongben',
  },
  judgement: {
    name: '裁判文书',
    title: 'title',
    // The parties come first, each under its role.
    rows: {
      案号: 'risk_doc_code',
      案由: 'case_cause',
      裁判日期: 'judge_date',
      发布日期: 'publish_date',
    },
    view: 'judicialRisK-judgementDetail',
  },
  court_notice: {
    name: '开庭公告',
    title: 'risk_doc_code',
    rows: { ...sides, 案由: 'case_cause', 法院: 'exec_org', 开庭时间: 'risk_date' },
    view: 'judicialRisK-ktggDetail',
  },
  court_lian: {
    name: '立案信息',
    title: 'risk_doc_code',
    rows: { ...sides, 案由: 'case_cause', 立案日期: 'risk_date' },
    view: 'judicialRisK-laxxDetail',
  },
  bankruptcy: {
    name: '破产重整',
    isSevere: true,
    title: 'risk_doc_code',
    rows: {
      被申请人: 'defendant',
      申请人: 'applicant',
      破产类型: 'case_type',
      经办法院: 'exec_org',
      公开日期: 'risk_date',
    },
    dataType: 'bankruptcyOpenCase',
  },
  court: {
    name: '法院公告',
    title: 'risk_doc_code',
    rows: { ...sides, 公告类型: 'type', 公告人: 'exec_org', 发布日期: 'publish_date' },
    view: 'judicialRisK-courtDetail',
  },
  court_auction: {
    name: '司法拍卖',
    title: 'title',
    rows: {
      '起拍价(元)': 'risk_price',
      处置单位: 'exec_org',
      关联对象: 'related_entity',
      拍卖时间: 'risk_date',
    },
    view: 'justiceAuction-detail',
  },
  limit_consume: {
    name: '限制高消费',
    isSevere: true,
    title: 'risk_doc_code',
    rows: {
      限消令对象: 'entity_name',
      关联对象: 'related_entity',
      申请人: 'applicant',
      立案日期: 'risk_date',
      发布日期: 'publish_date',
    },
    document: '限制消费令',
  },
  xjpg: {
    name: '询价评估',
    title: 'risk_doc_code',
    rows: {
      标的物: 'property_right',
      '询价结果(元)': 'risk_price',
      标的物所有人: 'related_entity',
      // The backend has the two sides the other way round here.
      被执行人: 'applicant',
      申请执行人: 'defendant',
      法院名称: 'exec_org',
      发布日期: 'publish_date',
    },
  },
  admin_punishment: {
    name: '行政处罚',
    title: 'risk_doc_code',
    rows: { 处罚单位: 'exec_org', 违法事实: 'content', 行政相对人: 'entity_name', 决定日期: 'risk_date' },
  },
  case_abnormal: { name: '经营异常', isSevere: true, title: 'entity_name', rows: listing },
  violation: { name: '严重违法', isSevere: true, title: 'entity_name', rows: listing },
  tax_illegal: {
    name: '税收违法',
    isSevere: true,
    title: 'entity_name',
    rows: { 案件性质: 'eval_reason', 违法事实: 'illegal', 认定或所属日期: 'eval_date' },
  },
  tax_arrears: {
    name: '欠税公告',
    title: 'entity_name',
    rows: {
      欠税类型: 'tax_type',
      '欠税余额(元)': 'risk_price',
      '当前新发生的欠税金额(元)': 'tax_sum_new',
      认定日期或所属日期: 'eval_date',
    },
  },
  tax_abnormal: {
    name: '非正常户',
    isSevere: true,
    title: 'entity_name',
    rows: { 认定所属日期: 'eval_date' },
  },
}

/** Fields that name companies or persons. */
const partyFields = new Set(['entity_name', 'applicant', 'defendant', 'related_entity'])
const namesParties = (field: string) => partyFields.has(field)

/** Case numbers begin in the narrow signs in which people type them. */
const withNarrowYear = (text: string) => text.replace(/^((?:<[^>]*>)*)（([^（）]*)）/, '$1($2)')

/** What a row says in a field, the found words marked. Everything may be markup. */
export function formatHighlight(field: string, { highlight, ...row }: FoundRisk): string | string[] {
  const value = row[field] as string | string[] | null | undefined
  const marked = highlight?.[field]
  if (!Array.isArray(value)) return withNarrowYear(String((value && marked) || (value ?? '')))
  const items = [...value]
  for (const [index, place] of listOf(highlight?.[`${field}_index`] as number[]).entries())
    if (place in items) items[place] = String(listOf(marked as string[])[index] || items[place])
  return items
}

/** The parties of a judgement under their roles, such as 原告. */
function formatParties(row: FoundRisk) {
  const parties = listOf(formatHighlight('related_entity', row))
  const groups = new Map<string, string[]>()
  for (const [index, role] of listOf(row.related_entity_role as string[]).entries())
    groups.set(role, [...(groups.get(role) ?? []), parties[index] ?? '-'])
  return [...groups].map(([label, content]) => ({ label, content, hasParties: true }))
}

/** What names a record. Some penalties have nothing but a number. */
function titleOf(row: FoundRisk, field: string) {
  const title = formatHighlight(field, row)
  const isNumbered = row.risk_type === 'admin_punishment' && /^\d+$/.test(String(title))
  return isNumbered ? `第${String(title)}号` : title
}

/** A record as its card shows it; nothing for a kind that the app doesn't know. */
export function cardOf(row: FoundRisk) {
  const kind = riskKinds[row.risk_type] as RiskKind | undefined
  if (!kind) return undefined
  return {
    ...kind,
    title: titleOf(row, kind.title),
    isParty: namesParties(kind.title),
    isLink: Boolean(kind.dataType || kind.view || kind.document),
    lines: [
      ...(row.risk_type === 'judgement' ? formatParties(row) : []),
      ...Object.entries(kind.rows).map(([label, field]) => ({
        label,
        content: label.endsWith('(元)') ? formatAmount(row[field]) : formatHighlight(field, row),
        hasParties: namesParties(field),
      })),
    ],
  }
}
