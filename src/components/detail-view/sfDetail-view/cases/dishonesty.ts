import { caseNumber, court, filedOn } from '../../case-fields'
import { judicialCase, type Card, type Field, type Section } from '../../fields'

const listedOn: Field = { label: '发布日期', value: 'publishDate' }

export const dishonestyCard: Card = {
  layout: 'rows',
  lines: [
    { label: '主体名称', value: 'entityName' },
    caseNumber,
    { label: '案件状态', value: 'status' },
    filedOn,
    court,
    listedOn,
  ],
}

/** The case of an entry, unless the entry belongs to none. */
export const boundCase: Field['link'] = (row) => (row.notBindCase ? undefined : judicialCase(row))

export const dishonestySections = (
  linkedCase: Field['link'] = judicialCase,
  conduct = 'relateType',
): Section[] => [
  {
    lines: [
      [
        { label: '类型', value: 'partyTypeName' },
        { label: '省份', value: 'areaName' },
      ],
      [
        { label: '执行依据文号', value: 'gistId', link: linkedCase },
        { label: '做出执行依据单位', value: 'gistUnit' },
      ],
      [{ label: '失信类型', value: conduct }, listedOn],
      [
        { label: '已履行', value: 'performedPart' },
        { label: '未履行', value: 'unPerformPart' },
      ],
      { label: '被执行人的履行情况', value: 'performance' },
      { label: '生效法律文书确定的义务', value: 'duty' },
    ],
  },
]
