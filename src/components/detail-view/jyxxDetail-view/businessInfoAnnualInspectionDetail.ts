import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: ({ ancheYear }) => (ancheYear ? `${ancheYear}年度企业年检` : '企业年检'),
  sections: [
    {
      lines: [
        [
          { label: '资产总额', value: 'assGro' },
          { label: '亏损额', value: 'deficit' },
        ],
        [
          { label: '负债总额', value: 'liaGro' },
          { label: '长期投资', value: 'lTermInv' },
        ],
        [
          { label: '长期负债', value: 'lTermLiaam' },
          { label: '服务营业收入', value: 'servInc' },
        ],
        [
          { label: '销售营业收入', value: 'vendInc' },
          { label: '纳税总额', value: 'ratGro' },
        ],
        [
          { label: '净利润', value: 'netInc' },
          { label: '利润总额', value: 'proGro' },
        ],
      ],
    },
  ],
})
