import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '中标信息',
  apiName: 'bid',
  rowsKey: 'bidList',
  open: 'bidZB-Detail',
  // The record has names of its own for what the row tells already.
  prepare: (row) => ({
    ...row,
    totalamountName: row.totalamountName || row.totalamount,
    gdate: row.gdate || row.issuetime,
    provinceCn: row.provinceCn || row.region,
  }),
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
