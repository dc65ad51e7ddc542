import type { Dimension } from './dimension'

export const listed: Dimension[] = [
  {
    code: 'ssxxBasic',
    name: '基本信息',
    icon: 'icon_grid_jbxx',
    noBadge: true,
    view: 'ssBasic',
    isWhole: true,
    hasTotal: true,
  },
  {
    code: 'ssxxTenStockHolder',
    name: '十大股东',
    icon: 'icon_grid_sdgd',
    view: 'ssTenStockHolder',
    isWhole: true,
    hasTotal: true,
  },
  {
    code: 'ssxxTenDynamicStockHolder',
    name: '十大流通股东',
    icon: 'icon_grid_sdltgd',
    view: 'ssTenDynamicStockHolder',
    isWhole: true,
    hasTotal: true,
  },
  {
    code: 'ssxxPerson',
    name: '企业高管',
    unit: '位',
    icon: 'icon_grid_qygg',
    view: 'ssPerson',
    isWhole: true,
  },
  { code: 'listingNotice', name: '企业公告', icon: 'icon_grid_qyggao', view: 'ssNotice' },
  {
    code: 'ssxxStockStructure',
    name: '股本结构',
    unit: '次股本结构变动',
    icon: 'icon_grid_gbjg',
    view: 'ssStockStructure',
  },
]
