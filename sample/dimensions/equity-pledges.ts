import type { Dimension, Dimensions, Fields } from './records'

const pledges = (states: string[], more: Fields = {}): Dimension => ({
  fields: {
    imporgId: 'number',
    pledgor: 'party',
    pledgorId: 'partyId',
    pledgorType: 'partyType',
    relatedCompany: 'subject',
    relatedCompanyId: 'subjectId',
    entid: 'subjectId',
    pledgee: 'party',
    pledgeeId: 'partyId',
    pledgeeType: 'partyType',
    pledgedAmount: (source) => `${source.random.int(5, 900) * 10}万元`,
    exeState: states,
    pledgeFilingDate: 'date',
    ...more,
  },
})

export const equityPledges: Dimensions = {
  stockImpawnNow: pledges(['有效']),
  stockImpawnHistory: pledges(['注销', '撤销'], {
    canreason: ['主债权消灭', '质权实现', '质权人放弃质权'],
    candate: 'dateAfter',
  }),
}
