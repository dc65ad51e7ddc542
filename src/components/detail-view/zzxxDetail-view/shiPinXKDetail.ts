import { defineDimensionDetail } from '../dimension-detail'
import { licenceState } from './licences/food-licence'

export default defineDimensionDetail({
  title: '食品许可详情',
  sections: [
    {
      lines: [
        { label: '许可证类型', value: 'licenceType' },
        { label: '持证人名称', value: 'companyName' },
        { label: '许可证文件编号/证书编号', value: 'licenceNo' },
        [
          { label: '有效期自/发证日期', value: 'issueDate' },
          { label: '截止日期', value: 'expiryDate' },
        ],
        { label: '许可机关/发证机关', value: 'licenceOrg' },
        [
          { label: '许可状态', draw: licenceState, defaultText: '' },
          { label: '证件性质/审核类型', value: 'licenceNature' },
        ],
        { label: '住所', value: 'lifeAddress' },
        { label: '生产地址/经营场所/注册地址', value: 'registeredAddress' },
        { label: '经营类型/主体业态', value: 'operationType' },
        { label: '日常监督管理机构', value: 'dailySuperviseOrg' },
        { label: '日常监督管理人员', value: 'dailySupervisePerson' },
        { label: '所在辖区', value: 'jurisdiction' },
        { label: '地区名称', value: 'areaName' },
        { label: '食品类型/经营内容/经营项目', value: 'operationContent' },
        { label: '许可内容', value: 'licenceContent' },
      ],
    },
  ],
})
