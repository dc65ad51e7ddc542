import { defineDimensionList } from '../dimension-list'
import { saysNothing } from '../fields'
import { officer, openRisk, partyHead } from '../party-heads'

export default defineDimensionList({
  title: '高级职员',
  apiName: 'companyExecutive',
  hasAdvert: true,
  card: {
    layout: 'cells',
    head: {
      ...partyHead('person', () => true),
      target: officer('高级职员列表页-人员名称'),
      openTag: openRisk(({ personId, entid }) => ({ personid: personId, entid })),
    },
    lines: [
      [
        { label: '职务', value: 'position' },
        { label: '持股比例', value: 'fundedRatio', when: ({ fundedRatio }) => !saysNothing(fundedRatio) },
      ],
    ],
  },
})
