import { defineFilteredList } from '../filtered-list'
import { recordsIn } from '../fields'
import { ownPage } from '../own-page'

const title = '询价评估'

export default defineFilteredList({
  title,
  extractType: 'xjpgList',
  menus: [
    {
      name: '金额筛选',
      type: 'amt',
      submenu: [{ title: '询价金额（万元）', type: 'Amount', key: 'result', minValue: '', maxValue: '' }],
    },
    { name: '资产类型筛选', type: 'type', submenu: [{ title: '全部', value: '' }] },
    {
      name: '排序',
      type: 'sort',
      submenu: [
        { title: '默认', value: '' },
        { title: '公示日期从早到晚', value: 'publishDate_asc' },
        { title: '公示日期从晚到早', value: 'publishDate_desc' },
        { title: '询价金额从大到小', value: 'result_desc' },
        { title: '询价金额从小到大', value: 'result_asc' },
      ],
    },
  ],
  menusWith(reply, menus) {
    const { propertyTypeList } = (reply?.data as { apiData?: { propertyTypeList?: unknown } })?.apiData ?? {}
    const kinds = recordsIn(propertyTypeList) as { title: string; value: string }[]
    return kinds.length
      ? menus.map((menu) => (menu.type === 'type' ? { ...menu, submenu: kinds } : menu))
      : menus
  },
  open: ownPage('/pages/query/assets/inquiryEvaluationInfo', title),
  card: {
    layout: 'cells',
    lines: [
      { label: '', value: 'propertyRight' },
      [
        { label: '询价金额（万元）', value: 'result', color: () => 'var(--red)' },
        { label: '资产类型', value: 'propertyType' },
      ],
      { label: '公示日期', value: 'publishDate' },
    ],
  },
})
