import type { Dimension } from './dimension'

/** The past records of other dimensions, which name them. */
export const past: Dimension[] = [
  {
    code: 'shareHolderHistory',
    name: '历史股东',
    unit: '位',
    icon: 'icon_grid_lsgd',
    mark: 'hot',
    view: 'shareholderHistory',
  },
  {
    code: 'ls',
    codes: ['judicialRisK-executed-history'],
    name: '历史被执行人',
    icon: 'icon_grid_lsbzxr',
    mark: 'hot',
    view: 'executedHistory',
  },
  {
    code: 'zbls',
    codes: ['judicialRisK-executed-zhongben-history'],
    name: '历史终本案件',
    icon: 'icon_grid_lszbaj',
    mark: 'hot',
    view: 'executedCaseEndHistory',
  },
  {
    code: 'dishonestyHistory',
    codes: ['judicialRisK-dishonesty-history'],
    name: '历史失信被执行人',
    icon: 'icon_grid_lssxbzxr',
    mark: 'hot',
  },
  {
    code: 'xzgxfls',
    codes: ['judicialRisK-limitConsumer-history'],
    name: '历史限制高消费',
    tag: '历史限高',
    icon: 'icon_grid_lsxzgxf',
    mark: 'hot',
    view: 'limitConsumer',
    keys: ['xzgxflsList', 'xzgxflsCount'],
  },
  {
    code: 'yzwfls',
    name: '历史严重违法',
    icon: 'icon_grid_lsyzwf',
    mark: 'hot',
    view: 'businessSeriousOffenseHistory',
  },
  {
    code: 'jyycls',
    name: '历史经营异常',
    icon: 'icon_grid_lsjyyc',
    mark: 'hot',
    view: 'jingYingYiChangGSHistory',
  },
  { code: 'riskMortHistory', name: '历史动产抵押', icon: 'icon_grid_dcdy', mark: 'hot' },
  { code: 'landMortgagorHistory', name: '历史土地抵押', icon: 'icon_grid_tddy' },
  { code: 'stockImpawnHistory', name: '历史股权质押', icon: 'icon_grid_guquancz', mark: 'hot' },
  { code: 'caseSfxzHistory', name: '历史股权冻结', icon: 'icon_grid_guquandj' },

  {
    code: 'judicialAssistanceHistory',
    codes: ['judicialRisK-judicialAssistance-history'],
    name: '历史司法协助',
  },
]
