import { defineDimensionList } from '../dimension-list'
import { company, type Field } from '../fields'
import { groupCount } from '../reply-rows'

/** The pledgor of a listed company's shares is its shareholder; only others are named apart. */
const isUnlisted = ({ ssxxCount }: { ssxxCount?: number }) => ssxxCount !== undefined && ssxxCount <= 0

/** What the card and the whole record begin and end with. */
export const sharePledge = {
  parties: [
    { label: '股东名称', value: 'stockName', link: company('stockName'), when: (row) => row.stockName },
    { label: '质押人', value: 'entityName', link: company('entityName'), when: isUnlisted },
    { label: '质押人参股企业', value: 'CompanyName', link: company('CompanyName'), when: isUnlisted },
  ],
  amounts: [
    { label: '质押股份总数(股)', value: 'pledgeAmount' },
    { label: '质押股份市值(元)', value: 'pledgeValue' },
  ],
  state: [
    { label: '状态', value: 'caseType' },
    { label: '公布日期', value: 'publishDate' },
  ],
} satisfies Record<string, Field[]>

export default defineDimensionList({
  title: '股权质押',
  apiName: 'detail',
  extractType: 'gqzyList',
  hasAdvert: true,
  open: 'guQuanZhiYa-detail',
  prepare: (row, reply) => ({ ...row, ssxxCount: groupCount(reply, 'ssxxCount') }),
  card: {
    layout: 'cells',
    lines: [...sharePledge.parties, sharePledge.amounts, sharePledge.state],
  },
})
