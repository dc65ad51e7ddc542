import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: '审判流程详情',
  sections: [
    {
      lines: [
        { label: '地区', value: 'areaName' },
        { label: '当事人', value: 'litigant' },
        { label: '原告', value: 'accuser' },
        { label: '被告', value: 'defender' },
        { label: '其他', value: 'others' },
        [
          { label: '立案日期', value: 'openTime' },
          { label: '开庭日期', value: 'trialTime' },
        ],
        [
          { label: '结案日期', value: 'closeTime' },
          { label: '审判流程', value: 'program' },
        ],
        { label: '案件类型', value: 'caseType' },
        { label: '诉讼标的', value: 'target' },
      ],
    },
  ],
})
