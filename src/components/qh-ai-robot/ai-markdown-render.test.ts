import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import AiMarkdownRender from './ai-markdown-render.vue'

const show = (content: string) => mount(AiMarkdownRender, { props: { content } })

test('lines that a single break parts stay apart', () =>
  expect(show('1、甲公司\n2、乙公司').findAll('br')).toHaveLength(1))

test('only the answer that says nothing but its failure is asked for again', async () => {
  const answers = [show('答案加载失败。'), show('曾因页面加载失败被投诉')]
  for (const answer of answers) await answer.trigger('click')
  expect(answers.map((answer) => answer.emitted('resend')?.length)).toEqual([1, undefined])
})
