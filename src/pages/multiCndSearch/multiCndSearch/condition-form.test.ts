import { nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import type { DictTreeNode } from '@/api/customers'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { ChoiceTree } from '@/components/mitu-cascader/choice-tree'
import { PageQuery, parseAddress } from '@/platform/page-address'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { conditions, type Condition } from '../conditions'
import { canSearch, searchFields, type ConditionTag, type CustomerSubmitRecord } from '../description'
import { useConditionForm, type ConditionForm } from './condition-form'
import { useSavedTemplates } from './saved-templates'
import { openResults } from './submission'

const regions: DictTreeNode[] = [
  {
    code: '33',
    name: '浙江省',
    children: ['杭州市', '宁波市', '温州市'].map((name, index) => ({ code: `330${index}`, name })),
  },
]

let form: ConditionForm
const opened = vi.fn<(params: CustomerSubmitRecord, tags: ConditionTag[]) => void>()
const sent = () => searchFields(opened.mock.lastCall![0])

beforeEach(() => {
  form = useConditionForm()
  opened.mockReset()
  prompts.toast = undefined
  vi.spyOn(pageStack, 'push').mockImplementation((url) => {
    const query = new PageQuery(parseAddress(url).options)
    opened(query.json('params')!, query.json('condtionName')!)
  })
})

const find = <Found extends Condition>(key: string) => conditions.find((one) => one.key === key) as Found
type Choice = Parameters<ConditionForm['pick']>[0]
type Range = Parameters<ConditionForm['enterRange']>[0]
type Tree = Parameters<ConditionForm['chooseBranches']>[0]

function pick(key: string, text: string) {
  const condition = find<Choice>(key)
  form.pick(
    condition,
    condition.options.findIndex((option) => option.text === text),
  )
}
const enter = (key: string, range: string) => form.enterRange(find<Range>(key), range)
const enterDate = (side: number, date: string) => form.enterDate(find<Range>('esdate'), side, date)

const written = (tags: ConditionTag[]) =>
  tags.map(({ name, basic, label, noShowName }) => (noShowName ? '' : `${name}：`) + (basic || label))

test('every condition enables the search and reaches the backend; the order alone does not enable it', () => {
  for (const condition of conditions) {
    form.reset()
    if ('options' in condition) form.pick(condition, 0)
    else if (condition.control === 'words') form.record[condition.key] = '词'
    else if (condition.control === 'facets')
      form.pickFacet(condition, (form.record[condition.facetsKey] as never[])[0]!, '1')
    else form.record[condition.key] = [['A']]
    expect(canSearch(form.record), condition.name).toBe(condition.key !== 'sort_field')
    const codes = condition.control === 'tree' ? { [condition.codesKey]: ['A'] } : {}
    expect(Object.keys(searchFields({ ...form.record, ...codes })), condition.name).toHaveLength(1)
  }
})

test('tags say what is chosen, the last change last; a second tap takes a choice back', () => {
  pick('contact', '有手机号')
  pick('regcap', '50-100万')
  pick('has_bid_win', '无')
  pick('has_sm_ent', '非小微企业')
  pick('status', '在营/存续')
  pick('status', '吊销')
  enter('ygrs', '20￥')
  pick('regcap', '5000万以上')
  expect(written(form.tags)).toEqual([
    '联系方式：有手机号',
    '无中标信息',
    '非小微企业',
    '企业状态：在营/存续，吊销',
    '参保人数：20人以上',
    '注册资本：5000万以上',
  ])
  for (const [key, text] of Object.entries({ contact: '有手机号', regcap: '5000万以上', status: '吊销' }))
    pick(key, text)
  expect(written(form.tags)).toEqual([
    '无中标信息',
    '非小微企业',
    '参保人数：20人以上',
    '企业状态：在营/存续',
  ])
})

test('words get their tag when their field is left, and lose it as soon as it is empty', () => {
  const field = conditions.find(({ control }) => control === 'words')!
  form.enterWords(field, '珩渡')
  expect(written(form.tags)).toEqual([])
  form.retag(field)
  expect(written(form.tags)).toEqual([`${field.name}：珩渡`])
  form.enterWords(field, '')
  expect(written(form.tags)).toEqual([])
})

test('a range of the few and one of the user replace each other', () => {
  pick('regcap', '50-100万')
  enter('regcap', '60￥100')
  expect(written(form.tags)).toEqual(['注册资本：60-100万'])
  enter('regcap', '50￥100')
  expect(form.isChosen(find('regcap'), '50￥100')).toBe(false)
  pick('regcap', '50-100万')
  expect([form.own.regcap, form.isChosen(find('regcap'), '50￥100')]).toEqual(['', true])
})

test('a wrong range or half a span is told, is not searched and clears nothing', async () => {
  enterDate(0, '2021-12-01')
  await openResults(form)
  expect(prompts.toast?.title).toBe('请完善成立时间')
  enter('regcap', '100￥50')
  enterDate(1, '2021-5-31')
  expect(prompts.toast?.title).toBe('开始日期不能大于结束日期')
  enterDate(1, '2022-2-28')
  await openResults(form)
  expect(prompts.toast?.title).toBe('自定义注册资本输入错误')
  expect(opened).not.toHaveBeenCalled()
  enter('regcap', '50￥100')
  await openResults(form)
  expect(sent()).toEqual({ regcap: '50￥100', esdate: '2021-12-01￥2022-2-28' })
})

test('types of companies and of organisations exclude each other', () => {
  pick('enttype', '有限责任公司')
  pick('orgtype', '律所')
  expect(prompts.toast?.title).toBe('企业类型和机构类型只允许同时选择一个')
  expect(written(form.tags)).toEqual(['企业类型：有限责任公司'])
})

test('words that are still being typed are searched with their tag', async () => {
  form.record.entname = '装备，机器人'
  expect(form.tags).toEqual([])
  await openResults(form)
  expect(written(opened.mock.lastCall![1])).toEqual(['企业名称：装备，机器人'])
})

const saved = (id: string, content: object | string) => ({
  id,
  name: `模版${id}`,
  content: typeof content === 'string' ? content : JSON.stringify(content),
})

async function load(...list: ReturnType<typeof saved>[]) {
  storeLogin({ user: { id: 7 } as never, token: 'T' })
  vi.spyOn($api, 'getFilterConditionList').mockResolvedValue({ code: 20000, data: list })
  const templates = useSavedTemplates(form)
  await templates.getSaveTemp()
  return templates
}

test('a description comes back as it was saved, and is recognised', async () => {
  form.chooseBranches(find<Tree>('regionid'), new ChoiceTree(regions), ['3300', '3301'])
  pick('regcap', '1000-5000万')
  enter('ygrs', '20￥80')
  await openResults(form)
  const [params, tagList] = opened.mock.lastCall!
  const request = sent()
  expect(request).toEqual({ regionid: '3300,3301', regcap: '1000￥5000', ygrs: '20￥80' })

  const templates = await load(saved('1', '{broken'), saved('2', { ...params, tagList }))
  form.reset()
  templates.apply(templates.list[0]!)
  expect(prompts.toast?.title).toBe('此模版内容无法读取')
  templates.apply(templates.list[1]!)
  await nextTick()
  expect(templates.matchedId).toBe('2')
  expect(written(form.tags)).toEqual([
    '地区：浙江省:杭州市,宁波市',
    '注册资本：1000-5000万',
    '参保人数：20-80人',
  ])
  expect([form.own.ygrs, form.own.regcap]).toEqual(['20￥80', ''])
  await openResults(form)
  expect(sent()).toEqual(request)

  enter('ygrs', '20￥90')
  await nextTick()
  expect(templates.matchedId).toBeUndefined()
  enter('ygrs', '20￥80')
  await nextTick()
  templates.apply(templates.list[1]!)
  expect([canSearch(form.record), form.tags]).toEqual([false, []])
})

test('an old description waits for the tree that its regions need', async () => {
  let answer = (_: { code: number; data: DictTreeNode[] }) => {}
  vi.spyOn($api, 'getRegionCodeMultiLevel').mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const regionid = [
    ['33', '3300'],
    ['33', '3302'],
  ]
  const tagList = [{ key: 'contract', name: '联系方式', label: '有任一联系方式', noShowName: false }]
  const templates = await load(saved('1', { contract: 'has_keys', regcap: '￥', regionid, tagList }))
  templates.apply(templates.list[0]!)
  const submitted = openResults(form)
  await nextTick()
  expect(opened).not.toHaveBeenCalled()
  answer({ code: 20000, data: regions })
  await submitted
  expect(sent()).toEqual({ contact: 'has_keys', regionid: '3300,3302' })
  expect(form.tags[0]!.key).toBe('contact')
})
