/** How grave a kind of record is; past records have no grade. */
export type RiskLevel = 'high-risk' | 'medium-risk' | 'warning' | 'tip' | 'none'

export const levelNames: Record<RiskLevel, string> = {
  'high-risk': '高风险',
  'medium-risk': '中风险',
  warning: '警示',
  tip: '提示',
  none: '',
}

/** A page of the company's dimensions, or "scan": the risks that the search of all records finds. */
type Place = 'scan' | 'sfDetail' | 'jyfxDetail' | 'xzcfDetail' | 'gsDetail' | 'jyxxDetail'

/** A kind of record: its name, the key of its number, its grade, and the page and code that list it. */
export type ScanRow = [title: string, key: string, level: RiskLevel, place: Place, code: string]

export type ScanModule = [title: string, rows: ScanRow[]]

const [high, medium] = ['high-risk', 'medium-risk'] as const

export const ownRisks: ScanModule[] = [
  [
    '司法风险',
    [
      ['失信被执行人', 'sxrsxzCount', high, 'scan', 'dishonesty_execute'],
      ['限制高消费', 'xzgxfxzCount', high, 'sfDetail', 'judicialRisK-limitConsumer'],
      ['被执行人', 'bzxrzxzCount', high, 'scan', 'executed_execute'],
      ['终本案件', 'bzxrzbCount', high, 'scan', 'executed_end'],
      ['询价评估', 'xjpgCount', high, 'scan', 'xjpg'],
      ['司法协助', 'sfxzCount', medium, 'sfDetail', 'judicialRisK-judicialAssistance'],
      ['司法拍卖', 'justiceAuctionCount', medium, 'jyxxDetail', 'justiceAuction'],
      ['裁判文书（执行被告）', 'judgement_execute', medium, 'scan', 'judgement_execute'],
      ['裁判文书（刑事被告）', 'judgement_criminal', medium, 'scan', 'judgement_criminal'],
      ['法院公告（执行公告）', 'court_execute', medium, 'scan', 'court_execute'],
      ['法院公告（破产/清算公告）', 'court_liquidation', medium, 'scan', 'court_liquidation'],
      ['开庭公告（被告）', 'courtNotice_defendant', 'warning', 'scan', 'courtNotice_defendant'],
    ],
  ],
  [
    '经营风险',
    [
      ['破产重整', 'pcczCount', high, 'jyfxDetail', 'poChanChongZhong'],
      ['欠税公告', 'qsggCount', high, 'scan', 'tax_black_owingTax'],
      ['股权出质', 'gqczCount', medium, 'jyfxDetail', 'guQuanChuZhi'],
      ['股权冻结', 'gqdjCount', medium, 'jyfxDetail', 'guQuanDongJie'],
      ['股权质押', 'gqzyCount', medium, 'scan', 'pledge'],
      ['土地抵押', 'tddyCount', medium, 'scan', 'land_mortgagor'],
      ['动产抵押', 'dcdyCount', medium, 'jyfxDetail', 'dongChanDiYa'],
      ['简易注销', 'jyzxCount', medium, 'jyfxDetail', 'jianYiZhuXiao'],
      ['清算信息', 'qsxxCount', medium, 'jyfxDetail', 'qingShuanXinXi'],
    ],
  ],
  [
    '监管风险',
    [
      ['税收违法', 'swyzwfCount', high, 'scan', 'tax_black_majorIllegal'],
      ['非正常户', 'fzchCount', high, 'scan', 'tax_black_unNormal'],
      ['经营异常', 'jyyclrCount', medium, 'jyfxDetail', 'jingYingYiChangGS'],
      ['严重违法', 'yzwflrCount', medium, 'sfDetail', 'judicialRisK-businessSeriousOffense'],
      ['税务处罚', 'ssxxcfCount', medium, 'scan', 'admin_punishment_tax'],
      ['海关处罚', 'hgcfCount', medium, 'scan', 'admin_punishment_custom'],
      ['环保处罚', 'hbcfCount', medium, 'scan', 'admin_punishment_envProtect'],
      ['食药监处罚', 'syjcfCount', medium, 'scan', 'admin_punishment_foodDrugAdmin'],
      ['银保监处罚', 'ybjcfCount', medium, 'scan', 'admin_punishment_bankAdmin'],
      ['信用中国处罚', 'xyzgcfCount', medium, 'scan', 'admin_punishment_creditInfo'],
      ['工商处罚', 'xzcfCount', medium, 'xzcfDetail', 'gongShangJu'],
      ['海关失信', 'hgsxCount', medium, 'jyfxDetail', 'shiXinMingDanHG'],
    ],
  ],
]

/** Named above all others, also with a 0. */
export const gravest = [
  '失信被执行人',
  '限制高消费',
  '被执行人',
  '终本案件',
  '询价评估',
  '破产重整',
  '欠税公告',
  '税收违法',
  '非正常户',
  '股权冻结',
  '简易注销',
  '经营异常',
  '严重违法',
  '环保处罚',
]

export const pastRisks: ScanModule[] = [
  [
    '司法风险',
    [
      ['历史失信被执行人', 'sxrlsCount', 'none', 'scan', 'dishonesty_under'],
      ['历史限制高消费', 'xzgxflsCount', 'none', 'scan', 'limit_consume_under'],
      ['历史被执行人', 'bzxrlsCount', 'none', 'sfDetail', 'judicialRisK-executed-history'],
    ],
  ],
  ['经营风险', [['历史经营异常', 'jyyclsCount', 'none', 'jyfxDetail', 'jingYingYiChangGSHistory']]],
  [
    '监管风险',
    [['历史严重违法', 'yzwflsCount', 'none', 'sfDetail', 'judicialRisK-businessSeriousOffenseHistory']],
  ],
]

export const hints: ScanModule[] = [
  [
    '司法提示',
    [
      ['开庭公告（原告）', 'courtNotice_accuser', 'tip', 'scan', 'courtNotice_accuser'],
      ['裁判文书（其他）', 'judgement_other', 'tip', 'scan', 'judgement_other'],
      ['审判流程', 'splcCount', 'tip', 'scan', 'trial_producer_total'],
    ],
  ],
  ['经营提示', [['土地转让', 'tdzrCount', 'tip', 'scan', 'land_transfer']]],
  ['监管提示', [['工商信息变更', 'bgxxCount', 'tip', 'gsDetail', 'changeHistory']]],
]

export const relatedRisks: ScanRow[] = [
  ['失信被执行人', 'sxrsxzCount', high, 'scan', 'dishonesty_execute'],
  ['限制高消费', 'xzgxfxzCount', high, 'scan', 'limit_consume_execute'],
  ['被执行人', 'zxzCount', high, 'scan', 'executed_execute'],
  ['终本案件', 'zbCount', high, 'scan', 'executed_end'],
  ['询价评估', 'xjpgCount', high, 'scan', 'xjpg'],
  ['破产重整', 'pcczCount', high, 'scan', 'bankruptcy_openCase'],
  ['欠税公告', 'qsggCount', high, 'scan', 'tax_black_owingTax'],
  ['税收违法', 'swyzwfCount', high, 'scan', 'tax_black_majorIllegal'],
  ['非正常户', 'fzchCount', high, 'scan', 'tax_black_unNormal'],
  ['裁判文书（执行被告）', 'cpwsExecuteCount', medium, 'scan', 'judgement_execute'],
  ['裁判文书（刑事被告）', 'criminalCount', medium, 'scan', 'judgement_criminal'],
  ['法院公告（执行公告）', 'fyggExecuteCount', medium, 'scan', 'court_execute'],
  ['法院公告（破产/清算公告）', 'liquidationCount', medium, 'scan', 'court_liquidation'],
  ['股权质押', 'gqzyCount', medium, 'scan', 'pledge'],
  ['土地抵押', 'tddyCount', medium, 'scan', 'land_mortgagor'],
  ['税务处罚', 'ssxxcfCount', medium, 'scan', 'admin_punishment_tax'],
  ['海关处罚', 'hgcfCount', medium, 'scan', 'admin_punishment_custom'],
  ['环保处罚', 'hbcfCount', medium, 'scan', 'admin_punishment_envProtect'],
  ['食药监处罚', 'syjcfCount', medium, 'scan', 'admin_punishment_foodDrugAdmin'],
  ['银保监处罚', 'ybjcfCount', medium, 'scan', 'admin_punishment_bankAdmin'],
  ['信用中国处罚', 'xyzgcfCount', medium, 'scan', 'admin_punishment_creditInfo'],
  ['海关失信', 'hgsxCount', medium, 'scan', 'customs_company_unCredit'],
  ['开庭公告（被告）', 'defendantCount', 'warning', 'scan', 'courtNotice_defendant'],
  ['历史失信被执行人', 'sxrlsCount', 'none', 'scan', 'dishonesty_under'],
  ['历史被执行人', 'lsCount', 'none', 'scan', 'executed_history'],
  ['历史限制高消费', 'xzgxflsCount', 'none', 'scan', 'limit_consume_under'],
]
