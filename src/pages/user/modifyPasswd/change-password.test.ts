import { expect, test } from 'vitest'
import { isComplete, type FormCheck } from '@/common/form-check'
import { prompts } from '@/platform/prompt-ui'
import { newPasswordChecks } from '../login/new-password'
import { changeChecks, codeChecks } from './change-password'

const problemOf = (checks: FormCheck[]) => (isComplete(checks) ? undefined : prompts.toast?.title)

test.each([
  ['abc1234', '密码长度不小于8位'],
  ['abcdefghij12345678901', '密码长度不大于20位'],
  ['abcdefgh', '密码应包含英文字母与数字'],
  ['12345678', '密码应包含英文字母与数字'],
  ['abcd1234', undefined],
  ['1 #中文+B78901234567', undefined],
])('a password reset to "%s" is answered with %s', (password, problem) => {
  expect(problemOf(newPasswordChecks(password))).toBe(problem)
})

const form = { mobile: '13800138000', password: 'abcd1234', smsCode: '123456' }

test.each([
  [{ mobile: '1380013800', password: 'a' }, '请输入有效的手机号'],
  [{ password: 'abc1234', smsCode: '' }, '密码格式错误，请重新输入'],
  [{ smsCode: '1234' }, '验证码为6位数字'],
  [{ smsCode: '12345a' }, '验证码为6位数字'],
  [{}, undefined],
])('a change with %o is answered with %s', (change, problem) => {
  expect(problemOf(changeChecks({ ...form, ...change }))).toBe(problem)
})

test('a code is asked for before it is typed', () => {
  expect(problemOf(codeChecks({ ...form, smsCode: '' }))).toBeUndefined()
})
