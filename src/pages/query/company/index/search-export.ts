import type { DictTreeNode, SearchExportRequest } from '@/api/customers'
import type { SearchCondition } from '@/api/search'
import { $api, knownToUser } from '@/common/request'
import { validEmail } from '@/common/util'
import type { FilterSources } from './filters'

/** The orders in which the companies found can be listed. */
export const sortMapList = [
  { label: '默认排序', value: '' },
  { label: '成立日期从晚到早', value: 'esdate:desc' },
  { label: '成立日期从早到晚', value: 'esdate:asc' },
  { label: '注册资本从高到低', value: 'regcap:desc' },
  { label: '注册资本从低到高', value: 'regcap:asc' },
]

function parseCondition(text: string): Partial<SearchCondition> {
  try {
    return JSON.parse(text || '{}') as SearchCondition
  } catch {
    return {}
  }
}

/** The name of the narrowest level that was chosen. */
function chosenName(nodes: DictTreeNode[] = [], [code, ...below]: (string | undefined)[]): string {
  const node = nodes.find((one) => code && one.code === code)
  return node ? chosenName(node.children, below) || node.name : ''
}

/** What is exported: the condition of the search, and the same in words. */
export function getExportConditionData(
  { selectConditionData, lastInputName }: { selectConditionData: string; lastInputName: string },
  { region, industry, entStatus }: FilterSources,
): Pick<SearchExportRequest, 'selectConditionData' | 'selectConditionDataName'> {
  const condition = parseCondition(selectConditionData)
  const regionName = chosenName(region, [
    condition.level1_area_code,
    condition.level2_area_code,
    condition.level3_area_code,
  ])
  const industryName = chosenName(industry, [
    condition.level1_industry,
    condition.level2_industry,
    condition.level3_industry,
    condition.level4_industry,
  ])
  const order = sortMapList.find(({ value }) => value === condition.sort_field)
  return {
    selectConditionData: JSON.stringify({ ...condition, entname: lastInputName }),
    selectConditionDataName: JSON.stringify({
      regionid: `地区:${regionName || '全部'}`,
      nicid: `行业:${industryName || '全部'}`,
      status: `企业状态:${chosenName(entStatus, [condition.status]) || '全部'}`,
      sort_field: `排序:${order?.label ?? '默认排序'}`,
    }),
  }
}

const companySearchType = 2
const exportCount = 20

/** How the first companies found are exported. */
export const exportOfResults = { kind: companySearchType, rows: exportCount, recordsTab: 2 }

/** Ends once the export was accepted; fails with the text for the user otherwise. */
export async function searchExport(
  request: Pick<SearchExportRequest, 'selectConditionData' | 'selectConditionDataName' | 'sendEmail'>,
) {
  if (!validEmail(request.sendEmail)) throw new Error('请输入正确的邮箱')
  const reply = await $api.searchExport({
    exportType: 'free',
    exportCount,
    exportDataType: companySearchType,
    ...request,
  })
  if (!reply) throw knownToUser
  if (reply.code !== 20000) throw new Error(reply.msg || '导出失败，请重试')
  if (Number(reply.data?.state) !== 1) throw new Error('今日导出次数已用完')
}
