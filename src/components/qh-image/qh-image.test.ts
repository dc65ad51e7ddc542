import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import * as version from '@/common/version'
import { config } from '@/config'
import { httpTransport } from '@/platform/http-transport'
import QhEntLogo from '../qh-ent-logo/index.vue'
import QhImage from './index.vue'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(httpTransport, 'request').mockResolvedValue({ status: 200, headers: {}, body: { value: '4_7' } })
})
afterEach(() => vi.useRealTimers())

test('a picture waits for the version of the site, but not for long', async () => {
  vi.spyOn(version, 'getVersion').mockReturnValue(new Promise(() => {}))
  const image = mount(QhImage, { props: { src: '/static/a.png' } })
  await vi.advanceTimersByTimeAsync(999)
  expect(image.find('img').exists()).toBe(false)
  await vi.advanceTimersByTimeAsync(1)
  expect(image.get('img').attributes('src')).toBe(`${config.urlMobile}/static/a.png?version=&reload=`)
})

test('a missing picture is asked for again after growing pauses', async () => {
  const image = mount(QhImage, { props: { src: '/static/a.png' } })
  await flushPromises()
  const address = () => image.get('img').attributes('src')
  expect(address()).toBe(`${config.urlMobile}/static/a.png?version=4_7&reload=`)
  const pauses: number[] = []
  for (let tries = 0; tries < 4; tries++) {
    const before = address()
    await image.get('img').trigger('error')
    for (let waited = 0; address() === before; waited += 50) {
      await vi.advanceTimersByTimeAsync(50)
      pauses[tries] = waited + 50
    }
  }
  expect(pauses).toEqual([50, 100, 200, 400])
})

test('without an address there is no picture; a full one keeps its own base', async () => {
  const image = mount(QhImage)
  await flushPromises()
  expect(image.find('img').exists()).toBe(false)
  await image.setProps({ src: 'https://example.com/a.png' })
  expect(image.get('img').attributes('src')).toMatch(/^https:\/\/example\.com\/a\.png\?version=/)
})

test('a logo that is missing or does not load gives way to its text, or to nothing', async () => {
  const logo = mount(QhEntLogo, { props: { url: 'https://example.com/a.png', text: '珩渡' } })
  await logo.get('img').trigger('error')
  expect(logo.text()).toBe('珩渡')
  await logo.setProps({ url: '-' })
  expect(logo.text()).toBe('珩渡')
  await logo.setProps({ text: '' })
  expect(logo.find('span').exists()).toBe(false)
  await logo.setProps({ url: 'https://example.com/b.png' })
  expect(logo.find('img').exists()).toBe(true)
})
