import { openBrowser } from '@/hooks/open-browser'
import { isWebAddress } from '@/common/web-address'
import { company, recordsIn, type Field, type Row, type Target } from '../../fields'
import { guarantee } from './guarantee'
import { insurance } from './insurance'
import type { ReportPart } from './report-part'

/** Companies file their sites by hand, most of them without "http://". */
function siteAddress(filed: unknown) {
  const text = String(filed ?? '').trim()
  const address = text.includes('://') ? text : `http://${text}`
  return /\w/.test(text) && isWebAddress(address) ? address : undefined
}

function site({ domain }: Row): Target | undefined {
  const address = siteAddress(domain)
  return address ? { to: 'action', run: () => openBrowser(address) } : undefined
}

const sites: ReportPart = {
  title: '网站信息',
  tab: '网站信息',
  figures: [
    {
      of: 'wzxxList',
      fields: [{ label: ({ webSitName }) => webSitName || '-', value: 'domain', link: site }],
    },
  ],
}

/** The labels that read otherwise here than in a single report. */
const labels: Record<string, string> = {
  单位参加生育保险累计欠缴金额: '单位参加生育保险累计欠缴费金额',
}
const relabelled = (field: Field): Field => ({ ...field, label: labels[String(field.label)] ?? field.label })

const insuranceParts = Object.entries(insurance).map(([title, fields], index): ReportPart => ({
  title,
  tab: index ? undefined : title,
  figures: [{ fields: fields().map(relabelled) }],
}))

const invested = company('entName', 'entId')

const companyParts: ReportPart[] = [
  {
    title: '基本信息',
    tab: '基本信息',
    lines: [
      { label: '企业名称', value: 'entname' },
      [
        { label: '注册号', value: 'regno' },
        { label: '统一社会信用代码', value: 'uniscId' },
      ],
      [
        { label: '营业状态', value: 'busSt' },
        { label: '邮政编码', value: 'postalCode' },
      ],
      [
        { label: '联系电话', value: 'tel' },
        { label: '电子邮箱', value: 'email' },
      ],
      { label: '企业控股情况', value: 'noneData' },
      { label: '女性从业人数', value: 'noneData' },
      { label: '企业主营业务活动', value: 'noneData' },
      { label: '地址', value: 'dom' },
    ],
  },
  {
    title: '股东/发起人及出资信息',
    tab: '股东/发起人及出资信息',
    entries: {
      of: 'capitalList',
      lines: [
        { label: '', value: 'inv' },
        [
          { label: '认缴出资方式', value: 'acConForm' },
          { label: '实缴出资方式', value: 'conForm' },
        ],
        [
          { label: '累计认缴额(万元)', value: 'lisubconAm' },
          { label: '累计实缴额(万元)', value: 'liacconAm' },
        ],
        [
          { label: '认缴出资日期', value: 'conDate' },
          { label: '实缴出资日期', value: 'realConDate' },
        ],
        { label: '实缴比例', value: 'rate', suffix: '%' },
      ],
    },
  },
  {
    title: '企业对外投资信息',
    tab: '对外投资信息',
    entries: {
      of: 'tzxxList',
      open: invested,
      lines: [
        { label: '', value: 'entName', link: invested },
        [
          { label: '注册号', value: 'regNo' },
          { label: '统一社会信用代码', value: 'creditNo' },
        ],
      ],
    },
  },
  sites,
  ...insuranceParts,
  {
    title: '对外担保信息',
    tab: '对外担保信息',
    entries: { of: 'dbxxList', lines: guarantee },
    isFolded: true,
  },
]

const asset = (label: string, field: string): Field => ({
  label,
  value: ({ assetsInfo }) => recordsIn(assetsInfo)[0]?.[field],
})

const individualParts: ReportPart[] = [
  {
    title: '基本信息',
    tab: '基本信息',
    lines: [
      { label: '个体户名称', value: 'entname' },
      [
        { label: '年报日期', value: 'arCheDate' },
        { label: '经营者', value: 'faren' },
      ],
      [
        { label: '资金数额', value: 'regcap' },
        { label: '电话', value: 'tel' },
      ],
      [
        { label: '统一社会信用代码', value: 'uniscId' },
        { label: '注册号', value: 'regno' },
      ],
      [
        { label: '从业人数', value: 'empNum' },
        { label: '是否有网站或网店', value: 'isHaveWebsite' },
      ],
    ],
  },
  {
    title: '资产状况信息',
    tab: '资产状况信息',
    when: ({ assetsInfo }) => recordsIn(assetsInfo).length,
    lines: [
      [asset('资产总额', 'assgro'), asset('所有者权益合计', 'totequ')],
      [asset('营业总收入', 'vendinc'), asset('利润总额', 'progro')],
      [asset('净利润', 'netinc'), asset('主营业务收入', 'maibusinc')],
      [asset('纳税总额', 'ratgro'), asset('负债总额', 'liagro')],
    ],
  },
  ...insuranceParts,
  sites,
]

const individualBusiness = '2'

export const partsOf = ({ type }: Row) =>
  String(type) === individualBusiness ? individualParts : companyParts
