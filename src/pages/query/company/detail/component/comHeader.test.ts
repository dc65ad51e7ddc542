import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import * as phone from '@/platform/phone'
import { companyDetail } from '../company-detail'
import ComHeader from './comHeader.vue'

test.each([
  ['the credit code of the invoice title stands in for a missing one', '91330100MA0X7R2K4L', 2],
  ['without any credit code nothing is parted from it', '', 0],
])('%s', async (_, uniscid, lines) => {
  vi.spyOn(phone, 'nextPaint').mockResolvedValue(undefined as never)
  vi.spyOn($api, 'getInvoiceTitle').mockResolvedValue({ code: 20000, data: { uniscid } } as never)
  const data = companyDetail({ entid: 'C1', entName: '珩渡', historyName: '旧名' })
  const header = mount(ComHeader, { props: { data, tags: {} } })
  expect(header.findAll('.code .line')).toHaveLength(0)
  await flushPromises()
  expect(header.get('.code').text()).toContain(uniscid)
  expect(header.findAll('.code .line')).toHaveLength(lines)
})

test('no tag of an older record stays, even where two have the same name', async () => {
  const tagSet = (...names: string[]) => ({ tagList: names.map((name) => ({ name, evaluation: '一般' })) })
  const data = companyDetail({ entName: '珩渡' })
  const header = mount(ComHeader, { props: { data, tags: tagSet('专利奖', '专利奖', '独角兽') } })
  await header.setProps({ tags: tagSet('独角兽', '专利奖', '专利奖') })
  expect(header.findAll('.com-tag').map((tag) => tag.text())).toEqual(['独角兽', '专利奖', '专利奖'])
})
