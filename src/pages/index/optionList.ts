import type { StatParams } from '@/common/statistics'
import type { PageUrl } from '@/platform/page-stack'

/** A tile of the home page. */
export interface HomeOption {
  cover: string
  name: string
  desc: string
  path: PageUrl
  /** The page is one of the app's tabs. */
  isTab?: boolean
  /** Only a user may open it. */
  auth?: boolean
  /** Usage events by name. */
  tracking: Record<string, StatParams>
}

const tapOn = (button: string) => ({ homeservice: { button_name: button } })

export const optionList: HomeOption[] = [
  {
    cover: '/static/ui/index/option-0.png',
    name: '查老板',
    desc: '探索老板商业网络',
    path: '/pages/query/boss/banner',
    tracking: tapOn('查老板'),
  },
  {
    cover: '/static/ui/index/option-1.png',
    name: '查风险',
    desc: '识别失信规避风险',
    path: '/pages/query/riskAssessment/index',
    tracking: tapOn('查风险'),
  },
  {
    cover: '/static/ui/index/option-2.png',
    name: '查文书',
    desc: '主体名称案号查询',
    path: '/pages/query/cpwsSearch/index',
    tracking: tapOn('查裁判文书'),
  },
  {
    cover: '/static/ui/index/option-3.png',
    name: '找客户',
    desc: '多条件查询企业',
    path: '/pages/multiCndSearch/multiCndSearch/index',
    isTab: true,
    tracking: tapOn('找客户'),
  },
]
