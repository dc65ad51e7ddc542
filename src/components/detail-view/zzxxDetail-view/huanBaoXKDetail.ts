import { defineDimensionDetail } from '../dimension-detail'
import { period } from '../fields'

export default defineDimensionDetail({
  title: '环保许可详情',
  sections: [
    {
      lines: [
        { label: '许可证类型', value: 'licenceType' },
        { label: '持证人名称', value: 'companyName' },
        { label: '许可文件编号/证书编号', value: 'licenceNo' },
        { label: '有效期限', value: period('issueDate', 'expiryDate') },
        { label: '发证日期', value: 'publishDate' },
        { label: '发证机关', value: 'licenceOrg' },
        [
          { label: '许可状态', value: 'licenceState' },
          { label: '证件性质', value: 'licenceNature' },
        ],
        { label: '注册地址', value: 'registeredAddress' },
        { label: '主要排放污染物类别', value: 'licenceContent' },
      ],
    },
  ],
})
