import { defineDimensionList } from '../dimension-list'
import { fetchRecord } from '../open-fetched'

export default defineDimensionList({
  title: '招投标',
  apiName: 'managementBidNotice',
  hasAdvert: true,
  async open({ idStr: id, type: bidType }, { orderNo = '' }) {
    const itemData = await fetchRecord({ id, extractType: 'managementBidNotice', bidType, orderNo })
    const dataType = bidType === '招标公告' ? 'bidBX-Detail' : 'bidZB-Detail'
    return itemData && { to: 'record', dataType, itemData }
  },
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
