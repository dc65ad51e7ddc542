import { shallowRef } from 'vue'
import type { DimensionOperations } from './dimension-list'
import type { Row } from './fields'

interface RecordCodes {
  title: string
  apiName: string
  extractType: string
}

/** For a dimension with a view of its own: its one record, and what a host may call on it. */
export function useDimensionRecord<Record extends Row>({ title, apiName, extractType }: RecordCodes) {
  const record = shallowRef<Record>()
  const countRecords = () => (record.value ? 1 : 0)

  const take: DimensionOperations['setApiPageData'] = (reply) => {
    record.value = (reply?.data as { apiData?: Record } | undefined)?.apiData
    return countRecords()
  }

  const operations: DimensionOperations = {
    getTitle: () => title,
    getApiName: () => apiName,
    getExtractType: () => extractType,
    getQueryParams: () => ({ dataType: apiName, extractType }),
    setApiData: take,
    setApiPageData: take,
    getLoadedCount: countRecords,
    getTotalCount: countRecords,
    clearData: () => (record.value = undefined),
  }
  return { record, operations }
}
