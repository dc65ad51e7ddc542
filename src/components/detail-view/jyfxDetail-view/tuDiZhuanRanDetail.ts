import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: '土地转让详情',
  sections: [
    {
      lines: [
        { label: '宗地编号', value: 'landNo' },
        { label: '宗地坐落', value: 'landAddress' },
        { label: '行政区', value: 'areaName' },
        { label: '原土地使用权人', value: 'landOldUseUser' },
        { label: '现土地使用权人', value: 'landNewUseUser' },
        [
          { label: '土地面积', value: 'landArea', suffix: '公顷' },
          { label: '土地用途', value: 'landUse' },
        ],
        [
          { label: '土地使用权类型', value: 'landUseType' },
          { label: '土地使用年限', value: 'landTerm' },
        ],
        [
          { label: '土地利用状况', value: 'landState' },
          { label: '土地级别', value: 'landLevel' },
        ],
        [
          { label: '转让方式', value: 'transferMode' },
          { label: '转让价格', value: 'transferAmt', suffix: '万元' },
        ],
        [
          { label: '成交日期', value: 'submissionDate' },
          { label: '发布日期', value: 'publishDate' },
        ],
      ],
    },
  ],
})
