import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import AiMarkdownRender from './ai-markdown-render.vue'

const show = (content: string, isUnfinished = false) =>
  mount(AiMarkdownRender, { props: { content, isUnfinished } })
const drawn = (content: string, isUnfinished = false) =>
  show(content, isUnfinished)
    .html({ raw: true })
    .replace(/<\/?div[^>]*>|\n/g, '')

test.each([
  ['ranges', '注册资本100~200万元，年营收5~10亿元'],
  ['hidden figures', '138****5678、139***1234，身份证330106********1234'],
  ['hidden names', '被告张**、李**，第三人赵*明、钱*芳，杭州***公司、上海***公司，li***@a.cn、zh***@a.cn'],
  ['products', '长3*4*5米，共6*7个'],
  ['shares under warning', '*ST海投和*ST中安'],
])('%s stay as they are', (_, text) => expect(drawn(text)).toBe(`<p>${text}</p>`))

test.each([
  ['**注册资本：**1~2亿', '<b>注册资本：</b>1~2亿'],
  ['共有**3**条，**“珩渡云”**商标', '共有<b>3</b>条，<b>“珩渡云”</b>商标'],
  ['**电话：138****5678**、**139***1234**', '<b>电话：138****5678</b>、<b>139***1234</b>'],
  ['138****5678，**注意**核对', '138****5678，<b>注意</b>核对'],
  ['***ST海投**与**\\*ST中安**', '<b>*ST海投</b>与<b>*ST中安</b>'],
  ['官网https://a.cn，**建议：**核对', '官网https://a.cn，<b>建议：</b>核对'],
  ['***重要***（*仅供参考*）', '<b>重要</b>（<em class="hit">仅供参考</em>）'],
])('%s has its bold words', (text, html) =>
  expect(drawn(text).replaceAll('strong>', 'b>')).toBe(`<p>${html}</p>`),
)

test('a list goes on counting after a text between its items', () =>
  expect(drawn('1. 甲\n\n说明\n\n2. 乙')).toBe(
    '<ol><li>甲</li></ol><p>说明</p><ol start="2"><li>乙</li></ol>',
  ))

test('an answer that grows never shows its marks', () => {
  const answer =
    '**结论：**如下\n- **电话：**无\n\n| 项目 | 金额 |\n|---|---|\n| **资本** | 1亿 |\n\n## 建议\n---\n完'
  const states = [...answer].map((_, end) => drawn(answer.slice(0, end + 1), true))
  expect(states.filter((html) => /[*#|-]|<h\d>[^建]/.test(html))).toEqual([])
  expect(states.at(-1)).toBe(drawn(answer))
})

test('lines that a single break parts stay apart', () =>
  expect(show('1、甲公司\n2、乙公司').findAll('br')).toHaveLength(1))

test('only the answer that says nothing but its failure is asked for again', async () => {
  const answers = [show('答案加载失败。'), show('曾因页面加载失败被投诉')]
  for (const answer of answers) await answer.trigger('click')
  expect(answers.map((answer) => answer.emitted('resend')?.length)).toEqual([1, undefined])
})
