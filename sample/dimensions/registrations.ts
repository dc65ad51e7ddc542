import { isCompany, lastDayOf } from '../world/entities'
import { industryPath } from '../world/industries'
import { fullRegionName, officeName } from '../world/regions'
import type { Dimensions } from './record-list'

/** How the tax office, the customs and other authorities have registered, rated and inspected a company. */
export const registrations: Dimensions = {
  swdj: {
    fields: {
      areaName: ({ home }) => fullRegionName(home),
      taxOrgType: ['国税', '税务局'],
      taxOrg: 'taxOffice',
      managerOrg: ({ home }) => `${officeName(home)}税务局第一税务所`,
      regName: 'subject',
      taxNo: 'subjectCode',
      frName: 'representative',
      cardType: ['居民身份证'],
      cardNo: 'representativeCode',
      financeName: 'person',
      financeCardNo: 'idNumber',
      address: 'subjectAddress',
    },
  },
  taxCreditLevel: {
    fields: {
      // One rating a year.
      evalYear: ({ index, subject }) => String(parseInt(lastDayOf(subject)) - 1 - index),
      taxNo: 'subjectCode',
      taxOrg: 'taxOffice',
      creditRating: ({ subject }) => 'AABC'[subject.name.length % 4],
    },
  },
  customsRegister: {
    fields: {
      companyName: 'subject',
      companyEnName: ({ subject }) => (isCompany(subject) ? subject.nameEn : ''),
      customsCode: ({ random }) => `33${random.digits(8)}`,
      registerCustoms: 'customs',
      administrativeDivision: ({ home }) => fullRegionName(home),
      economicRegionalization: ['一般经济区域', '经济技术开发区'],
      operateTypes: ['进出口货物收发货人'],
      specialTradeArea: ['非特殊区域', '综合保税区'],
      customsMark: ['正常'],
      annualReportStatus: ['已报送', '未报送'],
      registerDate: 'date',
      enterCustomsDate: ['长期'],
      businessType: ({ subject }) =>
        isCompany(subject) ? (industryPath(subject.industry).at(-1)?.name ?? '') : '',
      crossBorderEcommerceTradeType: ['跨境电子商务企业', '电子商务交易平台'],
      abnormalCreditInfo: ['无'],
    },
  },
  customsCreditLevel: {
    fields: {
      registCustoms: 'customs',
      suitCreditLevelDate: 'date',
      creditLevel: ['注册登记和备案企业', '高级认证企业'],
    },
  },
  managementCheck: {
    fields: {
      org: 'authority',
      checkType: ['抽查', '检查'],
      checkDate: 'date',
      checkResult: [
        '未发现问题',
        '未发现本次抽查涉及的经营活动',
        '发现问题已责令改正',
        '通过登记的住所（经营场所）无法联系',
      ],
    },
  },
}
