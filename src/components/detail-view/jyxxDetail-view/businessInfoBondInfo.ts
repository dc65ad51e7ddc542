import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '债券信息',
  apiName: 'detail',
  extractType: 'financeBondInfo',
  open: 'businessInfo-bondInfoDetail',
  card: {
    layout: 'cells',
    lines: [
      { label: '', value: 'bondShortName' },
      [
        { label: '债券代码', value: 'bondCode' },
        { label: '债券类型', value: 'bondType' },
      ],
      [
        { label: '发行日期', value: 'bondReleaseDate' },
        { label: '上市日期', value: 'listingMarketDate' },
      ],
    ],
  },
})
