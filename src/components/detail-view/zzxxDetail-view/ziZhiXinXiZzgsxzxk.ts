import { defineBusinessLicences } from './licences/business-licence'

export default defineBusinessLicences({
  title: '工商许可（自主公示）',
  extractType: 'zzgsxzxkList',
  countKey: 'zzgsxzxkCount',
  page: '/pages/query/company/zzxxDetail/zzxxDetailZzgsxzxk',
})
