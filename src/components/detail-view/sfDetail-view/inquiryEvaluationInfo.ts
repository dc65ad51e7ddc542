import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: '询价评估详情',
  sections: [
    {
      lines: [
        { label: '案号', value: 'caseCode' },
        { label: '法院', value: 'court' },
        { label: '标的物', value: 'propertyRight' },
        { label: '标的物所有人', value: 'owner' },
        { label: '申请人', value: 'applicant' },
        { label: '资产类型', value: 'propertyType' },
        { label: '询价结果', value: 'result', suffix: '万元' },
        { label: '公示日期', value: 'publishDate' },
      ],
    },
  ],
})
