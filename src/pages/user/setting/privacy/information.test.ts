import { beforeEach, expect, test, vi } from 'vitest'
import type { PersonPrivacyInfo, StoredUser } from '@/api/account'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { localStore } from '@/platform/local-store'
import {
  desensitizePhoneNumber,
  getBasicInfoOptions,
  getDevicesInfoOptions,
  validateEmail,
} from './information'
import { PROFILE_EMAIL_RULE } from './profile-form'

beforeEach(() => localStore.clear())

function answer(user: Partial<StoredUser>, info: Partial<PersonPrivacyInfo>) {
  storeLogin({ token: 'T', user: { id: 1, mobile: '', ...user } })
  vi.spyOn($api, 'getUserInfo').mockResolvedValue({ code: 20000, data: { id: 1, mobile: '', ...user } })
  vi.spyOn($api, 'queryPersonPrivacyInfo').mockResolvedValue({ code: 20000, data: info as PersonPrivacyInfo })
}

test.each([
  ['13800138000', '138****8000'],
  ['', ''],
  ['2380013800', 'Invalid phone number'],
  ['138001380001', 'Invalid phone number'],
])('the phone number "%s" shows as "%s"', (mobile, shown) =>
  expect(desensitizePhoneNumber(mobile)).toBe(shown),
)

test.each<[string, Partial<StoredUser>, Partial<PersonPrivacyInfo>, [count: number, content?: string][]]>([
  [
    'everything',
    { mobile: '13800138000', nickName: '听潮', appleId: '0012345678' },
    { accountCount: 2, email: ['a@b.cn', 'c@d.cn'], emailCount: 2 },
    [
      [2, '138****8000'],
      [1, '听潮'],
      [2, 'a@b.cn\nc@d.cn'],
      [1, '苹果ID：001****678'],
    ],
  ],
  [
    'nothing',
    {},
    {},
    [
      [0, '无'],
      [1, undefined],
      [0, '无'],
      [0, '无'],
    ],
  ],
])('the basic information of a user with %s', async (_, user, info, rows) => {
  answer(user, info)
  expect((await getBasicInfoOptions()).map(({ count, content }) => [count, content])).toEqual(rows)
})

test('the device is told as it is now, and a place by each of its addresses', async () => {
  localStore.set('LOCAL_STORAGE_SYSTEMINFO_STATE', '{"osName":"android","osVersion":"9"}')
  answer({}, { ipCount: 3, ipList: ['10.0.0.1', '10.0.0.2', '10.0.0.3'] })
  const options = await getDevicesInfoOptions()
  expect(options[1]!.content).not.toBe('android 9')
  expect(options.at(-1)).toMatchObject({
    count: 3,
    content: '10.0.0.1\n10.0.0.2\n10.0.0.3',
  })
})

test.each([
  ['li.yang+x@lanxi.example', true, true],
  ['li@lanxi.c', false, false],
  ['li@@lanxi.example', false, false],
  ['"li yang"@lanxi.example', true, false],
  ['li@[10.0.0.1]', true, false],
])('the address %s: for the record %s, for an export %s', (address, isForRecord, isForExport) => {
  expect([PROFILE_EMAIL_RULE.test(address), validateEmail(address)]).toEqual([isForRecord, isForExport])
})
