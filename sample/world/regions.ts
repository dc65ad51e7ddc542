import { areaList } from '@vant/area-data'
import type { DictTreeNode } from '../../src/api/customers'

type Region = DictTreeNode & { children: Region[] }

const byCode = new Map<string, Region>()

/** Codes have two digits for each level; those of the levels below are zeros. */
const above = (code: string) => (code.endsWith('00') ? `${code.slice(0, 2)}0000` : `${code.slice(0, 4)}00`)

for (const list of [areaList.province_list, areaList.city_list, areaList.county_list])
  for (const [code, name] of Object.entries(list)) {
    const region: Region = { code, name, children: [] }
    byCode.set(code, region)
    if (list !== areaList.province_list) byCode.get(above(code))?.children.push(region)
  }

/** Provinces, cities and districts with their official codes. */
export const regions: DictTreeNode[] = Object.keys(areaList.province_list).map((code) => byCode.get(code)!)

export const regionName = (code: string) => byCode.get(code)?.name ?? ''
export const districtsOf = (city: string) => byCode.get(city)!.children.map(({ code }) => code)

/** Codes of the province, the city and the district. */
export const regionPath = (code: string) => [`${code.slice(0, 2)}0000`, `${code.slice(0, 4)}00`, code]

/** A region with those around it; of a city that is a province, the name stands once. */
export const fullRegionName = (code: string) => [...new Set(regionPath(code).map(regionName))].join('')

/** 杭州市余杭区, but 浙江省义乌市: how a district's offices and courts are named. */
export function officeName(code: string) {
  const [province = '', city = '', district = ''] = regionPath(code).map(regionName)
  return [...new Set([district.endsWith('市') ? province : city, district])].join('')
}

/** Telephone area codes of the cities in which sample companies sit. */
export const areaCodes: Record<string, string> = {
  110100: '010',
  120100: '022',
  210200: '0411',
  310100: '021',
  320100: '025',
  320200: '0510',
  320500: '0512',
  330100: '0571',
  330200: '0574',
  330300: '0577',
  330400: '0573',
  330500: '0572',
  330600: '0575',
  330700: '0579',
  340100: '0551',
  350200: '0592',
  360100: '0791',
  370200: '0532',
  410100: '0371',
  420100: '027',
  430100: '0731',
  440100: '020',
  440300: '0755',
  500100: '023',
  510100: '028',
  530100: '0871',
  610100: '029',
}
export const cities = Object.keys(areaCodes)
