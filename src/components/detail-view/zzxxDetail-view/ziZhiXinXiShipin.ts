import { defineDimensionList } from '../dimension-list'
import { licenceState } from './licences/food-licence'

export default defineDimensionList({
  title: '食品许可',
  apiName: 'detail',
  extractType: 'spxzxkList',
  open: 'ziZhiXinXiShipin-Detail',
  card: {
    layout: 'cells',
    lines: [
      { label: '', value: 'licenceType' },
      [
        { label: '许可文件编号/证书编号', value: 'licenceNo' },
        { label: '许可状态', draw: licenceState },
      ],
      [
        { label: '有效期自/发证日期', value: 'issueDate' },
        { label: '截止日期', value: 'expiryDate' },
      ],
    ],
  },
})
