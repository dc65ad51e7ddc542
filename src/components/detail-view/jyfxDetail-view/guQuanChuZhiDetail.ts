import { h } from 'vue'
import ComTag from '../../com-tag/com-tag.vue'
import { defineDimensionDetail } from '../dimension-detail'
import { pledgeFields, registrationDate, stateOf } from './guQuanChuZhi'

export default defineDimensionDetail({
  title: '股权出质详情',
  sections: [
    {
      lines: [
        ...pledgeFields,
        [
          registrationDate,
          {
            label: '状态',
            value: 'stkPawnStatus',
            when: stateOf,
            draw: (row) => h(ComTag, { type: stateOf(row)!.tone }, () => row.stkPawnStatus),
          },
        ],
      ],
    },
  ],
})
