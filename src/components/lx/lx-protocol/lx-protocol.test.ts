import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { setDeviceEnv } from '@/common/device'
import { externalOpener } from '@/platform/external-opener'
import { pageStack } from '@/platform/page-stack'
import LxProtocol from './lx-protocol.vue'
import { readProtocol } from './protocol-text'
import { loadProtocol, type ProtocolName } from './protocols'

test('a text keeps the parts of its product, numbered anew', () => {
  const text = [
    '[觅途]甲',
    '[《政策》](policy)乙',
    '## {n}. 一',
    '## [澜汐] {n}. 二',
    '丙',
    '## {n}. {product}',
    '- **丁**\n- <http://x.cn>',
  ].join('\n\n')
  const plain = (product: string) =>
    readProtocol(`首\n\n${text}`, { product }).map(({ lines }) =>
      lines.map((runs) => runs.map((run) => run.text).join('')).join('/'),
    )
  expect(plain('澜汐')).toEqual(['首', '《政策》乙', '1. 一', '2. 二', '丙', '3. 澜汐', '丁/http://x.cn'])
  expect(plain('觅途')).toEqual(['首', '甲', '《政策》乙', '1. 一', '2. 觅途', '丁/http://x.cn'])
})

test.each<[ProtocolName, sections: number, links: number]>([
  ['policy', 10, 16],
  ['childProtection', 3, 3],
  ['platformProtocol', 11, 0],
  ['privateProtocol', 8, 7],
  ['mituPlatformProtocol', 9, 0],
  ['mituPrivateProtocol', 6, 2],
])('%s is whole', async (name, sections, links) => {
  const blocks = await loadProtocol(name)
  const runs = blocks.flatMap(({ lines }) => lines.flat())
  expect(blocks.filter(({ kind }) => kind === 'title1')).toHaveLength(sections)
  expect(runs.filter(({ url }) => url)).toHaveLength(links)
  expect(runs.map(({ text }) => text).join('')).not.toMatch(/[{}*#]|undefined|\]\(/)
})

test('links open other agreements, and web pages where the page stands', async () => {
  const push = vi.spyOn(pageStack, 'push').mockImplementation(() => {})
  const open = vi.spyOn(externalOpener, 'open').mockImplementation(() => {})
  const policy = mount(LxProtocol, { props: { name: 'policy' } })
  await vi.waitFor(() => expect(policy.find('[data-url=sharing]').exists()).toBe(true))
  await policy.get('[data-url=sharing]').trigger('click')
  expect(push).toHaveBeenLastCalledWith('/pages/user/setting/privacy/index?type=sharing&source=policy')

  const address = 'https://weixin.qq.com/cgi-bin/readtemplate?lang=zh_CN&t=weixin_agreement&s=privacy'
  const link = policy.get(`[data-url="${address}"]`)
  await link.trigger('click')
  expect(open).toHaveBeenLastCalledWith(address)
  setDeviceEnv('Plus')
  await link.trigger('click')
  setDeviceEnv('APP-PLUS')
  expect(push).toHaveBeenLastCalledWith(`/pages/tools/webview?url=${encodeURIComponent(address)}`)

  push.mockClear()
  await policy.get('[data-url^=mailto]').trigger('click')
  await flushPromises()
  expect(push).not.toHaveBeenCalled()
  expect(open).toHaveBeenCalledOnce()
})
