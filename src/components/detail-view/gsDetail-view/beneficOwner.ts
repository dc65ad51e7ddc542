import { defineDimensionList } from '../dimension-list'
import { finalShare, isBeneficiaryPerson } from '../final-share'
import { partyHead } from '../party-heads'

export default defineDimensionList({
  title: '受益所有人',
  apiName: 'beneficialOwner',
  hasAdvert: true,
  card: {
    layout: 'cells',
    head: partyHead('benefit', isBeneficiaryPerson, '受益股东列表页-受益股东名称'),
    lines: [
      [{ label: '受益类型', value: 'benefitType' }, finalShare],
      [
        { label: '任职类型', value: 'position' },
        { label: '判定理由', value: 'decideReason' },
      ],
    ],
  },
})
