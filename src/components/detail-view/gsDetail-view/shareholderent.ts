import { invalidName } from '@/common/util'
import { defineDimensionList } from '../dimension-list'
import { amountInWan } from '../fields'

export default defineDimensionList({
  title: '股东信息(自主公示)',
  apiName: 'basicInfo',
  extractType: 'zzgsgdczList',
  countKey: 'zzgsgdczCount',
  card: {
    layout: 'cells',
    lines: [
      [
        {
          label: '股东名称',
          value: 'shaName',
          link: ({ isCompany, shaName: name }) =>
            isCompany === '1' && !invalidName(name) ? { to: 'company', name } : undefined,
        },
        { label: '股东类型', value: 'invType' },
      ],
      [
        { label: '认缴出资日期', value: 'conDate' },
        { label: '认缴出资方式', value: 'conForm' },
      ],
      [
        { label: '持股比例', value: 'fundedRation' },
        { label: '认缴出资额', value: amountInWan('subConAm', 'regCapCur') },
      ],
    ],
  },
})
