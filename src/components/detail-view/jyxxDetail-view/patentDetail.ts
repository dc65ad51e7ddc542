import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: '专利信息详情',
  sections: [
    {
      lines: [
        { label: '项目名称', value: 'patname' },
        [
          { label: '申请号', value: 'sqh' },
          { label: '申请日期', value: 'sqrq' },
        ],
        [
          { label: '公开(公告)号', value: 'gkggh' },
          { label: '公开(公告)日期', value: 'gkggr' },
        ],
        { label: '申请(专利权)人', value: 'sqr' },
        { label: '发明人/设计人', value: 'fmr' },
        { label: '代理机构', value: 'zldljg' },
        { label: '代理人', value: 'dlr' },
        { label: '主分类号', value: 'flh' },
        { label: '分类号', value: 'flh' },
        { label: '申请人地址', value: 'dz' },
        { label: '摘要', value: 'zy' },
      ],
    },
  ],
})
