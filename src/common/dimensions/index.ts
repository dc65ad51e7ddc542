import type { Dimension } from './dimension'
import { judicial } from './judicial'
import { listed } from './listed'
import { operating } from './operating'
import { operatingRisk } from './operating-risk'
import { past } from './past'
import { person } from './person'
import { property } from './property'
import { registration } from './registration'

export type { Dimension }

/** The groups in the order of the company's page. */
export const dimensionGroups = {
  上市信息: listed,
  基本信息: registration,
  法律诉讼: judicial,
  经营风险: operatingRisk,
  经营信息: operating,
  知识产权: property,
  历史信息: past,
}

export const dimensions: Dimension[] = [...Object.values(dimensionGroups).flat(), ...person]

/** A code of its own comes before the name of a view, which may serve several dimensions. */
const byCode = new Map([
  ...dimensions.map((dimension) => [dimension.view, dimension] as const).reverse(),
  ...dimensions.flatMap((dimension) =>
    [dimension.code, ...(dimension.codes ?? [])].map((code) => [code, dimension] as const),
  ),
])

/** Finds a dimension by any of its codes or by its view. The judicial pages write a word before some. */
export const findDimension = (code = '') => byCode.get(code) ?? byCode.get(code.replace('judicialRisK-', ''))

/** The lists that share a page, a tab each. */
export function tabsOf(dimension: Dimension): Dimension[] {
  const current = dimensions.find(({ past }) => past === dimension.code) ?? dimension
  const codes = current.tabs ?? (current.past ? [current.code, current.past] : [])
  return codes.map((code) => findDimension(code)!)
}

/** What follows a number of records: "个行政处罚". */
export function countPhrase(dimension: Dimension | undefined, name: string) {
  const { unit = '条' } = dimension ?? {}
  return unit.length > 1 ? unit : unit + name
}
