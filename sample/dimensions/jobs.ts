import { tryGetContext } from 'hono/context-storage'
import { regionName, regionPath } from '../world/regions'
import type { Dimensions } from './record-list'

const positions = [
  '行政专员',
  '销售经理',
  '会计',
  '仓库管理员',
  '客户服务专员',
  '人力资源主管',
  '采购工程师',
  '质量检验员',
  '市场推广专员',
  '法务专员',
]

const openings: [position: string, salary: string, region: string, pdate: string][] = [
  ['机器人控制算法工程师', '2.5万-4万·15薪', '杭州·余杭区', '2026-02-24'],
  ['嵌入式软件工程师（伺服驱动）', '1.8万-3万·14薪', '杭州·余杭区', '2026-02-24'],
  ['焊接工艺工程师', '1.2万-1.8万', '合肥·蜀山区', '2026-02-18'],
  ['海外销售经理（东南亚）', '1.5万-2.5万·13薪', 'None', '2026-02-09'],
  ['装配钳工', '7千-1万', '杭州·余杭区', '2026-01-30'],
]

/** Missing addresses and places come as "None". */
const none = 'None'

/** Where the page of a job stands; an outside site has a whole address. */
const pageOf = (query: Record<string, string>) =>
  new URL(`/api/sample/job?${new URLSearchParams(query)}`, tryGetContext()?.req.url ?? 'http://localhost')
    .href

export const jobs: Dimensions = {
  job: {
    fields: {
      position: positions,
      salary: ({ random }) =>
        random.chance(0.1) ? '面议' : `${random.int(5, 9)}千-${random.int(10, 30) / 10}万`,
      region: ({ region, random }) =>
        random.chance(0.1) ? none : regionPath(region).slice(1).map(regionName).join('·'),
      pdate: 'date',
      url: ({ subject, index }) =>
        index % 3 === 2 ? none : pageOf({ company: subject.name, id: `job-${index}` }),
    },
    written: {
      杭州珩渡智能装备股份有限公司: openings.map(([position, salary, region, pdate]) => ({
        position,
        salary,
        region,
        pdate,
      })),
    },
  },
}
