import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '土地抵押',
  apiName: 'detail',
  extractType: 'tddyList',
  open: 'tuDiDiYa-Detail',
  card: {
    layout: 'rows',
    lines: [
      { label: '宗地坐落', value: 'landAddress' },
      { label: '行政区', value: 'areaName' },
      { label: '抵押日期', value: 'regStartDate' },
      { label: '抵押面积', value: 'mortgageArea', suffix: '公顷' },
      { label: '抵押金额', value: 'mortgageAmt', suffix: '万元' },
      { label: '土地用途', value: 'mortgageLandUse' },
      { label: '发布日期', value: 'publishDate' },
    ],
  },
})
