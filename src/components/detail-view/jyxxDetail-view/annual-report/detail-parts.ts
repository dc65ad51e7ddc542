import { recordsIn, type Row } from '../../fields'
import { amountIn, guarantee } from './guarantee'
import { insurance } from './insurance'
import type { ReportPart } from './report-part'

const currency = ({ currency }: Row) => currency

/** Subscribed and paid contributions come in two lists; the same place is the same holder. */
export const withSubscriptions = ({ sjczxxList, rjczxxList, ...report }: Row): Row => {
  const subscriptions = [rjczxxList].flat()
  return {
    ...report,
    sjczxxList: recordsIn(sjczxxList).map((paid, index) => ({ ...paid, subscribed: subscriptions[index] })),
  }
}

const subscribed = (read: (subscription: Row) => unknown) => (holder: Row) =>
  holder.subscribed && read(holder.subscribed)

const withTab = (part: ReportPart): ReportPart => ({ ...part, tab: part.title })

/** The same report as the judicial pages show it. */
export const detailParts = [
  {
    title: '基本信息',
    lines: [
      { label: '企业名称', value: 'entName' },
      [
        { label: '注册号', value: 'regNo' },
        { label: '统一社会信用代码', value: 'creditNo' },
      ],
      [
        { label: '经营状态', value: 'busst' },
        { label: '邮政编码', value: 'postalCode' },
      ],
      [
        { label: '联系电话', value: 'tel' },
        { label: '电子邮箱', value: 'email' },
      ],
      { label: '企业控股情况', value: () => '' },
      { label: '女性从业人数', value: () => '' },
      { label: '企业主营业务活动', value: () => '' },
      { label: '地址', value: 'addr' },
    ],
  },
  { title: '企业对外提供保证担保信息', entries: { of: 'dbxxList', lines: guarantee } },
  {
    title: '企业对外投资信息',
    entries: {
      of: 'tzxxList',
      lines: [
        { label: '', value: 'entName' },
        [
          { label: '注册号', value: 'regNo' },
          { label: '统一社会信用代码', value: 'creditNo' },
        ],
      ],
    },
  },
  {
    title: '股东/发起人及出资信息',
    entries: {
      of: 'sjczxxList',
      lines: [
        { label: '', value: 'inv' },
        [
          { label: '认缴出资方式', value: subscribed(({ conForm }) => conForm) },
          { label: '实缴出资方式', value: 'conForm' },
        ],
        [
          { label: '累计认缴额', value: subscribed(amountIn('lisubconAm', currency)) },
          { label: '累计实缴额', value: amountIn('liacconAm', currency) },
        ],
        [
          { label: '认缴出资日期', value: subscribed(({ conDate }) => conDate) },
          { label: '实缴出资日期', value: 'conDate' },
        ],
      ],
    },
  },
  {
    title: '社会保险信息',
    figures: Object.entries(insurance).map(([title, fields], index) => ({
      title: index ? title : undefined,
      fields: fields('企业选择不公示'),
    })),
  },
  {
    title: '网站信息',
    entries: {
      of: 'wzxxList',
      lines: [
        { label: '', value: 'webSitName' },
        { label: '', value: 'domain' },
      ],
    },
  },
].map(withTab)
