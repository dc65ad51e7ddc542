import { defineDimensionList } from '../dimension-list'
import { openRisk, partyHead } from '../party-heads'

export default defineDimensionList({
  title: '股东',
  apiName: 'shareHolderYearReport',
  hasAdvert: true,
  card: {
    layout: 'cells',
    head: {
      ...partyHead('shareHolder', (row) => row.shareHolderType === 1, '股东信息列表页-股东名称'),
      openTag: openRisk(({ personid, entid }) => ({ personid, entid })),
    },
    lines: [
      [
        { label: '累计认缴额(万元)', value: 'subConAm' },
        { label: '累计实缴额(万元)', value: 'conAm' },
      ],
      [
        { label: '认缴出资方式', value: 'subConForm' },
        { label: '实缴出资方式', value: 'conForm' },
      ],
      [
        { label: '认缴出资日期', value: 'subConDate' },
        { label: '实缴出资日期', value: 'conDate' },
      ],
    ],
  },
})
