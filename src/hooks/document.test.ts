import { expect, test, vi } from 'vitest'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { openDocument } from './document'

test.each([
  ['finalpage/2024-05-06/1219.PDF', true],
  ['//static.example.com/a.pdf', true],
  ['-', false],
  [null, false],
])('the document %s opens: %s', (address, isOpened) => {
  const push = vi.spyOn(pageStack, 'push').mockReturnValue(undefined as never)
  push.mockClear()
  prompts.toast = undefined
  openDocument('企业公告', address)
  expect(push).toHaveBeenCalledTimes(isOpened ? 1 : 0)
  expect(prompts.toast === undefined).toBe(isOpened)
})
