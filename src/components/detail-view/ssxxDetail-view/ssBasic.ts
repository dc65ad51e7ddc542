import { defineDimensionRecord } from '../dimension-record'

export default defineDimensionRecord({
  title: '基本信息',
  apiName: 'detail',
  extractType: 'ssxxBasic',
  hasAdvert: true,
  sections: [
    {
      title: '基本信息',
      fold: true,
      lines: [
        { label: '公司中文全称', value: 'companyFullChName' },
        { label: '公司英文全称', value: 'companyFullEnName' },
        { label: '公司中文简称', value: 'companyShortChName' },
        { label: '公司英文简称', value: 'companyShortEnName' },
        { label: '上市曾用名', value: 'RECCAP' },
        [
          { label: '法人代表', value: 'legalPerson' },
          { label: '公司董秘', value: 'companySecretaries' },
        ],
        [
          { label: '公司类型', value: 'companyType' },
          { label: '所在区域', value: 'areaName' },
        ],
        [
          { label: '行业分类', value: 'industry' },
          { label: 'SSE行业', value: 'sseIndustry' },
        ],
        [
          { label: '是否境外上市', value: 'isOverseasListing' },
          { label: '公布机构', value: 'publishOrg' },
        ],
      ],
    },
    {
      title: '证券信息',
      fold: true,
      lines: [
        [
          { label: '股票类型', value: 'stockType' },
          { label: '股票代码', value: 'stockCode' },
        ],
        [
          { label: '挂牌日期/上市日期', value: 'listingDate' },
          { label: '上市状态', value: 'listingState' },
        ],
        [
          { label: '主办券商', value: 'hostBroker' },
          { label: '交易方式', value: 'transactionMode' },
        ],
        { label: '可转债简称(代码)', value: 'convertibleBondAbbreviation' },
      ],
    },
    {
      title: '联系信息',
      fold: true,
      lines: [
        [
          { label: '公司电话', value: 'companyTelephone' },
          { label: '公司传真', value: 'companyFax' },
        ],
        [
          { label: 'E-mail', value: 'email' },
          { label: '邮政编码', value: 'postalCode' },
        ],
        { label: '公司网址', value: 'companySite' },
        { label: '注册地址', value: 'registAdress' },
        { label: '通讯地址', value: 'postalAdress' },
      ],
    },
  ],
})
