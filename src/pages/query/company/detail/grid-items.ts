/** One tab of a dimension's list page. */
export interface GridTab {
  name: string
  dataType: string
  countKey: string
  /** Written when the cell is tapped. */
  count?: number
  disabled?: boolean
}

/** One dimension of a company as a cell of its page. */
export interface GridItem {
  code: string
  /** Key of the count that the cell shows. */
  countKey: string
  /** The cell that holds the past records. */
  historyCode?: string
  /** Its count; the list page has tabs when this is set. */
  historyCountKey?: string
  tabs?: GridTab[]
  icon: string
  text: string
  noBadge?: boolean
  /** Corner marks of new and of popular dimensions. */
  latest?: boolean
  hot?: boolean
  /** Colour of icon and count while there are records. */
  class: 'icon-blue' | 'icon-red' | 'icon-brown'
  historyClass?: string
  /** Written by the company's page. */
  badge?: number
  historyBadge?: number
  current?: number
  qynbShareHolderYear?: string
  /** The annual report to show first. */
  currentYear?: string
}

type Cell = Omit<GridItem, 'countKey' | 'class' | 'tabs'> & {
  countKey?: string
  tabs?: [name: string, dataType: string][]
}

const countKeyOf = (code: string) => `${code}Count`

const cells = (color: GridItem['class'], items: Cell[]): GridItem[] =>
  items.map((item) => ({
    ...item,
    countKey: item.countKey ?? countKeyOf(item.code),
    historyCountKey: item.historyCountKey ?? (item.historyCode && countKeyOf(item.historyCode)),
    tabs: item.tabs?.map(([name, dataType]) => ({ name, dataType, countKey: countKeyOf(dataType) })),
    class: color,
  }))

export const ssxxGirdItemList = cells('icon-blue', [
  { code: 'ssxxBasic', text: '基本信息', icon: 'icon_grid_jbxx', noBadge: true },
  { code: 'ssxxTenStockHolder', text: '十大股东', icon: 'icon_grid_sdgd' },
  { code: 'ssxxTenDynamicStockHolder', text: '十大流通股东', icon: 'icon_grid_sdltgd' },
  { code: 'ssxxPerson', text: '企业高管', icon: 'icon_grid_qygg' },
  { code: 'listingNotice', text: '企业公告', icon: 'icon_grid_qyggao' },
  { code: 'ssxxStockStructure', text: '股本结构', icon: 'icon_grid_gbjg' },
])

export const gsxxGridItemList = cells('icon-blue', [
  { code: 'actualController', text: '实际控制人', icon: 'icon_grid_sjkzr', latest: true },
  { code: 'beneficialOwner', text: '受益所有人', icon: 'icon_grid_sysyr', latest: true },
  { code: 'beneficiary', text: '受益股东', icon: 'icon_grid_syr' },
  { code: 'jbxxInfo', text: '工商信息', icon: 'icon_grid_gsxx', noBadge: true },
  {
    code: 'shareHolder',
    text: '股东信息',
    icon: 'icon_grid_gdxx',
    historyCode: 'shareHolderHistory',
    tabs: [
      ['工商登记', 'shareHolder'],
      ['最新年报', 'shareHolderYearReport'],
      ['历史股东', 'shareHolderHistory'],
    ],
  },
  { code: 'companyExecutive', text: '高级职员', icon: 'icon_grid_gjzy' },
  { code: 'companyInvest', text: '对外投资', icon: 'icon_grid_dwtz' },
  { code: 'companyIndustryCommerceChange', text: '变更信息', icon: 'icon_grid_bgxx' },
  { code: 'companyBranch', text: '分支机构', icon: 'icon_grid_fzjg' },
  { code: 'companyAr', text: '企业年报', icon: 'icon_grid_qynb' },
  { code: 'job', text: '招聘信息', icon: 'icon_grid_zpxx' },
  { code: 'managementBidNotice', text: '招投标', icon: 'icon_grid_zbxx' },
])

export const sffxGridItemList = cells('icon-red', [
  { code: 'sfaj', text: '司法案件', icon: 'icon_grid_sifaanjian' },
  {
    code: 'zxz',
    text: '被执行人',
    icon: 'icon_grid_bzxr',
    historyCode: 'ls',
    historyClass: 'item-history-red',
    tabs: [
      ['被执行人', 'zxz'],
      ['历史被执行人', 'ls'],
    ],
  },
  {
    code: 'dishonesty',
    text: '失信被执行人',
    icon: 'icon_grid_sxbzxr',
    historyCode: 'dishonestyHistory',
    historyClass: 'item-history-red',
    tabs: [
      ['失信被执行人', 'dishonesty'],
      ['历史失信被执行人', 'dishonestyHistory'],
    ],
  },
  {
    code: 'xzgxfxz',
    text: '限制高消费',
    icon: 'icon_grid_xzgxf',
    historyCode: 'xzgxfls',
    historyClass: 'item-history-red',
    tabs: [
      ['限制高消费', 'xzgxfxz'],
      ['历史限制高消费', 'xzgxfls'],
    ],
  },
  { code: 'bankruptcyOpenCase', text: '破产重整', icon: 'icon_grid_pccz' },
  {
    code: 'zb',
    text: '终本案件',
    icon: 'icon_grid_zbenanjian',
    historyCode: 'zbls',
    historyClass: 'item-history-red',
    tabs: [
      ['终本案件', 'zb'],
      ['历史终本案件', 'zbls'],
    ],
  },
  { code: 'judgement', text: '裁判文书', icon: 'icon_grid_cpws' },
  { code: 'courtNotice', text: '开庭公告', icon: 'icon_grid_kaitinggg' },
  { code: 'court', text: '法院公告', icon: 'icon_grid_fayuangg' },
  {
    code: 'inquiryEvaluation',
    countKey: 'xjpgCount',
    text: '询价评估',
    icon: 'icon_grid_xunjiapg',
    historyCountKey: 'appointedInquiryEvaluationCount',
    tabs: [
      ['评估结果', 'inquiryEvaluation'],
      ['选定评估机构', 'appointedInquiryEvaluation'],
    ],
  },
  { code: 'justiceAuction', text: '司法拍卖', icon: 'icon_grid_sifapm' },
  { code: 'courtLian', text: '立案信息', icon: 'icon_grid_lianxinxi' },
  {
    code: 'caseSfxz',
    text: '股权冻结',
    icon: 'icon_grid_guquandj',
    historyCode: 'caseSfxzHistory',
    historyClass: 'item-history-red',
    tabs: [
      ['股权冻结', 'caseSfxz'],
      ['历史股权冻结', 'caseSfxzHistory'],
    ],
  },
])

export const jyfxGridItemList = cells('icon-red', [
  {
    code: 'stockImpawnNow',
    text: '股权质押',
    icon: 'icon_grid_guquancz',
    historyCode: 'stockImpawnHistory',
    historyClass: 'item-history-red',
    tabs: [
      ['股权质押', 'stockImpawnNow'],
      ['历史股权质押', 'stockImpawnHistory'],
    ],
  },
  {
    code: 'riskMort',
    text: '动产抵押',
    icon: 'icon_grid_dcdy',
    historyCode: 'riskMortHistory',
    historyClass: 'item-history-red',
    tabs: [
      ['动产抵押', 'riskMort'],
      ['历史动产抵押', 'riskMortHistory'],
    ],
  },
  { code: 'dsRiskLiquidation', text: '清算信息', icon: 'icon_grid_qsxx' },
  { code: 'cancelEasy', text: '简易注销', icon: 'icon_grid_jyzx' },
  {
    code: 'landMortgagor',
    text: '土地抵押',
    icon: 'icon_grid_tddy',
    historyCode: 'landMortgagorHistory',
    tabs: [
      ['土地抵押', 'landMortgagor'],
      ['历史土地抵押', 'landMortgagorHistory'],
    ],
  },
  { code: 'taxOwn', text: '欠税公告', icon: 'icon_grid_qsgg' },
  {
    code: 'dataCaseSeriousBreakLaw',
    text: '严重违法',
    icon: 'icon_grid_yzwf',
    historyCode: 'yzwfls',
    historyClass: 'item-history-red',
    tabs: [
      ['严重违法', 'dataCaseSeriousBreakLaw'],
      ['历史严重违法', 'yzwfls'],
    ],
  },
  {
    code: 'dataCaseAbnormity',
    text: '经营异常',
    icon: 'icon_grid_jyyc',
    historyCode: 'jyycls',
    historyClass: 'item-history-red',
    tabs: [
      ['经营异常', 'dataCaseAbnormity'],
      ['历史经营异常', 'jyycls'],
    ],
  },
  { code: 'taxBreakLaw', text: '税收违法', icon: 'icon_grid_sswf' },
  { code: 'taxAbnormal', text: '非正常户', icon: 'icon_grid_fzch' },
  { code: 'punishmentXzcf', text: '行政处罚', icon: 'icon_grid_xzcf' },
  { code: 'customerDishonesty', text: '海关失信', icon: 'icon_grid_hgsx' },
  { code: 'customsException', text: '海关异常', icon: 'icon_grid_hgyc' },
  {
    code: 'zhaiQuanRenGongGaoHG',
    countKey: 'debentureCount',
    text: '债权人公告',
    icon: 'icon_grid_sifaanjian',
  },
])

export const jyxxGridItemList = cells('icon-blue', [
  { code: 'taxCreditLevel', text: '税务信用评级', icon: 'icon_grid_swxypj' },
  { code: 'customsRegister', text: '海关登记', icon: 'icon_grid_hgdj' },
  { code: 'customsCreditLevel', text: '海关信用评级', icon: 'icon_grid_hgxypj' },
  { code: 'companyCertificate', text: '行政许可', icon: 'icon_grid_xzxk' },
  { code: 'managementCheck', text: '抽查检查', icon: 'icon_grid_ccjc' },
  { code: 'financeBondInfo', text: '债券信息', icon: 'icon_grid_zqxx' },
  { code: 'landTransfer', text: '土地转让', icon: 'icon_grid_tdzr' },
  { code: 'landTransferPublicity', text: '土地出让\n(成交公示)', icon: 'icon_grid_tdzrcjgs', hot: true },
  {
    code: 'landTransferResultPublicity',
    text: '土地出让\n(结果公示)',
    icon: 'icon_grid_tdzrjggs',
    hot: true,
  },
])

export const zscqGridItemList = cells('icon-blue', [
  { code: 'propertyTm', text: '商标信息', icon: 'icon_grid_sbxx' },
  { code: 'propertyPatent', text: '专利信息', icon: 'icon_grid_zlxx' },
  { code: 'propertyCopyright', text: '作品著作权', icon: 'icon_grid_zpzzq' },
  { code: 'propertyCopyrightSoftware', text: '软件著作权', icon: 'icon_grid_rjzzq' },
  {
    code: 'appAndMiniprogram',
    text: 'APP/小程序',
    icon: 'icon_grid_a-appxiaochengxu5fc7eb1',
    tabs: [
      ['APP', 'propertyApp'],
      ['小程序', 'propertyMiniprogram'],
    ],
  },
])

/** Past records open the same tabs as the current ones. */
const currentItems = [...gsxxGridItemList, ...sffxGridItemList, ...jyfxGridItemList]

export const lsxxGridItemList = cells('icon-brown', [
  { code: 'shareHolderHistory', text: '历史股东', icon: 'icon_grid_lsgd', hot: true },
  { code: 'ls', text: '历史被执行人', icon: 'icon_grid_lsbzxr', hot: true },
  { code: 'zbls', text: '历史终本案件', icon: 'icon_grid_lszbaj', hot: true },
  { code: 'dishonestyHistory', text: '历史失信被执行人', icon: 'icon_grid_lssxbzxr', hot: true },
  { code: 'xzgxfls', text: '历史限制高消费', icon: 'icon_grid_lsxzgxf', hot: true },
  { code: 'yzwfls', text: '历史严重违法', icon: 'icon_grid_lsyzwf', hot: true },
  { code: 'jyycls', text: '历史经营异常', icon: 'icon_grid_lsjyyc', hot: true },
  { code: 'riskMortHistory', text: '历史动产抵押', icon: 'icon_grid_dcdy', hot: true },
  { code: 'landMortgagorHistory', text: '历史土地抵押', icon: 'icon_grid_tddy' },
  { code: 'stockImpawnHistory', text: '历史股权质押', icon: 'icon_grid_guquancz', hot: true },
  { code: 'caseSfxzHistory', text: '历史股权冻结', icon: 'icon_grid_guquandj' },
]).map((item) => ({
  ...item,
  historyCountKey: item.countKey,
  tabs: currentItems.find(({ historyCode }) => historyCode === item.code)?.tabs,
}))
