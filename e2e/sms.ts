import type { Page } from '@playwright/test'
import { expect } from './app'

/** What the service sends to phones stands on its console, which is that of the tests. */
const printed: string[] = []
console.info = (text: string) => void printed.push(text)
const lastPrinted = (pattern: RegExp) => printed.findLast((text) => pattern.test(text))!.match(pattern)![1]!

/** Types what the picture shows and answers the code that the phone receives for it. */
export async function receiveCode(page: Page) {
  await expect(page.getByAltText('图形验证码')).toHaveJSProperty('complete', true)
  await page.getByPlaceholder('请输入下图中图形验证码').fill(lastPrinted(/\[图形验证码\] (\w{4})/))
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('发送成功')).toBeVisible()
  return lastPrinted(/\[短信\] \d{11} 验证码 (\d{6})/)
}
