import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '股本结构',
  apiName: 'detail',
  extractType: 'ssxxStockStructure',
  hasAdvert: true,
  card: {
    layout: 'cells',
    lines: [
      [
        { label: '变动日期', value: 'changeDate' },
        { label: '变动原因', value: 'changeReason' },
      ],
      { label: '总股本', value: 'totalStocks' },
      [
        { label: '已流通股份', value: 'circulatedStocks' },
        { label: '流通受限股份', value: 'limitedCirculationStocks' },
      ],
    ],
  },
})
