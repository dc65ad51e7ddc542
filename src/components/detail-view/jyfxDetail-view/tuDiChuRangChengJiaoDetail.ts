import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: '土地出让（成交公示）详情',
  sections: [
    {
      lines: [
        { label: '宗地编号', value: 'parcelNo' },
        { label: '宗地坐落', value: 'parcelLocation' },
        { label: '行政区', value: 'areaName' },
        { label: '受让单位', value: 'transfereeUnit' },
        { label: '出让主体', value: 'transferSubject' },
        [
          { label: '土地面积', value: 'landAreaSize', suffix: '公顷' },
          { label: '成交价格', value: 'transfferPrice', suffix: '万元' },
        ],
        [
          { label: '出让年限', value: 'transferPeriod' },
          { label: '土地用途', value: 'landUse' },
        ],
      ],
    },
    {
      title: '明细用途',
      lines: [
        [
          { label: '用途名称', value: 'landUse' },
          { label: '面积', value: 'landAreaSize', suffix: '公顷' },
        ],
        { label: '备注', value: 'remarks' },
      ],
    },
  ],
})
