import type { Company } from './entities'
import type { Registry } from './registry'

/** Who holds what, as far as it takes to follow shares over many levels: company, holder, share. */
const holdings: [held: string, holder: string, share: number][] = [
  // Behind an investor of the pictured company, up to the sixth level
  ['嘉兴溯舸智造投资有限公司', '南京峤原产业投资有限公司', 60],
  ['嘉兴溯舸智造投资有限公司', '裘拓岸', 40],
  ['南京峤原产业投资有限公司', '峤原新能源集团股份有限公司', 100],
  ['峤原新能源集团股份有限公司', '汤望野', 31.2],
  ['峤原新能源集团股份有限公司', '江宁望野控股有限公司', 22.5],
  ['峤原新能源集团股份有限公司', '汤听雨', 8.4],
  ['江宁望野控股有限公司', '汤望野', 70],
  ['江宁望野控股有限公司', '金陵听雨企业管理合伙企业（有限合伙）', 30],
  ['金陵听雨企业管理合伙企业（有限合伙）', '汤听雨', 99],
  ['金陵听雨企业管理合伙企业（有限合伙）', '申屠照', 1],
  // Below one of its own investments
  ['杭州砚臂机械手有限公司', '杭州珩渡机器人有限公司', 75],
  ['杭州砚臂机械手有限公司', '孟怀瑾', 25],
  ['嘉兴砚臂减速器有限公司', '杭州砚臂机械手有限公司', 60],
  ['嘉兴砚臂减速器有限公司', '裘拓岸', 40],
  ['平湖砚齿粉末冶金有限公司', '嘉兴砚臂减速器有限公司', 51],
  ['平湖砚齿粉末冶金有限公司', '席川柏', 49],
  ['上海砚齿材料科技有限公司', '平湖砚齿粉末冶金有限公司', 100],
  // Where the pictured company meets others
  ['浙江潆砚工业互联网有限公司', '峤原新能源集团股份有限公司', 35],
  ['浙江潆砚工业互联网有限公司', '杭州珩渡智能装备股份有限公司', 20],
  ['浙江潆砚工业互联网有限公司', '孟怀瑾', 45],
]

/** Companies that only these chains know: name, district, who represents it, who supervises it. */
const links: [name: string, region: string, representative: string, supervisor?: string][] = [
  ['南京峤原产业投资有限公司', '320115', '汤听雨'],
  ['江宁望野控股有限公司', '320115', '汤望野', '闻叙宁'],
  ['金陵听雨企业管理合伙企业（有限合伙）', '320115', '汤听雨'],
  ['杭州砚臂机械手有限公司', '330110', '孟怀瑾'],
  ['嘉兴砚臂减速器有限公司', '330402', '裘拓岸'],
  ['平湖砚齿粉末冶金有限公司', '330482', '席川柏'],
  ['上海砚齿材料科技有限公司', '310115', '席川柏'],
]

export function addChains({ companies, company, person }: Registry) {
  for (const [name, region, representative, supervisor] of links)
    company(name, {
      region,
      type: name.includes('合伙') ? 'partnership' : 'limited',
      representative: person(representative),
      founded: '2009-04-16',
      staff: supervisor ? [{ person: person(supervisor), title: '监事' }] : [],
      size: 0.1,
      risk: 0,
    })
  const find = (name: string): Company | undefined => companies.find((one) => one.name === name)
  for (const held of new Set(holdings.map(([name]) => name)))
    find(held)!.holdings = holdings
      .filter(([name]) => name === held)
      .map(([, holder, share]) => ({ holder: find(holder) ?? person(holder), share }))
}
