import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '裁判文书',
  apiName: 'judgement',
  extractType: '',
  rowsKey: 'cpwsList',
  open: ({ id, winLosse, standPoint }) => ({
    to: 'record',
    dataType: 'judicialRisK-judgementDetail',
    itemData: { docId: id, winLosse, standPoint },
  }),
  card: {
    layout: 'rows',
    lines: [
      { label: '', value: 'title', showAll: true },
      { label: '案号', value: 'caseCode' },
      { label: '案件身份', value: 'standPoint' },
      { label: '胜败诉（供参考）', value: 'winLosse' },
      { label: '案由', value: 'reason' },
      { label: '裁判日期', value: 'judgeDate' },
      { label: '公布日期', value: 'publishDate' },
    ],
  },
})
