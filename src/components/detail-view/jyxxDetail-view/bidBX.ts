import type { Fields } from '@/api/call'
import { $api } from '@/common/request'
import { defineDimensionList } from '../dimension-list'
import type { Context, Row, Target } from '../fields'

async function findAnnouncement(row: Row, { orderNo = '' }: Context): Promise<Target | undefined> {
  const reply = await $api.queryRiskDetailV2({
    id: row.idStr,
    extractType: 'managementBidNotice',
    bidType: row.type,
    orderNo,
  })
  if (!reply) return undefined
  const record: Fields | null = reply.data
  if (!record) throw new Error('The announcement is missing')
  return {
    to: 'record',
    dataType: row.type === '招标公告' ? 'bidBX-Detail' : 'bidZB-Detail',
    itemData: record,
  }
}

export default defineDimensionList({
  title: '招投标',
  apiName: 'managementBidNotice',
  hasAdvert: true,
  open: findAnnouncement,
  card: {
    layout: 'rows',
    lines: [
      { label: '公告标题', value: 'title' },
      { label: '企业角色', value: 'roleType' },
      { label: '采购方', value: 'tenderee' },
      { label: '公告类型', value: 'type' },
      { label: '地区', value: 'provinceCn' },
      { label: '公告日期', value: 'gdate' },
    ],
  },
})
