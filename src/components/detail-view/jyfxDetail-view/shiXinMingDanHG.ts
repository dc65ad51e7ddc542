import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '海关失信',
  apiName: 'detail',
  extractType: 'customerDishonesty',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '信用等级', value: 'creditLevel' },
      { label: '认定日期', value: 'suitCreditLevelDate' },
      { label: '所属海关', value: 'registerCustoms' },
    ],
  },
})
