import { useQueryHistory } from '@/components/search-history/query-history'

/** The user's last risk searches. */
export const useRiskHistory = () =>
  useQueryHistory({
    queryType: '8',
    deletedBy: 'type',
    words: { loading: '删除中', done: '删除成功', failed: '删除失败，请重试' },
  })
