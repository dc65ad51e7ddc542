import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: '司法拍卖详情',
  sections: [
    {
      lines: [
        { label: '项目名称', value: 'title' },
        { label: '拍卖起止时间', value: 'aucdate' },
        { label: '处置单位', value: 'courtname' },
        [
          { label: '拍卖类别', value: 'category' },
          { label: '起拍价(元)', value: 'startPrice', defaultText: '0', isAmount: false },
        ],
        [
          { label: '评估价(元)', value: 'estPrice', defaultText: '0', isAmount: false },
          { label: '成交结果', value: 'result' },
        ],
        [
          { label: '成交价格(元)', value: 'transPrice', defaultText: '0', isAmount: false },
          { label: '成交日期', value: 'transDate' },
        ],
        [
          { label: '权证情况', value: 'certificate' },
          { label: '权利限制情况及瑕疵情况', value: 'restriction' },
        ],
        { label: '拍卖品介绍', value: 'content' },
      ],
    },
  ],
})
