import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import EntContent from '../ent-content/ent-content.vue'
import QhCompany from '../qh-company/index.vue'
import QhLinkEnt from './index.vue'

const company = '杭州<em>珩渡</em>科技有限公司'

test.each([
  ['a company', { name: company }, true],
  ['a person', { name: '张三', personid: 'p1' }, true],
  ['a person without a page', { name: '张三', personid: 'e0' }, false],
  ['nobody', { name: '', personid: 'p1' }, false],
])('%s is a link or plain text', (_, props, isLink) => {
  const link = mount(QhLinkEnt, { props })
  expect(link.find('a').exists()).toBe(isLink)
  expect(link.text()).toBe(props.name.replace(/<.*?>/g, '') || '-')
})

test('a name that is marked in a text opens its company, which learns of the page', async () => {
  pageStack.relaunch('/pages/index/index')
  const create = vi
    .spyOn($api, 'searchCompanyCreateFullName')
    .mockResolvedValue({ code: 20000, data: { state: -10 } })
  const data = [
    { type: 'content', content: '原告<br/>' },
    { type: 'tag', content: '中国银行' },
  ]
  await mount(EntContent, { props: { data, orderNo: 'N1' } })
    .get('a')
    .trigger('click')
  expect(create.mock.calls[0]![0]).toMatchObject({ name: '中国银行', sourceOrderNo: 'N1' })
  create.mockReset()
})

test('a tap opens the company by its plain name and stays in the link', async () => {
  pageStack.relaunch('/pages/index/index')
  const create = vi
    .spyOn($api, 'searchCompanyCreateFullName')
    .mockResolvedValue({ code: 20000, data: { state: 0, orderNo: 'N2' } })
  const onRow = vi.fn()
  const link = mount({
    components: { QhLinkEnt, QhCompany },
    props: ['disabled'],
    setup: () => ({ company, onRow }),
    template: `<div @click="onRow">
      <qh-link-ent :name="company" entid="c1" order-no="N1" :disabled="disabled" />
      <qh-company text="珩渡科技有限公司" color="red" /><qh-company text="张三" color="red" />
    </div>`,
  })
  await link.setProps({ disabled: true })
  await link.get('a').trigger('click')
  expect(create).not.toHaveBeenCalled()
  await link.setProps({ disabled: false })
  await link.get('a').trigger('click')
  expect(create.mock.calls[0]![0]).toMatchObject({
    name: '杭州珩渡科技有限公司',
    businessId: 'c1',
    sourceOrderNo: 'N1',
  })

  const [named, plain] = link.findAllComponents(QhCompany)
  expect([named!.attributes('style'), plain!.attributes('style')]).toEqual(['color: red;', undefined])
  await plain!.trigger('click')
  expect(create).toHaveBeenCalledOnce()
  expect(onRow).not.toHaveBeenCalled()
  localStore.clear()
})
