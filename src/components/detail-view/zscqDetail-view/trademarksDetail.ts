import { h } from 'vue'
import { sBlank } from '@/common/util'
import { defineDimensionDetail } from '../dimension-detail'
import TrademarkPicture from './trademark/trademark-picture.vue'

export default defineDimensionDetail({
  title: '商标信息详情',
  sections: [
    { lines: [{ label: '', draw: ({ IMGNAME }) => h(TrademarkPicture, { src: IMGNAME }) }] },
    {
      title: '商标基本信息',
      fold: true,
      lines: [
        [
          { label: '商标名称', value: 'MARKNAME' },
          { label: '申请/注册号', value: 'MARKCODEKEY' },
        ],
        [
          {
            label: '国际分类',
            value: ({ UNIONTYPECODE, UNIONTYPE }) => `${sBlank(UNIONTYPECODE)}-${sBlank(UNIONTYPE)}`,
          },
          { label: '状态', value: 'STATUS' },
        ],
        [
          { label: '商标类型', value: 'MARKTYPE' },
          { label: '商标分类', value: 'MARKTYPE_NEW' },
        ],
        { label: '商标服务', value: 'TYPEDETAILDES' },
        { label: '类似群组代码', value: 'TYPEDETAILCODE' },
        { label: '类似群组', value: 'TYPEDETAIL' },
      ],
    },
    {
      title: '商标公告信息',
      fold: true,
      lines: [
        [
          { label: '商标申请日期', value: 'APPDATE' },
          { label: '商标公告详情', value: 'ZIPCODE' },
        ],
        [
          { label: '初审公告日期', value: 'CHECKDATE' },
          { label: '注册公告日期', value: 'REGDATE' },
        ],
        [
          { label: '专用期起始日期', value: 'BEGINDATE' },
          { label: '专用期结束日期', value: 'ENDDATE' },
        ],
      ],
    },
    {
      title: '申请人及代理机构',
      fold: true,
      lines: [
        { label: '申请人名称', value: 'APPERSON' },
        { label: '申请地址', value: 'ADDR' },
        { label: '代理机构名称', value: 'AGENTNAME' },
      ],
    },
  ],
})
