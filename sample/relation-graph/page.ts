import { Hono } from 'hono'
import { html } from 'hono/html'
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Party } from '../world/entities'
import type { Path } from './paths'
import { graphOf, mayRead, type Pair, type RelationGraph } from './relation-orders'

const folder = '/web/relation'

/** The library that drags and zooms, with what it needs. */
const modules = 'color dispatch drag ease interpolate selection timer transition zoom'
  .split(' ')
  .map((name) => `d3-${name}`)
const { resolve } = createRequire(import.meta.url)
/** Older browsers find modules by their addresses alone. */
const withAddresses = (script: string) => script.replace(/(from ')(d3-\w+)/g, `$1${folder}/modules/$2.js`)

const party = ({ name, isPerson }: Party) =>
  html`<span class="node ${isPerson ? 'is-person' : ''}">${name}</span>`

const path = (ties: Path) =>
  html`<li>
    ${ties.map(
      ({ text, isForward, next }, index) =>
        html`<span class="tie ${isForward ? '' : 'is-back'}"><i>${text}</i></span
          >${index < ties.length - 1 ? party(next) : ''}`,
    )}
  </li>`

const pathList = ({ from, to, paths }: Pair, place: string) =>
  html`<ul class="${place}" aria-label="${from.name}与${to.name}的关联路径">
    ${paths.map(path)}
  </ul>`

/**
 * The companies stand like pillars, and every line between them is one path. Of three, the paths between the outer
 * ones pass below the one in the middle.
 */
function graph({ companies, pairs }: RelationGraph) {
  const [near, around, far] = pairs
  const isThree = companies.length > 2
  return html`<section class="graph ${isThree ? 'is-three' : ''}">
    ${companies.map((company, index) => html`<b class="pillar at-${index}">${company.name}</b>`)}
    ${pathList(near!, 'near')} ${isThree ? html`${pathList(far!, 'far')} ${pathList(around!, 'around')}` : ''}
  </section>`
}

const page = (content: ReturnType<typeof html>, code: number) =>
  html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>关联图谱</title>
        <link rel="stylesheet" href="${folder}/graph.css" />
        <script type="module" src="${folder}/graph.js"></script>
      </head>
      <body data-code="${code}">
        ${content}
      </body>
    </html>`

const file = (name: string) => readFileSync(new URL(name, import.meta.url), 'utf8')

/** The page of the service's web site that draws the graph of an order. It tells the app when it has. */
export const relationApp = new Hono()
  .get(`${folder}/relationApp`, (context) => {
    const { relationOrderNo = '', appSign = '' } = context.req.query()
    const found = mayRead(relationOrderNo, appSign) ? graphOf(relationOrderNo) : undefined
    if (!found) return context.html(page(html`<p>没有可以查看的图谱</p>`, 3))
    const count = found.pairs.reduce((sum, { paths }) => sum + paths.length, 0)
    return context.html(
      page(
        html`<main>${graph(found)}</main>
          <footer>
            <p><b>${count}</b>条关联路径</p>
            <div class="zoom">
              <button type="button" aria-label="缩小">−</button><output>100%</output
              ><button type="button" aria-label="放大">+</button>
            </div>
          </footer>`,
        2,
      ),
    )
  })
  .get(`${folder}/graph.css`, (context) =>
    context.body(file('graph.css'), 200, { 'Content-Type': 'text/css' }),
  )
  .get(`${folder}/graph.js`, (context) =>
    context.body(withAddresses(file('graph.js')), 200, { 'Content-Type': 'text/javascript' }),
  )
  .get(`${folder}/modules/:name`, (context) => {
    const name = modules.find((one) => `${one}.js` === context.req.param('name'))
    if (!name) return context.notFound()
    return context.body(withAddresses(readFileSync(resolve(name), 'utf8')), 200, {
      'Content-Type': 'text/javascript',
    })
  })
