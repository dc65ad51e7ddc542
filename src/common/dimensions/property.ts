import type { Dimension } from './dimension'

export const property: Dimension[] = [
  { code: 'propertyTm', name: '商标信息', icon: 'icon_grid_sbxx', view: 'trademarks' },
  { code: 'propertyPatent', name: '专利信息', icon: 'icon_grid_zlxx', view: 'patent' },
  {
    code: 'propertyCopyright',
    name: '作品著作权',
    unit: '个',
    icon: 'icon_grid_zpzzq',
    view: 'productionCopyRights',
  },
  {
    code: 'propertyCopyrightSoftware',
    name: '软件著作权',
    unit: '个',
    icon: 'icon_grid_rjzzq',
    view: 'softCopyRights',
  },
  {
    code: 'appAndMiniprogram',
    name: 'APP/小程序',
    icon: 'icon_grid_a-appxiaochengxu5fc7eb1',
    tabs: ['propertyApp', 'propertyMiniprogram'],
    risk: 'app_miniprogram',
  },

  { code: 'propertyApp', name: 'APP' },
  { code: 'propertyMiniprogram', name: '小程序' },
  { code: 'zhiShiChanQuanChuZhi', name: '知识产权出质', hasTotal: true },
]
