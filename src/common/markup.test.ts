import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { config } from '@/config'
import SafeHtml from '@/components/safe-html/safe-html.vue'
import { extractHtmlText, splitHits } from './markup'

test.each([
  ['a name without markup', 'A & B < C', 'A &amp; B &lt; C'],
  ['a marked hit', '杭州<em>珩渡</em>公司', '杭州<em class="hit">珩渡</em>公司'],
  [
    'parts that no line may break',
    '珩渡（苏州）公司，（2025）浙01执2号，2025-08-22至2026年1月9日',
    '珩渡<span class="unbroken">（苏州）</span>公司，（2025）浙01执2号，<span class="unbroken">2025-08-22</span>至<span class="unbroken">2026年1月9日</span>',
  ],
  [
    'colours',
    '<font color="#999999">标签</font><span style="color: red">词</span>',
    '<font class="match-label">标签</font><span class="hit">词</span>',
  ],
  [
    'handlers, scripts and addresses',
    '<img src=x onerror=alert(1)><b onclick="x()">名</b><script>1</script><a href="javascript:1">链</a>',
    '<b>名</b>链',
  ],
  [
    'a table',
    '<table><tr><td colspan="2" style="x">格</td></tr></table>',
    '<table><tbody><tr><td colspan="2">格</td></tr></tbody></table>',
  ],
])('%s', (_, html, shown) => {
  expect(mount(SafeHtml, { props: { html } }).html({ raw: true })).toContain(shown)
})

test('articles alone show pictures, and only from the web', () => {
  const html = '<IMG SRC="https://a.cn/b.png" onload="x()" width=9><img src="javascript:1"><p>文</p>'
  const shown = (pictures: boolean) => mount(SafeHtml, { props: { html, pictures } }).html({ raw: true })
  expect(shown(true)).toContain('<img src="https://a.cn/b.png" alt=""><p>文</p>')
  expect(shown(false)).not.toContain('img')
})

test.each([
  ['/files/a.png', `${new URL(config.urlApi).origin}/files/a.png`],
  ['//a.cn/b.png', `${new URL(config.urlApi).protocol}//a.cn/b.png`],
  ['data:image/png;base64,AA==', 'data:image/png;base64,AA=='],
  ['data:text/html,<p>', undefined],
  ['https://', undefined],
  ['', undefined],
])('the picture "%s" of an article comes from %s', (address, src) => {
  const article = mount(SafeHtml, { props: { html: `<p>文<img src="${address}"></p>`, pictures: true } })
  expect(article.findAll('img').map((img) => img.attributes('src'))).toEqual(src ? [src] : [])
})

test('names are compared by their text', () => {
  expect(extractHtmlText(' <em>珩渡</em>\n公司 ')).toBe('珩渡公司')
})

test('hits are text pieces, whatever the user typed', () => {
  const marked = (text: string, words: string) =>
    splitHits(text, words)
      .map((part) => (part.isHit ? `<${part.text}>` : part.text))
      .join('')
  expect(marked('A(B)公司a(b)', 'a(b)')).toBe('<A(B)>公司<a(b)>')
  expect(marked('珩渡（杭州）公司', '珩渡(杭州)')).toBe('<珩渡（杭州）>公司')
  expect(marked('杭州span珩渡60公司', '珩渡 span 60')).toBe('杭州<span><珩渡><60>公司')
  expect(marked('甲 乙甲', '甲 乙')).toBe('<甲 乙>甲')
  expect(marked('珩渡与珩渡公司', '珩渡')).toBe('<珩渡>与珩渡公司')
})
