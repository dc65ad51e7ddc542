import { expect, test } from './app'
import { startWebKit, webKit } from './webkit'

test('the app works in the engine of older iPhones', async ({ address }) => {
  test.skip(!webKit, 'This machine has no such engine')
  const phone = await startWebKit()
  try {
    await phone.open(address)
    await phone.tap('同意')
    await phone.see('查风险')
    // A page can stand there and react without being painted.
    expect(await phone.pictureSize('.options button:nth-child(2)')).toBeGreaterThan(1500)
    await phone.tap(await phone.read('.hot .name'))
    await phone.see('股东')
    await phone.back()
    await phone.see('热门企业')

    const notice = encodeURIComponent(`${address}/api/file/downloadWebFile?fileUrl=notice.pdf`)
    const pages = ['/pages/index/index', `/pages/tools/webviewPdf?pdfUrl=${notice}`]
    await phone.run(`sessionStorage.setItem('open_pages', arguments[0])`, JSON.stringify(pages))
    await phone.open(address)
    await phone.see('1 / 2')
  } finally {
    await phone.close()
  }
})
