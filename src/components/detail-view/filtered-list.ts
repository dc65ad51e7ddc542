import { defineComponent, h, shallowRef } from 'vue'
import { formatAmount } from '@/hooks/util'
import LxFilterDropdown from '../lx/lx-filter-dropdown/lx-filter-dropdown.vue'
import type { FilterMenu, FilterResult } from '../lx/lx-filter-dropdown/menus'
import {
  defineDimensionList,
  hostProps,
  type DimensionList,
  type DimensionOperations,
} from './dimension-list'
import type { DimensionReply } from './reply-rows'

/** What a host may call besides on a list with a filter. */
export interface FilterOperations {
  /** What the user chose, as JSON; empty without a choice. */
  getExtractTypeParams: () => string
}

/** A dimension under a bar of filters, which the backend carries out. */
export interface FilteredList extends Omit<DimensionList, 'apiName'> {
  menus: FilterMenu[]
  /** The menus, once a reply has told more of them. */
  menusWith?: (reply: DimensionReply, menus: FilterMenu[]) => FilterMenu[]
}

interface Found {
  count?: number | string
  /** What the records are worth, in 万元. */
  amount?: number | string
}

/** The menus of a list that is filtered by amounts and a date. All are named by the field of the record. */
export function amountAndDateMenus(
  amounts: Record<string, string>,
  [dateField, date]: [field: string, name: string],
): FilterMenu[] {
  const orders = [
    { title: '默认', value: '' },
    { title: `${date}从早到晚`, value: `${dateField}_asc` },
    { title: `${date}从晚到早`, value: `${dateField}_desc` },
    ...Object.entries(amounts).flatMap(([field, name]) => [
      { title: `${name}从大到小`, value: `${field}_desc` },
      { title: `${name}从小到大`, value: `${field}_asc` },
    ]),
  ]
  return [
    {
      name: '金额筛选',
      type: 'amt',
      submenu: Object.entries(amounts).map(([key, name]) => ({
        title: `${name}（万元）`,
        type: 'Amount',
        key,
        minValue: '',
        maxValue: '',
      })),
    },
    { name: `${date}筛选`, type: 'time', submenu: [{ title: '', type: 'Date', key: dateField }] },
    { name: '排序', type: 'sort', submenu: orders },
  ]
}

const barHeight = '78px'

/** Makes the component of a list with a filter. */
export function defineFilteredList({ menus, menusWith = (_, shown) => shown, ...dimension }: FilteredList) {
  const List = defineDimensionList({ apiName: 'assets_search', ...dimension })

  return defineComponent({
    inheritAttrs: false,
    props: hostProps,
    emits: ['toDetail', 'toCaseDetail', 'createQuery', 'loadApiData'],
    setup(props, { emit, expose }) {
      const list = shallowRef<DimensionOperations>()
      /** Nothing while a list is on its way or has failed: a 0 would read as "none". */
      const found = shallowRef<Found>()
      const shownMenus = shallowRef(menus)
      const choice = shallowRef('')

      function read(reply: DimensionReply) {
        found.value = (reply?.data as { apiData?: Found | null } | undefined)?.apiData ?? undefined
        shownMenus.value = menusWith(reply, shownMenus.value)
      }

      expose({
        getTitle: () => list.value!.getTitle(),
        getApiName: () => list.value!.getApiName(),
        getExtractType: () => list.value!.getExtractType(),
        getQueryParams: () => list.value!.getQueryParams(),
        getExtractTypeParams: () => choice.value,
        setApiData(reply, mode) {
          read(reply)
          return list.value!.setApiData(reply, mode)
        },
        setApiPageData(reply) {
          read(reply)
          return list.value!.setApiPageData(reply)
        },
        getLoadedCount: () => list.value!.getLoadedCount(),
        getTotalCount: () => list.value!.getTotalCount(),
        clearData() {
          choice.value = ''
          found.value = undefined
          return list.value!.clearData()
        },
      } satisfies DimensionOperations & FilterOperations)

      function filter(result: FilterResult) {
        choice.value = JSON.stringify(result)
        found.value = undefined
        list.value!.clearData()
        emit('loadApiData', 'filter')
      }

      return () => [
        h(LxFilterDropdown, {
          filterData: shownMenus.value,
          themeColor: 'var(--blue)',
          showCount: found.value?.count != null ? '1' : '',
          apiDataCount: found.value?.count ?? 0,
          apiDataAmt: formatAmount(found.value?.amount ?? 0),
          onResult: filter,
        }),
        h('div', { style: { height: barHeight } }),
        h(List, {
          ...props,
          ref: list,
          onToDetail: (request: object) => emit('toDetail', request),
          onToCaseDetail: (request: object) => emit('toCaseDetail', request),
          onCreateQuery: (payload: object) => emit('createQuery', payload),
        }),
      ]
    },
  })
}
