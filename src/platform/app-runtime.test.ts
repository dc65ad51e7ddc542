import { expect, it } from 'vitest'
import { launchText } from './app-runtime'

it.each([
  ['/', ''],
  ['/?type=searchEnt', '{"type":"searchEnt"}'],
  ['/?state=1&token=stranger', ''],
  ['/?link=%2Fpages%2Findex%2Findex%3FinviteCode%3DA8%26from%3Dx', '/pages/index/index?inviteCode=A8&from=x'],
  ['/?link=web%2Blanxi%3A%2F%2Fh5%2Fpages%2Fme%2Fme%3Ffrom%3Da', 'web+lanxi://h5/pages/me/me?from=a'],
])('reads from %s what the app was opened for', (address, text) => {
  expect(launchText(new URL(address, 'https://app.example'))).toBe(text)
})
