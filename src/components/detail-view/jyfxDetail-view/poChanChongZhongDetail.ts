import { relatedDocuments } from '../case-fields'
import { defineDimensionDetail } from '../dimension-detail'
import type { Row } from '../fields'

const hasDocuments = ({ isRelateCourtDoc }: Row) => String(isRelateCourtDoc) !== '0'

export default defineDimensionDetail({
  title: '破产重整详情',
  sections: [
    {
      lines: [
        { label: '案号', value: 'caseCode' },
        { label: '案件类别', value: () => '破产案件' },
        { label: '申请人', value: 'applicant' },
        { label: '被申请人', value: 'respondent' },
        { label: '经办法院', value: 'court' },
        { label: '公示日期', value: 'publicationDate' },
        { label: '管理人机构', value: 'managerOrg' },
        { label: '管理人主要负责人', value: 'managerInCharge' },
        { label: '破产类型', value: 'caseType' },
        {
          ...relatedDocuments,
          value: (row) => (hasDocuments(row) ? '查看详情' : '无'),
          link: (row, context) => (hasDocuments(row) ? relatedDocuments.link!(row, context) : undefined),
        },
      ],
    },
  ],
})
