import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import type { CompanySearchRow } from '@/api/search'
import * as phone from '@/platform/phone'
import CompanyRow from './company-row.vue'

const company: CompanySearchRow = {
  ENTNAME: '甲<b>&乙公司',
  ENTSTATUS: '在营',
  ENTTYPE: '9999',
  ESDATE: '',
  faren: '岑砚舟',
  farenType: 2,
  entid: 'E1',
  tags: ['高新企业', '高新企业', '专精特新', '股权融资'],
  risk_tag_names: ['被执行人'],
  telCount: 3,
  emailCount: 1,
}

const show = (fields: Partial<CompanySearchRow> = {}, props = {}) => {
  vi.spyOn(phone, 'screenWidth').mockReturnValue(375)
  return mount(CompanyRow, { props: { item: { ...company, ...fields }, ...props } })
}

test('tags that do not fit the first line wait behind an arrow', async () => {
  const row = show()
  const tags = () => row.findAll('.tags > span').map((tag) => tag.text())
  expect(tags()).toEqual(['在营', '高新企业', '高新企业', '专精特新', '股权融资'])
  await row.get('.fold').trigger('click')
  expect(tags().at(-1)).toBe('被执行人')
  expect(row.emitted('open')).toBeUndefined()
  await row.setProps({ item: { ...company, risk_tag_names: ['险'] } })
  expect([tags().at(-1), row.find('.fold').exists()]).toEqual(['险', false])
})

test('a name without marks gets them, and is never read as markup', () => {
  const name = show({}, { words: '乙公司' }).get('.name')
  expect([name.text(), name.get('.hit').text()]).toEqual([company.ENTNAME, '乙公司'])
  expect(
    show({ ENTNAME_SEARCH: '<em>甲</em><img src=x onerror=alert(1)>' }).get('.name').element.innerHTML,
  ).toBe('<em class="hit">甲</em>')
})

test('its facts in their order, blank ones too, the owner of a business and the ways to reach it', async () => {
  const row = show()
  expect(row.get('.facts').text()).toBe('经营者岑砚舟注册资本-成立日期-')
  expect(row.findAll('.contacts span').map((contact) => contact.text())).toEqual(['电话 3', '邮箱'])
  await row.get('.faren').trigger('click')
  expect(Object.keys(row.emitted())).toContain('openFaren')
  expect(show({ farenType: 0 }).find('.faren').exists()).toBe(false)
})

test('the arrow warns of warnings behind it', async () => {
  const arrow = () => row.get('.fold')
  const row = show()
  expect([arrow().classes('danger'), arrow().attributes('aria-label')]).toEqual([
    true,
    '展开标签，含风险提示',
  ])
  await arrow().trigger('click')
  expect(arrow().classes('danger')).toBe(false)
  await row.setProps({ item: { ...company, tags: [...company.tags, '瞪羚企业'], risk_tag_names: [] } })
  expect(arrow().classes('danger')).toBe(false)
})

test('numbers and nulls in place of texts leave no row out', () => {
  const odd = {
    ENTNAME: 360,
    ENTSTATUS: null,
    highlightExtraKey: 91,
    tags: '',
    risk_tag_names: [null, '被执行人'],
  }
  const text = show(odd as never, { words: '36' }).text()
  expect([text.includes('360'), text.includes('91'), text.includes('被执行人')]).toEqual([true, true, true])
  expect(
    show({ ENTNAME: null } as never)
      .get('.name')
      .text(),
  ).toBe('-')
})
