import { defineDimensionList } from '../dimension-list'
import { ownPage } from '../own-page'

const title = '知识产权出质'

export default defineDimensionList({
  title,
  apiName: 'basicInfo',
  extractType: 'zscqczList',
  countKey: 'zscqczCount',
  hasTotal: true,
  open: ownPage('/pages/query/company/jyfxDetail/jyfxDetailZhiShiChanQuanChuZhiInfo', title),
  card: {
    layout: 'cells',
    lines: [
      { label: '知识产权登记证号', value: 'iprCertificateNum' },
      { label: '知识产权名称', value: 'iprName' },
      { label: '出质人', value: 'pledgorName' },
      { label: '质权人', value: 'pledgeeName' },
      { label: '状态', value: 'state' },
    ],
  },
})
