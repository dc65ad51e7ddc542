import { mount } from '@vue/test-utils'
import { describe, expect, test, vi } from 'vitest'
import { h } from 'vue'
import QhDetailItem from '../qh-detail-view/qh-detail-item.vue'
import QhListCol from './qh-list-col.vue'
import QhListItem from './qh-list-item.vue'
import QhListRow from './qh-list-row.vue'

const company = '杭州珩渡智能装备股份有限公司'

describe('a value', () => {
  test.each([
    ['a blank value has no unit', { content: ' ', suffix: '万元' }, '-', 0],
    ['0 is blank', { content: 0, suffix: '万元' }, '-', 0],
    ['a unit follows a value', { content: 12, suffix: '万元' }, '12万元', 0],
    ['a stand-in has its unit', { defaultText: '0', suffix: '元' }, '0元', 0],
    ['true links a value', { content: company, link: true }, company, 1],
    ['true links no blank value', { content: '', link: true }, '-', 0],
    ['an empty text links nothing', { content: company, link: '' }, company, 0],
    ['a text links a blank value too', { content: '', link: 'E1' }, '-', 1],
  ])('%s', (_, props, text, links) => {
    for (const cell of [QhListRow, QhListCol, QhDetailItem]) {
      const drawn = mount(cell as typeof QhListRow, { props })
      expect(drawn.get('dd').text()).toBe(text)
      expect(drawn.findAll('a')).toHaveLength(links)
    }
  })

  test('names in a row are links of their own, and a tap on one does not open the card', async () => {
    const [openCard, openName] = [vi.fn(), vi.fn()]
    const card = mount(QhListItem, {
      props: { link: true, onClick: openCard } as object,
      slots: {
        default: () =>
          h(QhListRow, { label: '当事人', content: `${company}、岑砚舟`, link: true, onLinktap: openName }),
      },
    })
    expect(card.get('dd').text()).toBe(`${company}、岑砚舟`)
    await card.findAll('a')[1]!.trigger('click')
    await card.findAll('a')[0]!.trigger('keydown', { key: 'Enter' })
    expect(openName.mock.calls.map(([, name]) => name)).toEqual(['岑砚舟', company])
    expect(openCard).not.toHaveBeenCalled()
    await card.trigger('keydown', { key: 'Enter' })
    expect(openCard).toHaveBeenCalledOnce()
  })

  test('markup and names of companies are joined by a comma; only known tags come through', () => {
    const content = ['<em>珩渡</em>装备', '<img src=x onerror=alert(1)>岑砚舟']
    const row = mount(QhListRow, { props: { content, html: true } })
    expect(row.get('dd').text()).toBe('珩渡装备，岑砚舟')
    expect(row.find('em.hit').exists()).toBe(true)
    expect(row.find('img').exists()).toBe(false)
    const names = mount(QhListRow, { props: { content: [company, '岑砚舟'], ent: true } })
    expect(names.get('dd').text()).toBe(`${company}，岑砚舟`)
    expect(names.findAll('a')).toHaveLength(1)
    for (const kind of ['html', 'ent'])
      expect(
        mount(QhListRow, { props: { content: [], [kind]: true } })
          .get('dd')
          .text(),
      ).toBe('-')
  })

  test('a long value is cut after four lines, also one that the page draws, unless all of it is wanted', async () => {
    const isCut = async (props: object, text: string) => {
      const row = mount(QhListRow, { props, slots: { default: () => h('a', text) } })
      await row.vm.$nextTick()
      return row.get('dd').classes('is-cut')
    }
    expect(await isCut({}, '短')).toBe(false)
    expect(await isCut({}, '长'.repeat(200))).toBe(true)
    expect(await isCut({ showAll: true }, '长'.repeat(200))).toBe(false)
  })

  test('a slot that draws nothing leaves the value in its place', () => {
    const row = (isShown: boolean) =>
      mount({
        template: '<qh-list-row content="12"><b v-if="isShown">mark</b></qh-list-row>',
        components: { QhListRow },
        data: () => ({ isShown }),
      })
    expect(row(false).get('dd').text()).toBe('12')
    expect(row(true).get('dd').text()).toBe('mark')
  })
})

describe('a card that folds', () => {
  const fold = (props: object, content?: () => unknown) =>
    mount(QhListItem, {
      props: { title: '对外投资', fold: true, ...props } as object,
      slots: content && { default: content },
    })

  test('starts closed unless told otherwise; its title never opens the card itself', async () => {
    const open = vi.fn()
    const card = fold({ link: true, onClick: open }, () => h('p', '内容'))
    const isOpen = () => !(card.get('.body').attributes('style') ?? '').includes('display: none')
    expect(isOpen()).toBe(false)
    await card.get('button').trigger('click')
    expect(isOpen()).toBe(true)
    ;(card.vm as unknown as { setVisible: (isVisible: boolean) => void }).setVisible(false)
    await card.vm.$nextTick()
    expect(isOpen()).toBe(false)
    expect(open).not.toHaveBeenCalled()
  })

  test('says so when there is nothing in it', async () => {
    const card = fold({ defaultVisible: true }, () => [])
    await card.vm.$nextTick()
    expect(card.get('.title').text()).toBe('对外投资无')
    const silent = fold({}, () => h(() => null))
    await silent.vm.$nextTick()
    expect(silent.get('.title').text()).toBe('对外投资无')
    const full = fold({}, () => h('p', '内容'))
    await full.vm.$nextTick()
    expect(full.get('.title').text()).toBe('对外投资')
  })
})
