import { countPhrase, dimensions, findDimension, type Dimension } from '@/common/dimensions'
import { tellFailure } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { knownToUser } from '@/common/request'
import { createQueryOrderNo } from '@/hooks/entity'
import { queryBasicInfo, queryCompanyInfo } from '@/hooks/order-data'
import { appendQueryStr, formatQueryURL, hasPage, whileHere } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

/** How the pages of the risk dimensions show one of them. */
export interface RiskDimensionDescriptor {
  dataType: string
  name: string
  /** The module that draws it. */
  component: string
  /** The codes of the current and of the past records, which share one page. */
  refs?: [current: string, history: string]
  /** The list page doesn't show it; whoever asks opens another page. */
  undone?: boolean
  /** The module draws its own title. */
  hideTitle?: boolean
  /** Of a pair: both dimensions, and which of them this one is. */
  tablist?: RiskDimensionDescriptor[]
  current?: number
}

type Descriptor = Omit<RiskDimensionDescriptor, 'dataType' | 'tablist' | 'current'>

/** Current and past records share a module, and so do the tabs of a page. */
function describe({ code, name, past, risk, tabs = [], isRiskListUndone: undone }: Dimension) {
  if (!risk) return []
  const refs: Descriptor['refs'] = past ? [code, past] : undefined
  return (refs ?? [code, ...tabs]).map((shown): [string, Descriptor] => [
    shown,
    {
      name: refs ? findDimension(shown)!.name : name,
      component: risk,
      refs,
      undone,
      hideTitle: tabs.length > 0,
    },
  ])
}

const dataTypeMap: Readonly<Record<string, Readonly<Descriptor>>> = {
  ...Object.fromEntries(dimensions.flatMap(describe)),
  graph: { name: '澜汐图谱', component: 'risk_graph', hideTitle: true },
  /** Stands for every code that isn't here. */
  not_define: { name: '数据类型异常', component: 'not_define' },
}

/** Finds a dimension by its code or by its name. */
export function findCurrentModule(key: string): RiskDimensionDescriptor | undefined {
  const dataType = Object.hasOwn(dataTypeMap, key)
    ? key
    : Object.keys(dataTypeMap).find((code) => dataTypeMap[code]!.name === key)
  return dataType === undefined ? undefined : { ...dataTypeMap[dataType]!, dataType }
}

/** What a page needs to show a dimension; an unknown one is told as such. */
export function getRenderInfo(key: string): RiskDimensionDescriptor {
  const dimension = findCurrentModule(key) ?? findCurrentModule('not_define')!
  const { refs, dataType } = dimension
  if (!refs) return dimension
  return {
    ...dimension,
    tablist: refs.map((code) => findCurrentModule(code)!),
    current: refs.indexOf(dataType),
  }
}

/** The tab to open: the nearest one with records, looked for to the left first. */
export function findCurrent(tabs: { count?: number }[], preferred: number) {
  const hasRecords = ({ count = 0 }) => count > 0
  if (preferred >= tabs.length) return 0
  const before = tabs.slice(0, preferred + 1).findLastIndex(hasRecords)
  return before < 0 ? Math.max(0, tabs.findIndex(hasRecords)) : before
}

export const formatTotalText = (
  count: number,
  { dataType, name }: Pick<RiskDimensionDescriptor, 'dataType' | 'name'>,
) => `共${count}${countPhrase(findDimension(dataType), name)}`

/** Whose risk is asked for; the values become the query of the list page. */
interface RiskNavOption {
  /** Code or name of the dimension. */
  dataType: string
  /** "e0" when the party is of the other kind. */
  entid?: string
  personid?: string
  orderNo: string
  entName?: string
  /** Leaves out the tabs. */
  hidden?: boolean
  totalCount?: number
  propertyAppCount?: number
  propertyMiniprogramCount?: number
}

/** Whether the list page of the risk dimensions shows this one. */
export function hasRiskList(dataType: string) {
  const dimension = findCurrentModule(dataType)
  return Boolean(dimension && !dimension.undone)
}

/** Opens the list of a risk dimension. False: there is none; nothing: the option lacks what it needs. */
export function navToRiskById(option: RiskNavOption) {
  if (!option.dataType || !(hasPage(option.personid) || hasPage(option.entid))) {
    promptUi.toast('参数异常')
    return undefined
  }
  if (!hasRiskList(option.dataType)) return false
  pageStack.push(formatQueryURL('/pages/query/company/middleware/list', option))
  return true
}

/** Opens a dimension of a company that has no order yet. The new order says how many records there are. */
export async function navToRiskByOrderNo(option: RiskNavOption & { entName: string }) {
  const { dataType, orderNo: source, entName, entid } = option
  const isHere = whileHere()
  try {
    const orderNo = await createQueryOrderNo(source, entName, entid)
    if (!orderNo) return
    const [basic, summary] = await underIndicator(() =>
      Promise.all([queryBasicInfo(orderNo), queryCompanyInfo(orderNo)]),
    )
    if (!basic || !summary || !isHere()) return
    const code = findCurrentModule(dataType)?.dataType ?? dataType
    const { countKey = `${code}Count`, name: text } = findDimension(code) ?? {}
    const totalCount = { ...basic.count, ...summary.count }[countKey]
    const params = { orderNo, dataType: code, entName, entId: entid, totalCount, gridItem: { code, text } }
    pageStack.push(appendQueryStr('/pages/query/company/module/list', { params }))
  } catch (error) {
    if (error !== knownToUser) tellFailure(error, '系统异常')
  }
}
