import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import type { DictTreeNode } from '@/api/customers'
import FilterControl from './component/filterControl.vue'
import { chooseCode, filterColumns, noCodes, type FilterSelection, type FilterType } from './filters'

const node = (code: string, name: string, ...children: DictTreeNode[]): DictTreeNode => ({
  code,
  name,
  children,
})

const region = [
  node('330000', '浙江省', node('330100', '杭州市', node('330106', '西湖区')), node('330200', '宁波市')),
  node('110000', '北京市'),
]
const industry = [
  { ...node('A', '农业'), count: 2 },
  { ...node('C', '制造业', node('39', '电子', node('397', '器件', node('3973', '集成电路')))), count: 9 },
]
const entStatus = [node('1', '在营')]

test.each<[FilterType, DictTreeNode[], string[], string[]]>([
  ['region', region, [], ['*全国 浙江省 北京市', '*全国', '']],
  ['region', region, ['330000'], ['全国 *浙江省 北京市', '*全浙江省 杭州市 宁波市', '']],
  [
    'region',
    region,
    ['330000', '330100'],
    ['全国 *浙江省 北京市', '全浙江省 *杭州市 宁波市', '*全杭州市 西湖区'],
  ],
  ['region', region, ['330000', '330200'], ['全国 *浙江省 北京市', '全浙江省 杭州市 *宁波市', '']],
  ['region', region, ['110000'], ['全国 浙江省 *北京市', '*全北京市', '']],
  ['industry', industry, [], ['*不限行业 农业 制造业', '*全部', '', '']],
  [
    'industry',
    industry,
    ['C', '39', '397'],
    ['不限行业 农业 *制造业', '全部 *电子', '全部 *器件', '*全部 集成电路'],
  ],
  ['entStatus', entStatus, ['1'], ['不限 *在营']],
])('%s columns: %#', (type, source, path, expected) => {
  const codes = path.reduce((chosen, code, index) => chooseCode(chosen, index + 1, code), noCodes)
  const columns = filterColumns(type, codes, source).map(({ rows, chosen }) =>
    rows.map(({ name }, index) => (index === chosen ? `*${name}` : name)).join(' '),
  )
  expect(columns).toEqual(expected)
})

test('another choice opens the levels below it again', () => {
  const codes = { oneLevelCode: 'C', twoLevelCode: '39', threeLevelCode: '397', fourLevelCode: '3973' }
  expect(chooseCode(codes, 2, '38')).toEqual({
    oneLevelCode: 'C',
    twoLevelCode: '38',
    threeLevelCode: '',
    fourLevelCode: '',
  })
})

test('marked rows are applied with the next result, order or clearing', async () => {
  vi.useFakeTimers({ now: 1e12 })
  const bar = mount(FilterControl, { props: { dataSource: { region: [], industry: [], entStatus: [] } } })
  const tap = (text: string) => {
    vi.advanceTimersByTime(1000)
    const button = bar.findAll('button').find((one) => one.text() === text)
    if (!button) throw new Error(`${text} is not there`)
    return button.trigger('click')
  }
  const selections = () => (bar.emitted('change') ?? []).map(([selection]) => selection as FilterSelection)

  await tap('地区')
  expect(bar.text()).not.toContain('全国')
  await bar.setProps({ dataSource: { region, industry, entStatus } })
  await tap('地区')
  expect(
    bar
      .findAll('li')
      .slice(0, 3)
      .map((row) => row.text()),
  ).toEqual(['全国', '北京市', '浙江省'])
  await tap('浙江省')
  await tap('行业')
  expect(
    bar
      .findAll('li')
      .slice(0, 3)
      .map((row) => row.text()),
  ).toEqual(['不限行业', '制造业', '农业'])
  await tap('制造业')
  expect(selections()).toEqual([])

  await tap('排序')
  await tap('成立日期从早到晚')
  await tap('排序')
  await tap('成立日期从早到晚')
  expect(selections()).toEqual([
    {
      region: { level1_area_code: '330000', level2_area_code: '', level3_area_code: '' },
      industry: { level1_industry: 'C', level2_industry: '', level3_industry: '', level4_industry: '' },
      entStatus: '',
      sort_field: 'esdate:asc',
    },
  ])

  await tap('地区')
  await tap('清除选项')
  expect(selections()[1]).toMatchObject({
    region: { level1_area_code: '' },
    industry: { level1_industry: 'C' },
  })
})
