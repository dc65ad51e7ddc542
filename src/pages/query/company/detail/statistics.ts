import { statEvent } from '@/common/statistics'

/** Dimensions by the section of the company's page that holds them, under their older codes. */
const sections: Record<string, Record<string, string>> = {
  上市信息: {
    ssBasic: '基本信息',
    ssTenStockHolder: '十大股东',
    ssPerson: '公司高管',
    ssNotice: '公司公告',
    ssStockStructure: '股本结构',
    ssTenDynamicStockHolder: '十大流通股东',
  },
  基本信息: {
    basicInfo: '工商信息',
    shareholder: '股东信息',
    manager: '主要人员',
    changeHistory: '变更信息',
    branches: '分支机构',
    entInvestment: '对外投资',
    'businessInfo-annualReport': '企业年报',
    zpxx: '招聘信息',
    bidZB: '中标信息',
    bidBX: '招标信息',
  },
  '': {
    businessBeneficOwner: '受益所有人',
  },
  法律诉讼: {
    sfaj: '司法案件',
    'judicialRisK-executed-ing': '被执行人',
    'judicialRisK-dishonesty': '失信被执行人',
    'judicialRisK-limitConsumer': '限制高消费',
    poChanChongZhong: '破产重整',
    'judicialRisK-executed-zhongben': '终本案件',
    'judicialRisK-judgement': '裁判文书',
    'judicialRisK-courtNotice': '开庭公告',
    'judicialRisK-court': '法院公告',
    'judicialRisK-judicialAssistance': '司法协助',
    'judicialRisK-inquiryEvaluation': '询价评估',
    justiceAuction: '司法拍卖',
    'judicialRisK-laxx': '立案信息',
    guQuanDongJie: '股权冻结',
  },
  经营风险: {
    guQuanChuZhi: '股权出质',
    guQuanZhiYa: '股权质押',
    dongChanDiYa: '动产抵押',
    qingShuanXinXi: '清算信息',
    jianYiZhuXiao: '简易注销',
    tuDiDiYa: '土地抵押',
    qianShuiGongGao: '欠税公告',
    'judicialRisK-businessSeriousOffense': '严重违法',
    jingYingYiChangGS: '经营异常',
    'judicialRisK-majorTaxIllegal': '税收违法',
    shuiWuFeiZhengChangHu: '非正常户',
    punishmentXzcf: '行政处罚',
    shiXinMingDanHG: '海关失信',
    jingYingYiChangHG: '海关异常',
  },
  经营信息: {
    'businessInfo-taxReg': '税务登记',
    'businessInfo-taxCredit': '税务信用评级',
    'businessInfo-customReg': '海关登记',
    'businessInfo-customCredit': '海关信用评级',
    'businessInfo-xingzhengxuke': '行政许可',
    ziZhiXinXiShipin: '食品许可',
    ziZhiXinXiHuanbao: '环保许可',
    'businessInfo-spotCheck': '抽查检查',
    'businessInfo-bondInfo': '债券信息',
    tuDiZhuanRang: '土地转让',
    tuDiChuRangChengJiao: '土地出让-成交公示',
    tuDiChuRangJieGuo: '土地出让-结果公示',
  },
  知识产权: {
    trademarks: '商标信息',
    patent: '专利信息',
    productionCopyRights: '作品著作权',
    softCopyRights: '软件著作权',
  },
  历史信息: {
    'judicialRisK-executed-history': '历史被执行人',
    'judicialRisK-dishonesty-history': '历史失信被执行人',
    'judicialRisK-limitConsumer-history': '历史限制高消费',
    'judicialRisK-businessSeriousOffenseHistory': '历史严重违法',
    jingYingYiChangGSHistory: '历史经营异常',
    gdczHistory: '历史股东',
    'judicialRisK-executed-zhongben-history': '历史终本案件',
    'judicialRisK-judicialAssistance-history': '历史司法协助',
  },
}

/** The name of a dimension in the statistics. */
export const plusStatDict: Record<string, string> = Object.fromEntries(
  Object.entries(sections).flatMap(([section, names]) =>
    Object.entries(names).map(([code, name]) => [code, section ? `${section}-${name}` : name]),
  ),
)

/** Records whose opening is counted: the event and where the user may come from. */
const entries: Record<string, { page: string; event: string; sources: string[] }> = {
  sfajDetail: { page: '司法案件详情', event: 'judicial_case', sources: ['列表详情', '案号跳转'] },
}

export function sourceStatEvent(page: string, source = 0) {
  const entry = entries[page]
  if (!entry) return
  const sourcepage = entry.sources[source]
  statEvent({ corepage: { page_name: entry.page }, ...(sourcepage && { [entry.event]: { sourcepage } }) })
}
