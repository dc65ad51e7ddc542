import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '中标信息',
  apiName: 'bid',
  rowsKey: 'bidList',
  open: 'bidZB-Detail',
  card: {
    layout: 'rows',
    lines: [
      { label: '项目名称', value: 'title' },
      { label: '类型', value: 'bidnotice' },
      { label: '地区', value: 'region' },
      { label: '总金额', value: 'totalamount', suffix: '元' },
      { label: '中标金额', value: 'znum', suffix: '元' },
      { label: '发布日期', value: 'issuetime' },
    ],
  },
})
