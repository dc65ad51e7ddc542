import { defineBusinessLicences } from './licences/business-licence'

export default defineBusinessLicences({
  title: '工商许可',
  extractType: 'xzxkList',
  countKey: 'xzxkCount',
  page: '/pages/query/company/zzxxDetail/zzxxDetailXzxk',
})
