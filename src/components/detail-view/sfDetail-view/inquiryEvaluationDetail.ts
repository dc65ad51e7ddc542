import { hasDocument, openDocument } from '@/hooks/document'
import { defineDimensionDetail } from '../dimension-detail'

const title = '询价评估详情'

export default defineDimensionDetail({
  title,
  sections: [
    {
      lines: [
        { label: '标题', value: 'title' },
        { label: '标的物', value: 'propertyRight' },
        { label: '询价结果', value: 'result', suffix: '元' },
        { label: '案号', value: 'caseCodeWash' },
        {
          label: '评估报告',
          value: () => '查看报告',
          when: ({ pdfUrl }) => hasDocument(pdfUrl),
          link: ({ pdfUrl }) => ({ to: 'action', run: () => openDocument(title, pdfUrl) }),
        },
        { label: '内容', value: 'content' },
      ],
    },
  ],
})
