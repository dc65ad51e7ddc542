import { isCompany, type Party } from './entities'
import { regionName, regionPath } from './regions'

/** 霁棠, of 昆明霁棠网络科技有限公司. */
export function brandOf(subject: Party) {
  if (!isCompany(subject)) return subject.name
  const places = regionPath(subject.region).map((code) => regionName(code).replace(/[省市区县]$/, ''))
  const prefix = new RegExp(`^((${places.join('|')})[省市区县]?)+`)
  return subject.name.replace(prefix, '').slice(0, 2)
}
