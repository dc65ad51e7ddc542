import { defineDimensionList } from '../dimension-list'
import { period } from '../fields'

export default defineDimensionList({
  title: '债权人公告',
  apiName: 'basicInfo',
  extractType: 'debenture',
  hasAdvert: true,
  open: 'zhaiQuanRenGongGao-Detail',
  card: {
    layout: 'rows',
    lines: [
      { label: '企业名称', value: 'entname' },
      { label: '登记机关', value: 'regorg' },
      { label: '公告期', value: period('froFrom', 'toFrom') },
      { label: '债权申报联系人', value: 'person' },
      { label: '债权申报联系电话', value: 'tel' },
    ],
  },
})
