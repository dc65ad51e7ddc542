import { appendQueryStr } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'

interface Field {
  label: string
  /** Names the value in the record. */
  value: string
  isPrice?: true
}

/** One kind of property, of which the summary shows a record. */
interface AssetKind {
  title: string
  /** Names the record in the summary. */
  key: string
  code: string
  /** Names the record's headline. */
  name: string
  fields: Field[]
}

const price = (label: string, value: string): Field => ({ label, value, isPrice: true })
const text = (label: string, value: string): Field => ({ label, value })

const valued = (unit: string) => ({
  name: 'propertyRight',
  fields: [
    price(`询价金额（${unit}）`, 'result'),
    text('资产类型', 'propertyType'),
    text('公示日期', 'publishDate'),
  ],
})

export const tangible: AssetKind[] = [
  {
    title: '土地抵押',
    key: 'tddyList',
    code: 'tuDiDiYa',
    name: 'landAddress',
    fields: [
      price('抵押金额（万元）', 'mortgageAmt'),
      text('土地用途', 'mortgageLandUse'),
      price('评估金额（万元）', 'assessAmt'),
      text('抵押日期', 'regStartDate'),
    ],
  },
  {
    title: '土地转让',
    key: 'tdzrList',
    code: 'tuDiZhuanRang',
    name: 'landAddress',
    fields: [
      price('转让价格（万元）', 'transferAmt'),
      text('土地用途', 'landUse'),
      text('土地面积（公顷）', 'landArea'),
      text('成交日期', 'submissionDate'),
    ],
  },
  {
    title: '土地出让（成交公示）',
    key: 'tdcrcjgsList',
    code: 'tuDiChuRangChengJiao',
    name: 'parcelLocation',
    fields: [
      price('出让价格（万元）', 'transfferPrice'),
      text('土地用途', 'landUse'),
      text('土地面积（公顷）', 'landAreaSize'),
      text('发布日期', 'publishDate'),
    ],
  },
  {
    title: '土地出让（结果公示）',
    key: 'tdcrjggsList',
    code: 'tuDiChuRangJieGuo',
    name: 'projectLocation',
    fields: [
      price('出让价格（万元）', 'transffePrice'),
      text('土地用途', 'landUse'),
      text('土地面积（公顷）', 'supplyAreaSize'),
      text('签订日期', 'contractSignDate'),
    ],
  },
  {
    title: '动产抵押',
    key: 'dcdyList',
    code: 'dongChanDiYa',
    name: 'mabPawnName',
    fields: [
      price('被担保债权数额（万元）', 'mabGuarAmt'),
      text('状态', 'mabStatus'),
      text('登记日期', 'mabRegDate'),
    ],
  },
  { title: '询价评估', key: 'xjpgList', code: 'inquiryEvaluation', ...valued('万元') },
]

const intangible: AssetKind[] = [
  { title: '专利信息', key: 'patentList', code: 'patent', ...valued('元') },
  { title: '商标信息', key: 'trademarksList', code: 'trademarks', ...valued('元') },
  { title: '软件著作权', key: 'softCopyRightsList', code: 'softCopyRights', ...valued('元') },
  { title: '作品著作权', key: 'productionCopyRightsList', code: 'productionCopyRights', ...valued('元') },
]

export const assetKinds = [...tangible, ...intangible]

/** Opens all records of a kind. Intellectual property has a page of its own. */
export function openKind(kind: AssetKind, origin: { orderNo: string; entName: string }, totalCount: number) {
  const { code: dataType } = kind
  if (tangible.includes(kind))
    pageStack.push(appendQueryStr('/pages/query/assets/detail', { ...origin, dataType }))
  else {
    const params = { ...origin, dataType, totalCount }
    pageStack.push(appendQueryStr('/pages/query/company/zscqDetail/zscqDetail', { params }))
  }
}
