import { defineDimensionList } from '../dimension-list'
import { officer } from '../party-heads'
import { ownedCompany } from './fields/other-company'

export default defineDimensionList({
  title: '分支机构',
  apiName: 'basicInfo',
  extractType: 'companyBranch',
  hasAdvert: true,
  card: {
    layout: 'cells',
    head: ownedCompany('brName'),
    lines: [
      [
        { label: '成立日期', value: 'esDate' },
        {
          label: '负责人',
          value: 'brPrincipal',
          link: ({ brPrincipal, personId }) => officer()({ personName: brPrincipal, personId }),
        },
      ],
    ],
  },
})
