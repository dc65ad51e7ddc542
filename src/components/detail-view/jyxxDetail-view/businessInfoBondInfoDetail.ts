import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: '债券详情',
  sections: [
    {
      lines: [
        [
          { label: '债券简称', value: 'bondShortName' },
          { label: '债券代码', value: 'bondCode' },
        ],
        [
          { label: 'ISIN码', value: 'isinCode' },
          { label: '发行人', value: 'publisher' },
        ],
        [
          { label: '债券类型', value: 'bondType' },
          { label: '币种', value: 'currencyType' },
        ],
        [
          { label: '债券发行日', value: 'bondReleaseDate' },
          { label: '到期兑付日', value: 'expireCashDate' },
        ],
        [
          { label: '上市交易日', value: 'listingMarketDate' },
          { label: '债券摘牌日', value: 'delistingDate' },
        ],
        [
          { label: '债券期限', value: 'bondMaturity' },
          { label: '面值（元）', value: 'faceValue' },
        ],
        [
          { label: '发行价格（元）', value: 'issuePrice' },
          { label: '计划发行量（亿）', value: 'planIssueQuantity' },
        ],
        [
          { label: '实际发行量（亿）', value: 'actualIssueQuantity' },
          { label: '计息基准', value: 'interestBearingBenchmark' },
        ],
        [
          { label: '息票类型', value: 'couponType' },
          { label: '债券起息日', value: 'bondValueDate' },
        ],
        [
          { label: '付息频率', value: 'interestPaymentsFrequency' },
          { label: '票面利率（%）', value: 'couponRate' },
        ],
        [
          { label: '发行收益率(%) ', value: 'issuanceYieldRate' },
          { label: '参考收益率(%)', value: 'referenceYieldRate' },
        ],
        [
          { label: '基准利率名', value: 'benchmarkInterestRateName' },
          { label: '基准利率', value: 'benchmarkInterestRate' },
        ],
        [
          { label: '基准利差(%)', value: 'benchmarkInterestMargin' },
          { label: '流通范围', value: 'circulationRange' },
        ],
        [
          { label: '信用评级机构一', value: 'creditRatingAgency1' },
          { label: '债项/主体评级一', value: 'debtEntityRating1' },
        ],
        [
          { label: '信用评级机构二', value: 'creditRatingAgencySecond' },
          { label: '债项/主体评级二', value: 'debtRatingSecond' },
        ],
        [
          { label: '行权类型', value: 'exerciseRightsType' },
          { label: '行权日期', value: 'exerciseRightsDate' },
        ],
        { label: '托管机构', value: 'trusteeship' },
        { label: '适用市场', value: 'applicableMarket' },
        { label: '专项品种', value: 'specialVarieties' },
      ],
    },
  ],
})
