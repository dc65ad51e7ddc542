import { expect, test } from './app'
import { logIn, newUser } from './users'

const pixel =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
const picture = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(pixel, 'base64') })

test('wrong data is reported once, with two pictures', async ({ page }) => {
  const user = newUser()
  await logIn(page, user)
  await page.goto('/')
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
  await tap('反馈问题')
  await tap('确定')
  const subject = page.getByPlaceholder('请填写数据涉及企业名称或人员名称')
  await subject.fill('珩渡')
  await page.getByRole('button', { name: /杭州珩渡智能装备/ }).click()
  await expect(subject).toHaveValue('杭州珩渡智能装备股份有限公司')
  await page.getByPlaceholder('请在这里提出您的意见或反馈。').fill('注册资本与营业执照不一致。')

  const chooser = page.waitForEvent('filechooser')
  await tap('添加图片')
  await tap('允许')
  await page.locator('.phone-overlay').getByRole('button', { name: '允许' }).click()
  await (await chooser).setFiles([picture('a.png'), picture('b.png')])
  await expect(page.getByRole('img', { name: /^图片/ })).toHaveCount(2)

  const sent: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/feedBack/commit')) sent.push(request.postData()!)
  })
  await page.getByRole('button', { name: '提交反馈' }).dblclick()
  await expect(page.getByText('提交成功')).toBeVisible()
  // One more tap finds no empty form to complain about.
  await page.getByRole('button', { name: '提交反馈' }).click()
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(subject).toHaveValue('')
  await expect(page.getByPlaceholder('请输入手机号')).toHaveValue(user.mobile)
  expect(sent).toHaveLength(1)
  expect(JSON.parse(new URLSearchParams(sent[0]).get('attachList')!)).toHaveLength(2)
})
