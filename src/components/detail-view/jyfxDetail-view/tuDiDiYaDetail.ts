import { defineDimensionDetail } from '../dimension-detail'
import { period } from '../fields'

export default defineDimensionDetail({
  title: '土地抵押详情',
  sections: [
    {
      lines: [
        { label: '宗地编号', value: 'landNo' },
        { label: '宗地座落', value: 'landAddress' },
        { label: '行政区', value: 'areaName' },
        { label: '土地抵押权人', value: 'landMortgagee' },
        { label: '土地抵押人', value: 'landMortgagorName' },
        { label: '土地抵押人性质', value: 'landMortgagorNature' },
        { label: '土地他项权利人证号', value: 'landOwnerCertNo' },
        { label: '土地使用权证号', value: 'landUseCertNo' },
        { label: '抵押土地权属性质与使用权类型', value: 'mortgageLandUseType' },
        [
          { label: '抵押面积（公顷）', value: 'mortgageArea' },
          { label: '土地面积（公顷）', value: 'landArea' },
        ],
        [
          { label: '抵押金额（万元）', value: 'mortgageAmt' },
          { label: '评估金额（万元）', value: 'assessAmt' },
        ],
        { label: '抵押土地用途', value: 'mortgageLandUse' },
        { label: '抵押日期', value: period('regStartDate', 'regEndDate') },
        { label: '发布时间', value: 'publishDate' },
      ],
    },
  ],
})
