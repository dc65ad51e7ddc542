import { defineDimensionDetail } from '../dimension-detail'
import { period } from '../fields'

export default defineDimensionDetail({
  title: '债权人公告详情',
  sections: [
    {
      lines: [
        { label: '企业名称', value: 'entname' },
        { label: '登记机关', value: 'regorg' },
        { label: '公告期', value: period('froFrom', 'toFrom') },
        { label: '公告内容', value: 'content' },
        [
          { label: '债权申报联系人', value: 'person' },
          { label: '债权申报联系电话', value: 'tel' },
        ],
        { label: '债权申报地址', value: 'address' },
      ],
    },
  ],
})
