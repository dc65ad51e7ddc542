import { defineDimensionList } from '../dimension-list'
import { day } from '../fields'

/** Who punished: title, and what the keys of list and count begin with. */
const sources: Record<string, [title: string, key: string]> = {
  punishmentXzcf: ['行政处罚', 'punishmentXzcf'],
  huanBaoJu: ['环保处罚', 'hbcf'],
  shiYaoJian: ['食药监处罚', 'syjcf'],
  shuiWuJu: ['税务处罚', 'ssxxcf'],
  yinBaoJian: ['银保监处罚', 'ybjcf'],
  XinYongZhongGuo: ['信用中国处罚', 'xyzgcf'],
}
const sourceOf = (code: string) => sources[code] ?? ['行政处罚信息', 'hbcf']

export default defineDimensionList({
  title: ({ dataType }) => sourceOf(dataType)[0],
  apiName: 'detail',
  extractType: ({ dataType }) => `${sourceOf(dataType)[1]}List`,
  countKey: ({ dataType }) => `${sourceOf(dataType)[1]}Count`,
  hasTotal: true,
  open: 'adminPunishment-detail',
  card: {
    layout: 'rows',
    lines: [
      { label: '决定文书号', value: 'decideNo' },
      { label: '处罚主体', value: 'partiesName' },
      { label: '违法行为', value: 'criminalType' },
      { label: '行政处罚内容', value: 'punishContent' },
      { label: '处罚单位', value: 'decideOrg' },
      { label: '处罚类型', value: 'punishType', when: (_, { dataType }) => dataType === 'punishmentXzcf' },
      { label: '处罚日期', value: day('decideDate') },
    ],
  },
})
