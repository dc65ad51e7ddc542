import type { PartyHead, Row, Target } from '@/components/detail-view/fields'
import { navToRiskById } from '@/hooks/risk'
import { hasPage, noEntityId } from '@/hooks/util'

const isPerson = (type: unknown) => String(type) === '1'

const target = (name: string, id: string, type: unknown): Target | undefined => {
  if (!hasPage(id)) return undefined
  return isPerson(type) ? { to: 'person', name, id } : { to: 'company', name, id }
}

/** A holder on the way from the company to its owner. */
export interface EquityNode {
  shareHolderName: string
  entid: string
  entType: string
  /** The share written on the arrow to the next holder. */
  radio?: string
}

export const nodeTarget = (node: EquityNode) => target(node.shareHolderName, node.entid, node.entType)

/** Who benefits: the head of the card, with or without the number of their companies. */
export const ownerHead = (isWhole: boolean): PartyHead => ({
  picture: 'beneficiaryPic',
  name: 'beneficiaryName',
  status: 'entStatus',
  statusLevel: 'entStatusRiskLevel',
  tags: 'riskTags',
  companies: (row) =>
    !isWhole && isPerson(row.beneficiaryType) ? Number(row.beneficiaryEntCount) : undefined,
  target: (row) => target(row.beneficiaryName, row.beneficiaryId, row.beneficiaryType),
  openTag(dataType, { beneficiaryType, beneficiaryId, orderNo }: Row) {
    const [personid, entid] = isPerson(beneficiaryType)
      ? [beneficiaryId, noEntityId]
      : [noEntityId, beneficiaryId]
    navToRiskById({ dataType, orderNo, personid, entid, ...(isWhole && { hidden: true }) })
  },
})
