import { isWebAddress } from '@/common/web-address'
import { appendQueryStr } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'
import { defineDimensionList } from '../dimension-list'

const outsidePage = '/components/detail-view/jyxxDetail-view/outerWeb'

export default defineDimensionList({
  title: '招聘信息',
  apiName: 'job',
  hasAdvert: true,
  // Missing addresses and places come as "None".
  canOpen: ({ url }) => isWebAddress(url),
  open: ({ url }) => ({
    to: 'action',
    run: () => pageStack.push(appendQueryStr(outsidePage, { url })),
  }),
  card: {
    layout: 'rows',
    lines: [
      { label: '', value: 'position' },
      { label: '月薪', value: 'salary' },
      { label: '办公地点', value: ({ region }) => (region === 'None' ? '' : region) },
      { label: '发布日期', value: 'pdate' },
    ],
  },
})
