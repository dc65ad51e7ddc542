import { caseNumber, court, filedOn } from '../case-fields'
import { defineDimensionList } from '../dimension-list'
import { saysNothing } from '../fields'
import { claimInYuan, finalCase } from './cases/executed'

/** The view of one record, by the list that holds it. */
const views: Record<string, string> = {
  zbList: finalCase,
  lsList: 'judicialRisK-executedXXDetail-history',
}

export default defineDimensionList({
  title: '被执行人',
  apiName: 'detail',
  extractType: 'zxzList',
  card: {
    layout: 'rows',
    mark: ({ relateType }) =>
      saysNothing(relateType)
        ? undefined
        : { text: relateType, tone: relateType === '案件当事人' ? 'yellow' : 'red' },
    lines: [{ label: '', value: 'entityName' }, caseNumber, claimInYuan, court, filedOn],
  },
  open(row, { listKey = '' }) {
    const dataType = views[listKey] ?? 'judicialRisK-executedXXDetail-ing'
    return { to: 'record', dataType, itemData: { ...row, modelType: dataType } }
  },
})
