import { defineDimensionList } from '../dimension-list'
import { noPicture } from './trademark/no-picture'

export default defineDimensionList({
  title: '商标信息',
  apiName: 'trademarks',
  extractType: 'propertyTm',
  hasAdvert: true,
  card: {
    layout: 'rows',
    head: {
      name: 'tname',
      picture: 'picPath',
      noPicture,
      target: () => undefined,
    },
    lines: [
      { label: '商标状态：', value: 'pstatus' },
      { label: '申请/注册号：', value: 'tnum' },
      { label: '申请日期：', value: 'applicationDate' },
      { label: '国际分类：', value: 'tmcatStr' },
      { label: '注册公告日期：', value: 'regDate' },
    ],
  },
})
