import { isEnt } from '@/hooks/entity'
import { navToRiskById } from '@/hooks/risk'
import { hasPage, noEntityId } from '@/hooks/util'
import type { PartyHead, Row, Target } from './fields'

/** A risk opens the records of the party with these ids. */
export const openRisk =
  (idsOf: (row: Row) => { personid?: string; entid?: string }): PartyHead['openTag'] =>
  (dataType, row, { orderNo = '' }) =>
    void navToRiskById({ dataType, ...idsOf(row), orderNo, hidden: true })

/** The head of a card whose fields for the party are `<prefix>Name`, `<prefix>Id`, `<prefix>Pic` and so on. */
export const partyHead = (
  prefix: string,
  isPerson: (row: Row) => boolean,
  /** Where the statistics say that a person was opened from. */
  source?: string,
): PartyHead => ({
  name: `${prefix}Name`,
  picture: `${prefix}Pic`,
  companies: `${prefix}EntCount`,
  status: 'entStatus',
  statusLevel: 'entStatusRiskLevel',
  tags: 'riskTags',
  openTag: openRisk((row) => {
    const id = row[`${prefix}Id`]
    return isPerson(row) ? { personid: id, entid: noEntityId } : { personid: noEntityId, entid: id }
  }),
  target(row) {
    const { [`${prefix}Name`]: name, [`${prefix}Id`]: id } = row
    if (!hasPage(id)) return undefined
    return isPerson(row) ? { to: 'person', name, id, source } : { to: 'company', name, id }
  },
})

/** Who runs a company: a person, unless the name is that of a company. */
export const officer =
  (source?: string) =>
  ({ personName: name, personId: id }: Row): Target | undefined => {
    if (!hasPage(id)) return undefined
    return isEnt(name) ? { to: 'company', name } : { to: 'person', name, id, source }
  }
