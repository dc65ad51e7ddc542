import { renderSVG } from 'uqr'
import { brandOf } from '../world/brand'
import type { Dimensions } from './record-list'

const codePicture = (text: string) => `data:image/svg+xml,${encodeURIComponent(renderSVG(text))}`

const briefs = [
  '<b>设备台账、点检、报修一步到位。</b><br>扫描设备上的二维码即可查看保养记录、提交故障照片，维修人员接单后全程可见进度；管理人员随时掌握每条产线的停机时间与备件库存，并可导出月度报表。',
  '面向客户的下单与查询工具。',
]

/** A company's apps and mini programs. */
export const apps: Dimensions = {
  propertyApp: {
    fields: {
      appname: ({ subject, index }) => brandOf(subject) + ['智造', '管家', '商城', '学堂'][index % 4]!,
      iconUrl: ({ index }) => (index % 2 ? '' : `/static/logo/ent-${(index % 12) + 1}.svg`),
      downloadCountLevel: ['1万+', '10万+', '100万+'],
      updateDateIos: ({ date, index }) => (index % 3 === 1 ? '' : `${date} 10:20:00`),
      updateDateAndroid: ({ date }) => `${date} 09:00:00`,
      brief: briefs,
    },
  },
  propertyMiniprogram: {
    fields: {
      name: ({ subject, index }) => brandOf(subject) + ['服务', '报修', '预约'][index % 3]!,
      logo: ({ index }) => (index % 2 ? `/static/logo/ent-${(index % 12) + 1}.svg` : ''),
      qrcode: ({ index }) => (index % 3 === 2 ? '/static/missing.png' : codePicture(`样例小程序${index}`)),
      cate: ['工具', '商业服务', '生活服务'],
    },
  },
}
