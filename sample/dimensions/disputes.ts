import type { TextPiece } from '../../src/api/judicial'
import type { JudicialCase } from '../world/cases'
import type { Party } from '../world/entities'
import { hasPage } from '../world/links'
import type { RecordSource } from '../world/makers'
import { officeName, regionName, regionPath } from '../world/regions'

/** The dispute that a record of the courts tells of. */
export const disputeOf = ({ judicialCase }: RecordSource) => judicialCase!

export const isAppeal = ({ caseStage }: RecordSource) => caseStage === 'appeal'

/** The courts that decide a case, first and on appeal. */
export const courtsOf = ({ region }: Pick<JudicialCase, 'region'>) => {
  // A city that is a province has one name for both.
  const city = [...new Set(regionPath(region).slice(0, 2).map(regionName))].join('')
  return { first: `${officeName(region)}人民法院`, second: `${city}中级人民法院` }
}

export function courtOf(source: RecordSource) {
  const { first, second } = courtsOf(disputeOf(source))
  return isAppeal(source) ? second : first
}

export function numberOf(source: RecordSource) {
  const { number, appeal } = disputeOf(source)
  return isAppeal(source) && appeal ? appeal.number : number
}

/** Who stands on which side. An appeal is brought by the one who lost. */
export function rolesOf(source: RecordSource): [role: string, party: Party][] {
  const { plaintiff, defendant } = disputeOf(source)
  return isAppeal(source)
    ? [
        ['上诉人', defendant],
        ['被上诉人', plaintiff],
      ]
    : [
        ['原告', plaintiff],
        ['被告', defendant],
      ]
}

export const roleOf = (source: RecordSource) =>
  rolesOf(source).find(([, party]) => party === source.subject)?.[0] ?? '第三人'

/** The sides as a record lists them. Only companies have an id here. */
export const sidesOf = (source: RecordSource) =>
  rolesOf(source).map(([standPointCn, party]) => ({
    standPointCn,
    roleList: [{ entityId: party.isPerson || !hasPage(party) ? null : party.id, entityName: party.name }],
  }))

/** Cuts a text at the names of the companies in it, which can be opened. */
export function taggedText(text: string, parties: Party[]): TextPiece[] {
  const names = parties.filter(({ isPerson }) => !isPerson).map(({ name }) => name)
  if (!names.length) return [{ type: 'content', content: text }]
  // A name may begin with another one.
  const longestFirst = names.sort((one, other) => other.length - one.length)
  return text
    .split(new RegExp(`(${longestFirst.map((name) => name.replace(/[()]/g, '\\$&')).join('|')})`))
    .filter(Boolean)
    .map((content) => ({ type: names.includes(content) ? 'tag' : 'content', content }))
}

export const taggedFor = (source: RecordSource, text: string) => {
  const { plaintiff, defendant } = disputeOf(source)
  return taggedText(text, [plaintiff, defendant])
}

export const inYuan = (amount: number) => `${amount.toLocaleString('en-US')}元`

/** 2024年5月14日 */
export function writtenDate(date: string) {
  const [year, month, day] = date.split('-').map(Number)
  return `${year}年${month}月${day}日`
}
