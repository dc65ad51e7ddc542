import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '海关异常',
  apiName: 'detail',
  extractType: 'customsException',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '列入原因', value: 'inReason' },
      { label: '列入日期', value: 'inDate' },
      { label: '列入决定机关', value: 'inRegOrg' },
    ],
  },
})
