import type { QueryCreateRequest } from '@/api/search'
import { plusStatistic } from '@/common/statistics'
import { pageStack } from '@/platform/page-stack'
import { without } from './auth'
import {
  createOrder,
  createQueryEnt,
  isEnt,
  openWithOrder,
  showQueryFailure,
  type OrderRequest,
} from './entity'
import { appendQueryStr, hasPage } from './util'

/** Whom to open: an order that exists already, or a person by id and name. */
export interface PersonParams extends Partial<QueryCreateRequest> {
  orderNo?: string
  /** The names that rows have for `businessId` and `name`. */
  frId?: string
  frName?: string
}

const personPage = '/pages/query/company/personal/main/main'

const orderOf = ({ orderNo: _, name = '', ...params }: PersonParams): OrderRequest => ({
  ...params,
  name,
  keyType: 'per',
  queryType: '2',
})

/** The one way to open a person. A guest logs in first, unless there is an order already. */
export function navigatePersonMain(params: PersonParams = {}) {
  params.name ||= params.frName
  params.businessId ||= params.frId
  const { orderNo, name, businessId } = params
  if (orderNo) return pageStack.push(appendQueryStr(personPage, { orderNo }))
  if (!name || !businessId) return undefined
  const open = () => openWithOrder(personPage, orderOf(params), { call: 'searchCompanyCreate', query: {} })
  return without(open, true, true)
}

/** The order of a person's page that was opened without one; an empty text when there is none. */
export async function createOrderNo(params: PersonParams) {
  if (params.orderNo) return params.orderNo
  try {
    return (await createOrder(orderOf(params), 'searchCompanyCreate'))?.orderNo ?? ''
  } catch (error) {
    showQueryFailure(error)
    return ''
  }
}

/** Opens whoever holds a role: a person, or an organisation. */
export function createPerson(id: string | undefined, name: string) {
  if (!hasPage(id)) return undefined
  if (isEnt(name)) return createQueryEnt('', name)
  plusStatistic('personhomepage', { sourcefunction: '人员主页-法定代表人' })
  return navigatePersonMain({ frId: id, frName: name })
}
