import { defineDimensionDetail } from '../dimension-detail'
import { sharePledge } from './guQuanZhiYa'

export default defineDimensionDetail({
  title: '股权质押详情',
  sections: [
    {
      lines: [
        ...sharePledge.parties,
        sharePledge.amounts,
        [
          { label: '占所持股份比例(%)', value: 'sharesRatio' },
          { label: '占总股份比例(%)', value: 'capitalSharesRatio' },
        ],
        [
          { label: '质押开始日期', value: 'startDate' },
          { label: '质押结束日期', value: 'endDate' },
        ],
        { label: '质押机构', value: 'pledgeAgency' },
        { label: '质押原因', value: 'pledgeReason' },
        [
          { label: '质押目的', value: 'pledgePurpose' },
          { label: '预警线', value: 'warningLine' },
        ],
        [
          { label: '质押日收盘价', value: 'closingPrice' },
          { label: '平仓线', value: 'jobberLine' },
        ],
        sharePledge.state,
      ],
    },
  ],
})
