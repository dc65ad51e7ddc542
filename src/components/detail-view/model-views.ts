import type { View } from './tables'

/** Components that a page shows instead of the usual ones, by the code of the dimension or of the record. */
export interface PageViews {
  lists?: Record<string, View>
  records?: Record<string, View>
}

const list = (component: string, extractTypeList: string, extractTypeCount: string, title: string): View => ({
  component,
  props: { extractTypeList, extractTypeCount, title },
})

const executed = {
  'judicialRisK-executed-ing': list('executedXX', 'zxzList', 'bzxrzxzCount', '被执行人'),
  'judicialRisK-executed-zhongben': list('executedXX', 'zbList', 'bzxrzbCount', '终本案件'),
  'judicialRisK-executed-history': list('executedXX', 'lsList', 'bzxrlsCount', '历史被执行人'),
}

const executedRecords = (ing: string, history: string) => ({
  'judicialRisK-executedXXDetail-ing': { component: 'executedXXDetail', props: { title: ing } },
  'judicialRisK-executedXXDetail-zhongben': {
    component: 'executedXXDetail',
    props: { title: '终本案件详情' },
  },
  'judicialRisK-executedXXDetail-history': { component: 'executedXXDetail', props: { title: history } },
})

export const judicialPageViews: PageViews = {
  lists: {
    ...executed,
    'judicialRisK-dishonesty': list('dishonesty', 'sxrsxzList', 'sxrsxzCount', '失信被执行人案件'),
    'judicialRisK-dishonesty-history': list('dishonesty', 'sxrlsList', 'sxrlsCount', '历史失信案件'),
    'judicialRisK-limitConsumer': list('sfLimitConsumer', 'xzgxfxzList', 'xzgxfxzCount', '限制高消费'),
    'judicialRisK-limitConsumer-history': list('sfLimitConsumer', 'xzgxflsList', 'xzgxflsCount', '历史限高'),
    'judicialRisK-judgement': { component: 'sfJudgement' },
  },
  records: {
    ...executedRecords('执行信息详情', '历史被执行人详情'),
    'judicialRisK-judgementDetail': { component: 'sfJudgementDetail' },
  },
}

export const riskScanViews: PageViews = {
  lists: {
    ...executed,
    'judicialRisK-dishonesty': list('dishonesty', 'sxrsxzList', 'sxrsxzCount', '失信被执行人'),
    'judicialRisK-dishonesty-history': list('dishonesty', 'sxrlsList', 'sxrlsCount', '历史失信'),
    'judicialRisK-limitConsumer-history': list('limitConsumer', 'xzgxflsList', 'xzgxflsCount', '历史限高'),
  },
  records: executedRecords('被执行人详情', '历史执行信息详情'),
}
