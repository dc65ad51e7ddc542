import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '审判流程',
  apiName: 'trialProcedure',
  extractType: '',
  rowsKey: 'splcList',
  open: 'judicialRisK-trialProcedureDetail',
  card: {
    layout: 'rows',
    lines: [
      { label: '案号', value: 'caseCode' },
      { label: '案件状态', value: 'caseStat' },
      { label: '立案日期', value: 'openTime' },
      { label: '案由', value: 'reason' },
      { label: '案件类型', value: 'caseType' },
    ],
  },
})
