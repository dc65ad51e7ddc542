import { reactive, ref } from 'vue'
import type { AdvanceSearchRow } from '@/api/customers'
import { $api, RequestError } from '@/common/request'
import { givenList } from '@/common/texts'
import { useRowPager } from '@/hooks/pager'
import { promptUi } from '@/platform/prompt-ui'
import { pageSize, searchRequest, type CustomerSubmitRecord } from '../description'

export const mostRows = 100

/** The orders of the list, in which the backend's own is called "default". */
export const sortOptions = [
  { text: '默认排序', code: 'default' },
  { text: '成立日期从早到晚', code: 'ESDATE:asc' },
  { text: '成立日期从晚到早', code: 'ESDATE:desc' },
  { text: '注册资本从低到高', code: 'REGCAP:asc' },
  { text: '注册资本从高到低', code: 'REGCAP:desc' },
]

export interface Customer {
  id: string
  name: string
  contact: string
  email: string
  frname: string
  status: string
  regCapStr: string
  regDate: string
}

function toCustomer(row: AdvanceSearchRow): Customer {
  const [id, name, contact, email, frname, status, regCapStr, , regDate] = row.map((value) =>
    String(value ?? ''),
  )
  const phones = contact!
    .split(/<br *\/?>/)
    .filter(Boolean)
    .join('，')
  return { id, name, contact: phones, email, frname, status, regCapStr, regDate } as Customer
}

const usedUp = '您的今日查询次数已达到上限，请明天再查询'
const busy = '900'

/** The companies that meet a description, page by page. */
export function useResults(condition: CustomerSubmitRecord) {
  const sort = ref((condition.sort_field as string) || 'default')
  const count = ref(0)
  const isBusy = ref(false)
  const isUsedUp = ref(false)

  const pager = useRowPager({
    size: pageSize,
    limit: mostRows,
    async fetch(page) {
      condition.sort_field = sort.value === 'default' ? '' : sort.value
      return (await $api.advanceSearchCompany(searchRequest(condition, page)))?.data
    },
    read({ exportCount, totalCount, flagLimit, aaData }) {
      if (String(flagLimit) === '1') {
        promptUi.toast(usedUp)
        isUsedUp.value = true
        count.value = 0
        pager.pages.length = 0
        return { rows: [] }
      }
      count.value = Number(exportCount) || 0
      return { rows: givenList(aaData, totalCount).map(toCustomer), total: totalCount }
    },
    onFailure(error) {
      isBusy.value = !pager.pages.length && error instanceof RequestError && error.statusCode === busy
    },
  })

  function restart() {
    isUsedUp.value = false
    isBusy.value = false
    return pager.restart()
  }

  function sortBy(code: string) {
    sort.value = code
    return restart()
  }

  return reactive({ ...pager, sort, count, isBusy, isUsedUp, usedUp, restart, sortBy })
}
