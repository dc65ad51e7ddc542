import { h } from 'vue'
import { $api } from '@/common/request'
import Divider from '../../uDiver/uDiver.vue'
import { defineDimensionDetail } from '../dimension-detail'
import { saysNothing } from '../fields'

export default defineDimensionDetail({
  title: ({ docType }) => `${saysNothing(docType) ? '关联' : docType}详情`,
  async load({ id, docType }, { orderNo }) {
    const reply = await $api.searchRelateCourtDocPccz({ orderNo, id, docType, queryType: '2' })
    return reply && (reply.data?.apiData ?? {})
  },
  sections: [
    {
      lines: [
        {
          label: '',
          draw: ({ docType, content }) => [
            h('strong', docType),
            h(Divider, () => '正文'),
            String(content ?? '').replaceAll('<>', ''),
          ],
        },
      ],
    },
  ],
})
