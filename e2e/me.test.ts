import { appPage, expect, test } from './app'
import { newUser } from './users'

test('a guest logs in from the me tab, finds the settings and logs out', async ({ page }) => {
  const { mobile, password, account } = newUser()
  await page.goto('/')
  await page.getByRole('navigation', { name: '主导航' }).getByText('我的').click()
  const me = appPage(page, 'pages/me/me')
  const invitation = me.getByRole('button', { name: '登录/注册' })
  await invitation.click()

  const login = appPage(page, 'pages/user/login/login')
  await login.getByRole('button', { name: '密码登录', exact: true }).click()
  await login.getByPlaceholder('请输入手机号码').fill(mobile)
  await login.getByPlaceholder('请输入密码').fill(password)
  await login.getByRole('button', { name: '登 录' }).click()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await expect(me.getByRole('heading', { name: account.user.nickName })).toBeVisible()

  await me.getByRole('button', { name: '设置' }).click()
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(invitation).toBeVisible()
  await expect(page.locator('[data-page]:visible')).toHaveCount(1)
})
