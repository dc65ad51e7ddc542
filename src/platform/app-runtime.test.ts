import { expect, it } from 'vitest'
import { launchText } from './app-runtime'

it.each([
  ['/', ''],
  ['/?type=searchEnt', '{"type":"searchEnt"}'],
  ['/?state=1&token=stranger', ''],
  ['/pages/index/index?inviteCode=A%26B&from=x', '/pages/index/index?inviteCode=A%26B&from=x'],
  ['/#/pages/index/index?inviteCode=8', '/#/pages/index/index?inviteCode=8'],
  ['/?link=web%2Blanxi%3A%2F%2Fh5%2Fpages%2Fme%2Fme%3Ffrom%3Da', 'web+lanxi://h5/pages/me/me?from=a'],
])('reads from %s what the app was opened for', (address, text) => {
  expect(launchText(new URL(address, 'https://app.example'))).toBe(text)
})
