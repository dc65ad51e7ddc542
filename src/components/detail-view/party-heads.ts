import { isCompany } from '@/hooks/entity'
import { navToRiskById } from '@/hooks/risk'
import { hasPage } from '@/hooks/util'
import type { PartyHead, Row, Target } from './fields'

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
  openTag(dataType, row, { orderNo = '' }) {
    const { personid, entid, [`${prefix}Id`]: id } = row
    const ids = { personid, entid, [isPerson(row) ? 'personid' : 'entid']: id }
    navToRiskById({ dataType, ...ids, orderNo, hidden: true })
  },
  target(row) {
    const { [`${prefix}Name`]: name, [`${prefix}Id`]: id } = row
    if (!hasPage(id)) return undefined
    return isPerson(row) ? { to: 'person', name, id, source } : { to: 'company', name, id }
  },
})

/** Who runs a company: a person, unless the name is that of a company. */
export const officer =
  (source: string) =>
  ({ personName: name, personId: id }: Row): Target | undefined => {
    if (!hasPage(id)) return undefined
    return isCompany(name) ? { to: 'company', name } : { to: 'person', name, id, source }
  }
