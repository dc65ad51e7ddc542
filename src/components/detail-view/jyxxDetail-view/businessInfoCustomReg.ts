import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '海关登记',
  apiName: 'detail',
  extractType: 'customsRegister',
  hasAdvert: true,
  card: {
    layout: 'cells',
    lines: [
      { label: '企业名称', value: 'companyName' },
      { label: '英文名称', value: 'companyEnName' },
      [
        { label: '海关注册编码', value: 'customsCode' },
        { label: '注册海关', value: 'registerCustoms' },
      ],
      [
        { label: '行政区划', value: 'administrativeDivision' },
        { label: '经济区划', value: 'economicRegionalization' },
      ],
      [
        { label: '经营类别', value: 'operateTypes' },
        { label: '特殊贸易区域', value: 'specialTradeArea' },
      ],
      [
        { label: '海关注销标志', value: 'customsMark' },
        { label: '年报情况', value: 'annualReportStatus' },
      ],
      [
        { label: '海关注册日期', value: 'registerDate' },
        { label: '报关有效期', value: 'enterCustomsDate' },
      ],
      { label: '行业种类', value: 'businessType' },
      { label: '跨境贸易电子商务类型', value: 'crossBorderEcommerceTradeType' },
      { label: '信用信息异常情况', value: 'abnormalCreditInfo' },
    ],
  },
})
