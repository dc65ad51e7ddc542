import { announcement, defineAnnouncement } from './announcements/announcement'

const { buyer, agency, total, date } = announcement

export default defineAnnouncement('中标信息详情', [
  [buyer, { label: '中标方', value: 'bidder' }],
  [agency, date],
  [total, { label: '中标金额', value: 'znum', suffix: '元' }],
])
