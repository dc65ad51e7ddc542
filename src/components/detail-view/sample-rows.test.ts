import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { backend } from '#sample/backend'
import { recordsOf } from '#sample/dimensions'
import { createOrder } from '#sample/orders'
import { companies } from '#sample/world'
import type { Company } from '#sample/world/entities'
import { pageStack } from '@/platform/page-stack'
import type { DetailOperations } from './dimension-detail'
import type { DetailRequest, DimensionOperations } from './dimension-list'
import { judicialPageViews, type PageViews } from './model-views'
import {
  DimensionComponentRegistry,
  loadDimension,
  ModuleDetailComponentMap,
  ModuleListComponentMap,
  type View,
} from './tables'

/** Rows of a list, and records opened from them, that are enough to see every field filled once. */
const enough = 10
const companiesAsked = 40

const noRows =
  'sample/dimensions names the fields of sample rows, sample/world/counts.ts how many there are, sample/dimensions/index.ts lists the files'

const operationsOf = (view: VueWrapper) => view.vm.$.exposed as DimensionOperations & DetailOperations

beforeEach(() => {
  pageStack.relaunch('/pages/index/index')
  vi.stubGlobal('fetch', (url: string, request: RequestInit) => backend.request(url, request))
})

async function askList(fields: object) {
  const response = await backend.request('/api/companyInfo/list', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(fields),
  })
  return response.json()
}

const aboutCompany = { keyType: 'ent', queryType: '1' }
const aboutPerson = { keyType: 'per', queryType: '4' }

const orderOf = ({ name, representative }: Company, isAboutPerson: boolean) => {
  const request = isAboutPerson ? { ...aboutPerson, idCard: representative!.name } : aboutCompany
  return (createOrder({ name, ...request }, { headers: new Headers() }) as { orderNo: string }).orderNo
}

/** Persons are asked about within a company that they represent. This one has records of all kinds. */
const ofPersons = companies.filter(({ representative }) => representative?.name === '祁牧野')

/** Those with the most records of a kind. */
const richest = (code: string) =>
  companies
    .map((company) => ({ company, count: recordsOf(company, code).count }))
    .filter(({ count }) => count > 0)
    .sort((one, other) => other.count - one.count)
    .slice(0, companiesAsked)
    .map(({ company }) => company)

/** The records say nothing of it. */
const neverFilled = '负有直接责任的中介机构概要信息'

/** Remembers which labels ever had a value beside or below them. */
class Labels {
  private readonly filled = new Map<string, boolean>()

  read(view: VueWrapper) {
    for (const label of view.findAll('dt')) {
      const value = label.element.nextElementSibling?.textContent?.trim() ?? ''
      this.filled.set(label.text(), this.filled.get(label.text()) || !['', '-'].includes(value))
    }
  }

  blank = () =>
    [...this.filled].filter(([label, isFilled]) => !isFilled && label !== neverFilled).map(([label]) => label)
}

/** Opens the records of the first cards, as the page of one record shows them. */
async function openRecords(
  view: VueWrapper,
  orderNo: string,
  labels: Labels,
  views: PageViews['records'] = {},
) {
  for (const card of view.findAll('.qh-list-item.is-link').slice(0, 3)) await card.trigger('click')
  await flushPromises()
  const requests = (view.emitted('toDetail') ?? []) as [DetailRequest][]
  for (const [{ dataType, itemData }] of requests) {
    const component = await loadDimension(views[dataType]?.component ?? ModuleDetailComponentMap(dataType))
    expect(component, `the view of the record "${dataType}"`).toBeDefined()
    const record = mount(component!, { props: { orderNo } })
    operationsOf(record).setApiData(itemData)
    await flushPromises()
    labels.read(record)
    record.unmount()
  }
}

const build = (views: Record<string, View>, recordViews?: PageViews['records']) =>
  Promise.all(
    Object.entries(views).map(async ([code, { component, props }]) => ({
      code,
      props,
      component: await loadDimension(component),
      recordViews,
    })),
  )

const filtered = Object.keys(DimensionComponentRegistry).filter((name) => name.endsWith('Filter'))
const built = [
  ...(await build(ModuleListComponentMap)),
  ...(await build(judicialPageViews.lists!, judicialPageViews.records)),
  ...(await build(Object.fromEntries(filtered.map((component) => [component, { component }])))),
]

describe('the sample backend fills every label of a list and of its records', () => {
  test.each(built.filter(({ component }) => component))(
    '$code',
    async ({ component, props, recordViews }) => {
      const [rows, records] = [new Labels(), new Labels()]
      let shown = 0
      const { dataType, extractType } = operationsOf(mount(component!, { props })).getQueryParams()
      const isAboutPerson = dataType === 'personInfo'
      for (const company of isAboutPerson ? ofPersons : richest(extractType || dataType || '')) {
        const { name } = company
        const orderNo = orderOf(company, isAboutPerson)
        const view = mount(component!, { props: { ...props, orderNo, entName: name } })
        const operations = operationsOf(view)
        const reply = await askList({ orderNo, ...operations.getQueryParams(), page: 1, size: 10 })
        operations.setApiData(reply)
        await view.vm.$nextTick()
        shown += operations.getLoadedCount()
        rows.read(view)
        await openRecords(view, orderNo, records, recordViews)
        view.unmount()
        if (shown >= enough && !rows.blank().length && !records.blank().length) break
      }
      expect(shown, noRows).toBeGreaterThan(0)
      expect({ rows: rows.blank(), records: records.blank() }).toEqual({ rows: [], records: [] })
    },
  )
})
