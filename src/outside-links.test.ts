import { expect, test } from 'vitest'
import { outsideAddress } from './outside-links'

const home = '/pages/index/index'
const company = '/pages/query/company'
const name = encodeURIComponent('甲&乙有限公司')
const record = encodeURIComponent('{"itemData":{"execMoney":"98000000"}}')

test.each([
  // What the service hands out itself
  ['/pages/share/detail/detail', `appSign=S1&orderNo=N1&name=${name}`],
  ['/pages/share/download/download', ''],
  ['/pages/user/login/login', 'inviteCode=A8'],
  ['/pages/user/login/loginQrCodeAuth', 'qrCode=lx1'],
  ['/pages/user/setting/privacy/index', 'type=protocol&source=quick'],
  ['/pages/risk/warning/writeCode', `response=${encodeURIComponent('{"subCode":"Z5055"}')}`],
  // What is looked up anew
  [`${company}/index/index`, `input=${name}`],
  [`${company}/personal/main/main`, `frId=1&frName=${name}`],
  ['/pages/news/detail/detail', 'id=7'],
])('%s opens with %s', (path, query) => {
  const address = query ? `${path}?${query}` : path
  expect(outsideAddress(address)).toBe(address)
})

test('a link to a company finds it anew', () =>
  expect(outsideAddress(`${company}/detail/detail?name=${name}&orderNo=N1`)).toBe(
    `${company}/index/index?input=${name}`,
  ))

test.each([
  ['/pages/query/laolai/detail/detail', `keyType=ent&name=${name}&orderNo=N1`],
  [`${company}/riskScan/riskScanInfo/riskScanInfo`, `name=${name}&orderNo=N1`],
  [`${company}/riskScan/riskScanDetail/riskScanDetail`, `queryParams=${record}`],
  [`${company}/sfDetail/sfDetail`, `params=${record}`],
  [`${company}/module/list`, `params=${record}`],
  [`${company}/detail/cbrsChart`, `params=${record}`],
  [`${company}/detail/detail`, 'orderNo=N1'],
  [`${company}/ssxxDetail/ssNoticeInfo`, `title=${name}&pdfUrl=https://outside.example/a.pdf`],
  ['/pages/tools/webview', 'url=https://outside.example/'],
  ['/pages/user/clearLoginToken/clearLoginToken', ''],
  // Written in another way, an address leads nowhere else.
  ['/Pages/Share/Download/Download', ''],
  ['/pages/share/download/%64ownload', ''],
  ['/pages/share/download/../../tools/webview', ''],
  ['/constructor', ''],
])('%s with %s leads home', (path, query) => expect(outsideAddress(`${path}?${query}`)).toBe(home))

test.each([
  ['/pages/query/deadbeat/index', `name=${name}`, ''],
  ['/pages/user/login/login', 'sourcePage=%2Fpages%2Ftools%2Fwebview&inviteCode=A8', '?inviteCode=A8'],
  [`${company}/personal/main/main`, `orderNo=N1&frId=1&OrderNo=N2&order%4eo=N3`, '?frId=1'],
])('%s opens without what else stands in %s', (path, query, left) =>
  expect(outsideAddress(`${path}?${query}`)).toBe(path + left),
)
