import type { TileGroup } from '../../record-counts'

/** The penalties of each office stand on a page of their own. */
export const penalties = {
  gsxzcfCount: { code: 'gongShangJu', text: '工商处罚', icon: 'iconhangzhengchufagongshang' },
  hgcfCount: { code: 'haiGuan', text: '海关处罚', icon: 'icon_grid_hgyc' },
  hbcfCount: { code: 'huanBaoJu', text: '环保处罚', icon: 'iconhangzhengchufahuanbaoju' },
  syjcfCount: { code: 'shiYaoJian', text: '食药监处罚', icon: 'iconhangzhengchufashiyaojian' },
  ssxxcfCount: { code: 'shuiWuJu', text: '税务处罚', icon: 'icon_grid_fapiao' },
  ybjcfCount: { code: 'yinBaoJian', text: '银保监处罚', icon: 'iconhangzhengchufayinbaojian' },
  xyzgcfCount: { code: 'XinYongZhongGuo', text: '信用中国处罚', icon: 'iconhangzhengchufaxinyongzhongguo' },
}

/** The risks of a person. Codes with "judicialRisK-" open the judicial page. */
export const riskGroups: TileGroup[] = [
  {
    title: '司法风险',
    colour: 'icon-red',
    tiles: {
      bzxrCount: { code: 'judicialRisK-executed', icon: 'icon_grid_bzxr' },
      sxrsxzCount: 'judicialRisK-dishonesty',
      sxrlsCount: { code: 'judicialRisK-dishonesty-history', text: '历史失信' },
      xzgxfxzCount: 'judicialRisK-limitConsumer',
      xzgxflsCount: { code: 'judicialRisK-limitConsumer-history', text: '历史限高' },
      cpwsCount: 'judicialRisK-judgement',
    },
  },
  {
    title: '税务风险',
    colour: 'icon-red',
    tiles: {
      swyzwfCount: { code: 'judicialRisK-majorTaxIllegal', text: '严重违法', icon: 'icon_grid_yzwf' },
      qsggCount: 'qianShuiGongGao',
      fzchCount: 'shuiWuFeiZhengChangHu',
    },
  },
  { title: '行政惩戒', colour: 'icon-red', tiles: penalties },
]
