import type { PageUrl } from '@/platform/page-stack'
import { defineDimensionDetail } from '../../dimension-detail'
import { defineDimensionList } from '../../dimension-list'
import type { Field } from '../../fields'
import { ownPage } from '../../own-page'

interface BusinessLicences {
  title: string
  extractType: string
  countKey: string
  /** The page of one licence. */
  page: PageUrl
}

/** Licences as the registration has them. */
export const defineBusinessLicences = ({ title, page, ...codes }: BusinessLicences) =>
  defineDimensionList({
    ...codes,
    title,
    apiName: 'basicInfo',
    open: ownPage(page, title),
    card: {
      layout: 'rows',
      lines: [
        { label: '', value: 'licenceName' },
        { label: '许可文件编号/证书编号：', value: 'licenceNumber' },
        { label: '许可状态：', value: 'state' },
        { label: '有效期自/发证日期：', value: 'fromDate' },
        { label: '截止日期：', value: 'toDate' },
      ],
    },
  })

/** One of them in full. Those that a company published itself say less. */
export const defineCertificate = (more: Field[] = []) =>
  defineDimensionDetail({
    title: '证书详情',
    sections: [
      {
        lines: [
          { label: '许可证类型', value: 'licenceName' },
          { label: '许可证文件编号/证书编号', value: 'licenceNumber' },
          { label: '有效期自/发证日期', value: 'fromDate' },
          { label: '截止日期', value: 'toDate' },
          { label: '许可机关/发证机关', value: 'department' },
          { label: '许可状态', value: 'state' },
          ...more,
          { label: '许可内容', value: 'scope' },
        ],
      },
    ],
  })
