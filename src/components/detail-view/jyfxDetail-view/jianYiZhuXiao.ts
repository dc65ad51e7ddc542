import { defineDimensionList } from '../dimension-list'
import { period } from '../fields'
import { fetchRecord } from '../open-fetched'

export default defineDimensionList({
  title: '简易注销',
  apiName: 'cancelEasy',
  hasAdvert: true,
  async open({ id }, { orderNo = '' }) {
    const itemData = await fetchRecord({ orderNo, extractType: 'cancelEasy', id })
    return itemData && { to: 'record', dataType: 'jianYiZhuXiao-detail', itemData }
  },
  card: {
    layout: 'rows',
    lines: [
      { label: '企业名称', value: 'entname' },
      { label: '登记机关', value: 'regorg' },
      { label: '公告期', value: period('dateFrom', 'dateTo') },
      { label: '简易注销结果', value: 'result' },
    ],
  },
})
