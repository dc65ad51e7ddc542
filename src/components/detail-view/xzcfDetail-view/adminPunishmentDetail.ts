import { defineDimensionDetail } from '../dimension-detail'
import { company, day } from '../fields'

export default defineDimensionDetail({
  title: '行政处罚详情',
  sections: [
    {
      lines: [
        { label: '决定文书号', value: 'decideNo' },
        { label: '违法行为类别', value: 'criminalType' },
        { label: '行政处罚相对人', value: 'partiesName', link: company('partiesName') },
        [
          { label: '法定代表人(负责人)', value: 'legalPerson' },
          { label: '证件号码', value: 'idNumber' },
        ],
        { label: '处罚依据', value: 'decideBasis' },
        { label: '处罚内容', value: 'punishContent' },
        { label: '处罚决定机关', value: 'decideOrg' },
        { label: '处罚决定日期', value: day('decideDate') },
      ],
    },
  ],
})
