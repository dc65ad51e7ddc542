import { defineDimensionList } from '../dimension-list'
import { amountInWan } from '../fields'
import { elsewhere, representative } from './fields/other-company'

export default defineDimensionList({
  title: '法定代表人其他公司任职',
  apiName: 'basicInfo',
  extractType: 'frrzList',
  countKey: 'frrzCount',
  card: {
    layout: 'cells',
    lines: [
      elsewhere,
      [representative, { label: '是否法定代表人', value: 'leRepSign' }],
      [
        { label: '注册资本', value: amountInWan('regCap', 'regCapCur') },
        { label: '职务', value: 'position' },
      ],
      [
        { label: '成立日期', value: 'esDate' },
        { label: '经营状态', value: 'entStatus' },
      ],
    ],
  },
})
