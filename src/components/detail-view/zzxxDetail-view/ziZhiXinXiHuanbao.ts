import { defineDimensionList } from '../dimension-list'
import { period } from '../fields'

export default defineDimensionList({
  title: '环保许可',
  apiName: 'detail',
  extractType: 'companyLicenceList',
  open: 'ziZhiXinXiHuanbao-Detail',
  card: {
    layout: 'cells',
    lines: [
      { label: '', value: 'licenceType' },
      { label: '许可文件编号/证书编号', value: 'licenceNo' },
      { label: '许可状态', value: 'licenceState' },
      { label: '有效期限', value: period('issueDate', 'expiryDate') },
    ],
  },
})
