import { expect, test } from 'vitest'
import { config } from '@/config'
import { PageQuery, parseAddress } from '@/platform/page-address'
import { $lx } from './lanxi'
import { appendQueryStr, formatAmount, formatQueryStr, formatQueryURL } from './util'

const names = ['A&B=C?D#E%F+G', '100%25 公司', '杭州珩渡（集团）', 'a b', '%E4%BD']

test.each(names)('the name %s reaches a page whole, hosted or not', (name) => {
  const address = appendQueryStr('/pages/query/company/detail/detail', { name, orderNo: 'N1' })
  expect(new PageQuery(parseAddress(address).options).text('name')).toBe(name)

  const hosted = new PageQuery(parseAddress($lx.getWebViewUrl(address)).options).text('url')
  expect(hosted).toBe(config.urlMobile + address)
  expect(new PageQuery(parseAddress(hosted).options).text('name')).toBe(name)
})

test('records, empty values and unlinkable ids in an address', () => {
  expect(appendQueryStr('/p', { id: 'e0' })).toBe('/p')
  expect(appendQueryStr('/p?a=1', { name: '公司', n: 0, none: '' })).toBe('/p?a=1&name=公司&n=0&none=')
  expect(formatQueryURL('/p', { name: '公司', n: 0, none: '', id: 'e0', on: true })).toBe(
    '/p?name=公司&on=true',
  )
  const record = { a: '50%', b: ['&'] }
  const { options } = parseAddress(appendQueryStr('/p', { record, flag: false }))
  expect(formatQueryStr(options)).toEqual({ record, flag: false })
})

test.each([
  ['12345元', '12,345元'],
  [12.5, '12.50'],
  [0, '0'],
  ['', '-'],
  ['1,000.5万', '1,000.5万'],
  ['1234567.891', '1,234,567.89'],
])('the amount %s reads %s', (value, shown) => {
  expect(formatAmount(value)).toBe(shown)
})

test('addresses open where they belong', () => {
  const page = (url: string) => $lx.getNaviteWebViewUrl(url).split('?')[0]
  expect(page('/pages/a')).toBe('/pages/tools/webviewNoTitle')
  expect(page('http://192.168.1.5:8080/x')).toBe('/pages/tools/webviewNoTitle')
  expect(page('https://evil.example/lanxi')).toBe('/pages/tools/webview')
  expect(page('https://notice.example/2026/A.PDF?x=1')).toBe('/pages/tools/webviewPdf')
  expect($lx.getNaviteWebViewUrl('javascript:alert(1)')).toBe('')
})
