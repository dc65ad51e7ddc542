import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import AiMarkdownRender from './ai-markdown-render.vue'
import { plainText } from './markdown'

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
  ['hidden names with shares', '股东张**（60%）、自然人李**（40%）'],
  ['products', '长3*4*5米，共6*7个'],
  ['shares under warning', '*ST海投和*ST中安'],
  ['years', '2025. 公司成立十周年'],
  ['sources', '[1]: 国家企业信用信息公示系统'],
])('%s stay as they are', (_, text) => expect(drawn(text)).toBe(`<p>${text}</p>`))

test.each([
  ['**注册资本：**1~2亿', '<b>注册资本：</b>1~2亿'],
  ['共有**3**条，**“珩渡云”**商标', '共有<b>3</b>条，<b>“珩渡云”</b>商标'],
  ['**电话：138****5678**、**139***1234**', '<b>电话：138****5678</b>、<b>139***1234</b>'],
  ['**邮箱：li****@a.cn**', '<b>邮箱：li****@a.cn</b>'],
  ['138****5678，**注意**核对', '138****5678，<b>注意</b>核对'],
  ['***ST海投**与**\\*ST中安**', '<b>*ST海投</b>与<b>*ST中安</b>'],
  ['案号为**（2024）浙0110执1号**', '案号为<b>（2024）浙0110执1号</b>'],
  ['甲公司**（已注销）**', '甲公司<b>（已注销）</b>'],
  ['张**（60%）是**最大股东**', '张**（60%）是<b>最大股东</b>'],
  ['**张****持股60%，**李***，**上海***公司**', '<b>张**</b>持股60%，<b>李*</b>，<b>上海***公司</b>'],
  ['官网https://a.cn，**建议：**核对', '官网https://a.cn，<b>建议：</b>核对'],
  ['***重要***（*仅供参考*）', '<b>重要</b>（<em class="hit">仅供参考</em>）'],
])('%s has its bold words', (text, html) =>
  expect(drawn(text).replaceAll('strong>', 'b>')).toBe(`<p>${html}</p>`),
)

test('a list goes on counting after a text between its items', () =>
  expect(drawn('1. 甲\n\n说明\n\n2. 乙')).toBe(
    '<ol><li>甲</li></ol><p>说明</p><ol start="2"><li>乙</li></ol>',
  ))

test('what stands right below a table is no row of it', () =>
  expect(drawn('| 股东 |\n|---|\n| 张** |\n以上为全部股东')).toMatch(
    /<td>张\*\*<\/td>.*<p>以上为全部股东<\/p>$/,
  ))

test.each([
  '**结论：**如下\n- **电话：**无\n\n| 项目 | 金额 |\n|---|---|\n| **资本** | 1亿 |\n\n## 建议\n---\n完',
  '股东张**（60%）、李**（40%），案号**（2024）浙0110执1号**，甲公司**（已注销）**。',
  '1. *ST海投，***重要***\n2. 见[公告](https://a.cn/x)[1]<br>`代码`，约<3亿\n\n2025. 上市\n\n*仅供参考*。',
])('an answer that grows shows nothing that it takes back: %s', (answer) => {
  const words = (text: string, isUnfinished = false) => show(text, isUnfinished).text().replace(/\s/g, '')
  const whole = words(answer)
  const states = [...answer].map((_, end) => words(answer.slice(0, end + 1), true))
  expect(states.filter((state) => !whole.startsWith(state))).toEqual([])
  expect(drawn(answer, true)).toBe(drawn(answer))
})

test('lines that a single break parts stay apart', () =>
  expect(show('1、甲公司\n2、乙公司').findAll('br')).toHaveLength(1))

test('only the answer that says nothing but its failure is asked for again', async () => {
  const answers = [show('答案加载失败。'), show('曾因页面加载失败被投诉')]
  for (const answer of answers) await answer.trigger('click')
  expect(answers.map((answer) => answer.emitted('resend')?.length)).toEqual([1, undefined])
})

test('a copied answer keeps its numbers and hidden names, not the marks of bold words', () =>
  expect(plainText('## 股东\n\n1. **张****，持股**60%**\n2. 李**（40%）\n   - **已注销**')).toBe(
    '股东\n\n1. 张**，持股60%\n2. 李**（40%）\n   - 已注销',
  ))
