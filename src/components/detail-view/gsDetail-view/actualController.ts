import { defineDimensionList } from '../dimension-list'
import { finalShare, isBeneficiaryPerson } from '../final-share'
import { partyHead } from '../party-heads'

export default defineDimensionList({
  title: '实际控制人',
  apiName: 'actualController',
  hasAdvert: true,
  card: {
    layout: 'cells',
    head: partyHead('controller', isBeneficiaryPerson, '实控人列表页-实控人名称'),
    lines: [
      [
        { label: '实控人类型', value: 'benefitType' },
        { label: '表决权比例', value: 'voteRatio' },
      ],
      finalShare,
    ],
  },
})
