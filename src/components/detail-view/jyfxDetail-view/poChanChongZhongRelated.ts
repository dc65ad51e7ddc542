import { $api } from '@/common/request'
import { givenList } from '@/common/texts'
import { defineDimensionDetail } from '../dimension-detail'
import { recordsIn, saysNothing, type Row } from '../fields'

export default defineDimensionDetail({
  title: '关联文书公告',
  async load({ id }, { orderNo }) {
    const reply = await $api.searchRelateCourtDocPccz({ orderNo, id, queryType: '1' })
    return reply && { groups: givenList(reply.data?.apiData as Row[] | undefined) }
  },
  sections: [
    {
      each: 'groups',
      title: ({ docType, pcczRcdItemList }) =>
        `${saysNothing(docType) ? '其他文书' : docType}(${recordsIn(pcczRcdItemList).length})`,
      fold: true,
      entries: {
        of: 'pcczRcdItemList',
        lines: [
          { label: '', value: 'title' },
          { label: '公示机构', value: 'publishOrg' },
          { label: '公示日期', value: 'publishDate' },
        ],
        open: ({ id, docType }) => ({
          to: 'record',
          dataType: 'poChanChongZhong-Related-content',
          itemData: { id, docType },
        }),
      },
    },
  ],
})
