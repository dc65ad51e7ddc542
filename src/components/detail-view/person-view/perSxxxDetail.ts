import { defineDimensionDetail } from '../dimension-detail'
import { caseCode, court, debtor, filedOn, publishedOn, withMaskedNumber } from './fields/enforcement'

export default defineDimensionDetail({
  title: '失信信息详情',
  prepare: withMaskedNumber('CARDNUM'),
  sections: [
    {
      lines: [
        debtor,
        { label: '主体代码', value: 'CARDNUM' },
        { label: '失信人类型', value: 'TYPE' },
        { label: '省份', value: 'AREANAMECLEAN' },
        caseCode,
        court,
        { label: '执行依据文号', value: 'GISTID' },
        { label: '做出执行依据单位', value: 'GISTUNIT' },
        { label: '失信类型', value: 'DISRUPTTYPENAME' },
        publishedOn,
        { label: '已履行（元）', value: 'PERFORMEDPART' },
        { label: '未履行（元）', value: 'UNPERFORMPART' },
        { label: '被执行人的履行情况', value: 'PERFORMANCE' },
        { label: '生效法律文书确定的义务', value: 'DUTY' },
        filedOn,
        { label: '退出日期', value: 'EXITDATE' },
      ],
    },
  ],
})
