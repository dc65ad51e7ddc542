import { defineDimensionList } from '../dimension-list'
import { between } from '../fields'

const term = between('debtSDate', 'debtEDate')

export default defineDimensionList({
  title: '动产抵押',
  apiName: 'basicInfo',
  extractType: 'dcdyList',
  open: 'dongChanDiYa-Detail',
  card: {
    layout: 'cells',
    lines: [
      { label: '登记编号', value: 'mabRegNo' },
      // The registration lists a mortgage with the company that gave it.
      { label: '抵押人', value: (_, { entName }) => entName },
      { label: '抵押权人', value: ({ dyqrxx }) => dyqrxx?.mabPerName },
      { label: '被担保主债权数额', value: 'mabGuarAmt', suffix: '万元' },
      { label: '债务人履行债务的期限', value: ({ bdbzzqxx }) => term(bdbzzqxx ?? {}) },
      { label: '状态', value: 'mabStatus' },
      { label: '登记日期', value: 'mabRegDate' },
    ],
  },
})
