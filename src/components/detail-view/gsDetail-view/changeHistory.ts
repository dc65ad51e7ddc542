import { h } from 'vue'
import ChangeTexts from '../../change-texts/change-texts.vue'
import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '变更信息',
  apiName: 'basicInfo',
  extractType: 'companyIndustryCommerceChange',
  rowsKey: 'bgxxList',
  countKey: 'bgxxCount',
  card: {
    layout: 'rows',
    lines: [
      { label: '变更事项：', value: 'altItem' },
      { label: '变更日期：', value: 'altDate' },
      {
        label: '',
        draw: ({ altBe, altAf }) => h(ChangeTexts, { before: altBe, after: altAf }),
        showAll: true,
      },
    ],
  },
})
