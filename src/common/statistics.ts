import { log } from './log'

/** What is told with a usage event: `button_name`, `page_name`, `open_page` and the like. */
export type StatParams = Record<string, unknown>

/** Usage events end in the log; nothing is sent. */
export const plusStatistic = (name: string, params: StatParams) => log('埋点数据：', name, params)

/** Sends one event, or one for each entry of a record of events. */
export function statEvent(name: string | Record<string, StatParams>, params?: StatParams) {
  if (typeof name === 'object') {
    for (const [key, value] of Object.entries(name)) statEvent(key, value)
  } else if (name && params) plusStatistic(name, params)
}

export function buttonStatEvent(name: string, button: string) {
  if (name && button) statEvent(name, { button_name: button })
}

export function corePageStatEvent(page: string) {
  if (page) statEvent('corepage', { page_name: page })
}

/** The shareholding graphs. A company has one when it has records of the kind that `countKey` counts. */
export const RISK_GRAPH_LIST = [
  {
    name: '股东信息图',
    value: 'shareHolder',
    countKey: 'shareHolderCount',
    cover: '/static/ui/detail/gdxxt.png',
  },
  {
    name: '对外投资图',
    value: 'entInvest',
    countKey: 'companyInvestCount',
    cover: '/static/ui/detail/dwtzt.png',
  },
]

const graphFields = ['open_page', 'button_name', 'visit_time', 'visit_depth', 'function_name']

export function graphStatEvent(graph: string, fields: StatParams = {}) {
  const name = RISK_GRAPH_LIST.find(({ value }) => value === graph)?.name
  if (!name) return
  for (const key of graphFields)
    if (key in fields) fields[key] = fields[key] ? `${name}-${fields[key]}` : name
  statEvent('lanxi_diagram', fields)
}
