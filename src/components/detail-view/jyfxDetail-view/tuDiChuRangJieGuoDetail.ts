import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: '土地出让（结果公示）详情',
  sections: [
    {
      title: '基本信息',
      lines: [
        { label: '行政区', value: 'administrativeRegion' },
        { label: '项目名称', value: 'projectName' },
        { label: '项目位置', value: 'projectLocation' },
        [
          { label: '供应面积', value: 'supplyAreaSize', suffix: '公顷' },
          { label: '存量面积', value: 'stockArea', suffix: '公顷' },
        ],
        [
          { label: '土地用途', value: 'landUse' },
          { label: '供地方式', value: 'landSupplyMode' },
        ],
        [
          { label: '土地使用年限', value: 'landUsePeriod' },
          { label: '行业分类', value: 'industryClass' },
        ],
        [
          { label: '土地级别', value: 'landGrade' },
          { label: '成交价格', value: 'transffePrice', suffix: '万元' },
        ],
        { label: '约定交地日期', value: 'agreedDeliveryDate' },
        [
          { label: '约定开工日期', value: 'agreedStartDate' },
          { label: '约定竣工日期', value: 'agreedCompletionDate' },
        ],
        [
          { label: '实际开工日期', value: 'actualStartDate' },
          { label: '实际竣工日期', value: 'actualCompletionDate' },
        ],
        [
          { label: '批准单位', value: 'approvedUnit' },
          { label: '合同签订日期', value: 'contractSignDate' },
        ],
      ],
    },
    {
      title: '分期支付约定',
      lines: [
        { label: '支付期号', value: 'paymentPeriodNo' },
        [
          { label: '约定支付日期', value: 'agreedPaymentDate' },
          { label: '约定支付金额', value: 'agreedPaymentAmount', suffix: '万元' },
        ],
        { label: '备注', value: 'installmentAgreementRemarks' },
      ],
    },
    {
      title: '约定容积率',
      lines: [
        [
          { label: '下限', value: 'agreedAreaRatioLowerLimit' },
          { label: '上限', value: 'agreedAreaRatioUpperLimit' },
        ],
      ],
    },
  ],
})
