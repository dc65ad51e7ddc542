import type { TileGroup } from '../../record-counts'

/** The risks of a person. Codes with "judicialRisK-" open the judicial page. */
export const riskGroups: TileGroup[] = [
  {
    title: '司法风险',
    colour: 'icon-red',
    tiles: [
      ['执行详情', 'judicialRisK-executed', 'iconzonghebeizhihang', 'bzxrCount'],
      ['失信被执行人', 'judicialRisK-dishonesty', 'iconshixin', 'sxrsxzCount'],
      ['历史失信', 'judicialRisK-dishonesty-history', 'iconshixin', 'sxrlsCount'],
      ['限制高消费', 'judicialRisK-limitConsumer', 'iconxiangao', 'xzgxfxzCount'],
      ['历史限高', 'judicialRisK-limitConsumer-history', 'iconxiangao', 'xzgxflsCount'],
      ['裁判文书', 'judicialRisK-judgement', 'iconcaipanwenshu', 'cpwsCount'],
    ],
  },
  {
    title: '税务风险',
    colour: 'icon-red',
    tiles: [
      ['严重违法', 'judicialRisK-majorTaxIllegal', 'iconshuishouzhongdaweifa', 'swyzwfCount'],
      ['欠税公告', 'qianShuiGongGao', 'iconqianshui', 'qsggCount'],
      ['非正常户', 'shuiWuFeiZhengChangHu', 'iconshuiwufeizhengchang', 'fzchCount'],
    ],
  },
  {
    title: '行政惩戒',
    colour: 'icon-red',
    tiles: [
      ['工商处罚', 'gsxzcfCount', 'iconhangzhengchufagongshang'],
      ['海关处罚', 'hgcfCount', 'iconhangzhengchufahaiguan'],
      ['环保处罚', 'hbcfCount', 'iconhangzhengchufahuanbaoju'],
      ['食药监处罚', 'syjcfCount', 'iconhangzhengchufashiyaojian'],
      ['税务处罚', 'ssxxcfCount', 'iconhangzhengchufashuiwuju'],
      ['银保监处罚', 'ybjcfCount', 'iconhangzhengchufayinbaojian'],
      ['信用中国处罚', 'xyzgcfCount', 'iconhangzhengchufaxinyongzhongguo'],
    ],
  },
]

/** The offices whose penalties stand on a page of their own, by the code of the tile. */
export const penaltyOffices: Record<string, string> = {
  gsxzcfCount: 'gongShangJu',
  hgcfCount: 'haiGuan',
  hbcfCount: 'huanBaoJu',
  syjcfCount: 'shiYaoJian',
  ssxxcfCount: 'shuiWuJu',
  ybjcfCount: 'yinBaoJian',
  xyzgcfCount: 'XinYongZhongGuo',
}
