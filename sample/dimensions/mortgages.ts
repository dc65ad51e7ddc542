import { dayAfter } from '../world/random'
import type { Dimensions, Fields } from './record-list'

const chattel: Fields = {
  mortgageNo: 'number',
  mortgagor: 'subject',
  mortgagorId: 'subjectId',
  collateralHolder: 'party',
  collateralHolderId: 'partyId',
  debtAmount: ({ random }) => `${random.int(5, 900) * 10}万元`,
  froFrom: 'date',
  froTo: 'dateOfEnd',
  mortgageStatus: ['有效', '注销'],
  registrationDate: 'dateAfter',
}

const chattelDetails: Fields = {
  regorgName: 'authority',
  address: 'address',
  blictype: ['营业执照', '居民身份证'],
  blicnoBlock: ({ random }) => `9133****${random.digits(4)}`,
  debtType: ['买卖合同', '借款合同'],
  debtCoverage: ['主债权及利息、违约金、损害赔偿金和实现抵押权的费用'],
  remark: 'text',
  mortCollateralList: ({ random, subject }) =>
    ['数控加工中心', '立体仓库货架', '注塑机'].slice(0, random.int(1, 3)).map((collateralName) => ({
      collateralName,
      ownership: subject.name,
      collateralDescription: `${random.int(1, 12)}台，在用，状况良好，存放于公司厂区`,
      remark: '',
    })),
  mortAlterList: ({ random, date }) =>
    random.chance(0.4)
      ? [{ alterDate: dayAfter(date, 90), alterContent: '被担保债权数额由 500 万元变更为 800 万元' }]
      : [],
}

const land: Fields = {
  landAddress: 'address',
  areaName: 'region',
  mortgageArea: ({ random }) => String(random.int(10, 900) / 100),
  mortgageAmt: 'amountInWan',
  mortgageLandUse: ['工业用地', '商务金融用地', '仓储用地'],
  regStartDate: 'date',
  regEndDate: 'dateOfEnd',
  landNo: 'number',
  landArea: ({ random }) => String(random.int(900, 1900) / 100),
  landOwnerCertNo: 'number',
  landUseCertNo: 'number',
  landMortgagorName: 'subject',
  landMortgagorNature: ['有限责任公司', '股份有限公司'],
  landMortgagee: ['杭州汀岚农村商业银行股份有限公司', '宁波澄砚银行股份有限公司余杭支行'],
  mortgageLandUseType: ['国有出让'],
  assessAmt: 'amountInWan',
}

/** What a company has pledged for its debts. */
export const mortgages: Dimensions = {
  riskMort: { fields: chattel, details: chattelDetails },
  riskMortHistory: { fields: chattel, details: chattelDetails },
  landMortgagor: { fields: land },
  landMortgagorHistory: { fields: land },
}
