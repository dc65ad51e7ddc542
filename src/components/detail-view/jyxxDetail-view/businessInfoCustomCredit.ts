import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '海关信用评级',
  apiName: 'detail',
  extractType: 'customsCreditLevel',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '所属海关', value: 'registCustoms' },
      { label: '认定日期', value: 'suitCreditLevelDate' },
      { label: '信用等级', value: 'creditLevel' },
    ],
  },
})
