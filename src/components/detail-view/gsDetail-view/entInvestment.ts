import { defineDimensionList } from '../dimension-list'
import type { Row } from '../fields'
import { officer } from '../party-heads'
import { ownedCompany } from './fields/other-company'

/** A representative that is a company has an id of its own: `entid` is that of the company held. */
function representative(row: Row) {
  const target = officer('对外投资列表页-法定代表人')(row)
  return target?.to === 'company' ? { ...target, id: row.personId } : target
}

export default defineDimensionList({
  title: '对外投资',
  apiName: 'companyInvest',
  hasAdvert: true,
  card: {
    layout: 'cells',
    head: ownedCompany('entName'),
    lines: [
      [
        { label: '法定代表人', value: 'personName', link: representative },
        { label: '注册资本', value: 'regCap' },
      ],
      [
        { label: '投资数额', value: 'subConAm' },
        { label: '投资比例', value: 'funderRatio' },
      ],
      { label: '成立日期', value: 'esDate' },
    ],
  },
})
