import { isCompany, type Party } from './entities'
import { isFirm } from './kinds'
import { Random } from './random'
import type { Registry } from './registry'
import { inventPersonName } from './words'

/** What follows for each company from who holds and represents it. */
export function completeCompanies({ companies, person }: Registry) {
  for (const company of companies) {
    const { name, type, founded, representative: head, holdings, staff } = company
    holdings.sort((one, other) => other.share - one.share)
    for (const holding of holdings)
      if (isCompany(holding.holder) && holding.holder.founded > (holding.since ?? founded))
        holding.since = holding.holder.founded
    if (type === 'limited' && holdings.length === 1)
      company.type = holdings[0]!.holder.isPerson ? 'sole' : 'owned'

    if (!isFirm(type) || !head?.isPerson) continue
    const isKnown = (party: Party) => staff.some((post) => post.person === party)
    if (!isKnown(head))
      staff.unshift({ person: head, title: staff.length > 2 ? '董事长' : '执行董事兼总经理' })
    if (staff.some(({ title }) => title.includes('监事'))) continue
    const partner = holdings.find(({ holder }) => holder.isPerson && !isKnown(holder))?.holder
    staff.push({ person: partner ?? person(inventPersonName(new Random(name))), title: '监事' })
  }
}
