import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '动产抵押',
  apiName: 'detail',
  extractType: 'dcdyList',
  countKey: 'dcdyCount',
  open: 'dongChanDiYa-Detail',
  card: {
    layout: 'cells',
    lines: [
      { label: '登记编号', value: 'mabRegNo' },
      { label: '状态', value: 'mabStatus' },
      { label: '被担保债权数额', value: 'mabGuarAmt', suffix: '万元' },
      { label: '公示日期', value: 'mabGsDate' },
      { label: '登记日期', value: 'mabRegDate' },
      { label: '登记机关', value: 'mabRegOrg' },
    ],
  },
})
