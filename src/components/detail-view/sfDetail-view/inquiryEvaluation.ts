import { judicialCase } from '../fields'
import { defineDimensionList } from '../dimension-list'

/** Several results come from high to low. */
function range(result: unknown) {
  const results = String(result ?? '').split('、')
  return results.length > 1 ? `${results.at(-1)} 至 ${results[0]}` : result
}

export default defineDimensionList({
  title: '询价评估',
  apiName: 'detail',
  extractType: 'inquiryEvaluation',
  hasAdvert: true,
  open: 'inquiryEvaluation-detail',
  card: {
    layout: 'rows',
    lines: [
      { label: '标的物', value: 'propertyRight' },
      { label: '案号', value: 'caseCodeWash', link: judicialCase },
      { label: '询价结果', value: ({ result }) => range(result), suffix: '元' },
      { label: '参考价方式', value: 'priceDefineType' },
      { label: '法院名称', value: 'court' },
      { label: '发布日期', value: 'publishDate' },
      { label: '财产类型', value: 'propertyType' },
    ],
  },
})
