import { $api } from '@/common/request'
import { defineDimensionDetail } from '../dimension-detail'
import { recordsIn, type Field, type Row, type Section } from '../fields'

const title: Field = { label: '', value: 'title' }

const documentFields: Field[] = [
  title,
  { label: '案号', value: 'caseCode' },
  { label: '审理法院', value: 'court' },
  { label: '案件类型', value: 'caseType' },
  { label: '案由', value: 'reason' },
  { label: '审判程序', value: 'program' },
  { label: '裁判日期', value: 'judgeDate' },
  { label: '公布日期', value: 'publishDate' },
]

const hearingFields: Field[] = [
  title,
  { label: '案号', value: 'caseCode' },
  { label: '开庭日期', value: 'openDate' },
  { label: '案由', value: 'reason' },
  { label: '原告', value: 'accuser' },
  { label: '被告', value: 'defendant' },
  { label: '公告内容', value: 'content' },
]

const section = (name: string, list: string, lines: Field[], opens?: true): Section => ({
  title: (row) => `${name} ${recordsIn(row[list]).length}`,
  when: (row) => recordsIn(row[list]).length,
  fold: true,
  entries: {
    of: list,
    lines,
    open: (row) =>
      opens ? { to: 'record', dataType: 'judicialRisK-judgementDetail', itemData: row } : undefined,
  },
})

export default defineDimensionDetail({
  title: '关联文书公告',
  async load({ caseCode, courtName, bzxrGistId, sxrGistId }, { orderNo }) {
    const reply = await $api.searchCompanyItem<{ apiData?: Row }>({
      caseCode,
      courtName,
      bzxrGistId,
      sxrGistId,
      orderNo,
      modelType: 'judicialRisK-executedRelated',
    })
    if (reply && !reply.data?.apiData) throw new Error('The documents are missing')
    return reply?.data.apiData
  },
  sections: [
    section('执行文书', 'zxcdList', documentFields, true),
    section('裁判文书', 'cpwsList', documentFields, true),
    section('开庭公告', 'ktggList', hearingFields),
  ],
})
