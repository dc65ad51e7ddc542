import type { FormCheck } from '@/common/form-check'

export const PASSWORD_RULE = /^(?=.*[A-Za-z])(?=.*\d).{8,20}$/

/** Shortest new password. */
export const shortest = 8

export const passwordHint = '密码(8-20位，支持数字、字母、符号)'

export const newPasswordChecks = (password: string): FormCheck[] => [
  [password.length >= shortest, '密码长度不小于8位'],
  [password.length <= 20, '密码长度不大于20位'],
  [PASSWORD_RULE.test(password), '密码应包含英文字母与数字'],
]
