import { announcement, defineAnnouncement } from './announcements/announcement'

const { buyer, agency, total, date } = announcement

export default defineAnnouncement('招标信息详情', [
  [buyer, agency],
  [total, date],
])
