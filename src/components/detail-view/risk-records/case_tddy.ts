import type { RecordTables } from './index'

const place = { label: '宗地坐落', value: 'landAddress' }
const amount = { label: '抵押金额', value: 'mortgageAmt', suffix: '万元' }

export default {
  opens: 'plain',
  row: {
    layout: 'rows',
    lines: [
      place,
      { label: '行政区', value: 'areaName' },
      { label: '抵押面积', value: 'mortgageArea', suffix: '公顷' },
      amount,
      { label: '土地用途', value: 'mortgageLandUse' },
      {
        label: '抵押日期',
        value: ({ regStartDate, regEndDate }) => `${regStartDate ?? ''}-${regEndDate ?? ''}`,
      },
    ],
  },
  sections: [
    {
      lines: [
        { label: '宗地编号', value: 'landNo' },
        [
          { label: '所在行政区', value: 'areaName' },
          { label: '土地面积（公顷）', value: 'landArea' },
        ],
        place,
        [
          { label: '土地他项权利人证号', value: 'landOwnerCertNo' },
          { label: '土地使用权证号', value: 'landUseCertNo' },
        ],
        [
          { label: '土地抵押人名称', value: 'landMortgagorName' },
          { label: '土地抵押人性质', value: 'landMortgagorNature' },
        ],
        [
          { label: '土地抵押权人', value: 'landMortgagee' },
          { label: '抵押土地用途', value: 'mortgageLandUse' },
        ],
        { label: '抵押土地权属性质与使用权类型', value: 'mortgageLandUseType' },
        { label: '抵押面积（公顷）', value: 'mortgageArea' },
        [{ label: '评估金额', value: 'assessAmt', suffix: '万元' }, amount],
        [
          { label: '土地抵押登记起始日期', value: 'regStartDate' },
          { label: '土地抵押登记结束日期', value: 'regEndDate' },
        ],
      ],
    },
  ],
} satisfies RecordTables
