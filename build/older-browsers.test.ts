// @vitest-environment node
import bcd, { type Identifier } from '@mdn/browser-compat-data/forLegacyNode'
import { readdirSync, readFileSync } from 'node:fs'
import { parse } from 'postcss'
import { expect, test } from 'vitest'

/** As README.md says. The build brings scripts into their language, and tsconfig.json names its functions. */
const oldest = { chrome: 87, safari_ios: 14.5 }

/** Pages do without them, or ask for them first: they only look or scroll a little plainer. */
const refinements = `
  text-wrap text-spacing-trim text-align-last overflow-wrap accent-color backdrop-filter outline cursor resize
  contain contain-intrinsic-height content-visibility field-sizing scrollbar-width scroll-behavior scroll-snap-stop
  overscroll-behavior overscroll-behavior-x overscroll-behavior-y :has :where :focus-visible :marker BarcodeDetector
`
  .split(/\s+/)
  // Chrome 87 alone may still move a tap to a button nearby.
  .concat(':not(button *, a *):active')

const isUnknown = (one?: Identifier) =>
  Object.entries(oldest).some(
    ([browser, version]) =>
      one?.__compat &&
      ![one.__compat.support[browser as keyof typeof oldest] ?? []]
        .flat()
        .filter(({ flags, alternative_name }) => !flags && !alternative_name)
        .some(({ version_added }) => Number.parseFloat(String(version_added).replace('≤', '')) <= version),
  )

/** What a sign finds in a text and the oldest browsers lack. */
const lacking = (text: string, sign: RegExp, find: (...names: string[]) => Identifier | undefined) =>
  [...text.matchAll(sign)].filter(([, ...names]) => isUnknown(find(...names))).map(([found]) => found)

const { properties, selectors, types, 'at-rules': rules } = bcd.css
const functions = Object.assign({}, types, ...Object.values(types)) as typeof types
/** Units that came together share an entry. */
const unitEntries = Object.values(types.length as Record<string, Identifier>).map((entry) => ({
  entry,
  names: entry.__compat?.description?.match(/(?<=<code>)\w+/g),
}))

function lackingInStyles(styles: string) {
  const root = parse(styles)
  const found: string[] = []
  root.walkAtRules((rule) => {
    // What stands in there is for the others.
    if (rule.name === 'supports') rule.remove()
    else found.push(...lacking(rule.name, /.+/g, () => rules[rule.name]))
  })
  root.walkRules(({ selector }) => {
    found.push(...lacking(selector, /:([a-z-]+)/g, (name) => selectors[name]))
    found.push(...lacking(selector, /:not\([^()]*[ ,].*/g, () => selectors.not!.selector_list))
  })
  root.walkDecls(({ prop, value }) => {
    const property = properties[prop] as Record<string, Identifier> | undefined
    found.push(...lacking(prop, /.+/g, () => property))
    if (refinements.includes(prop)) return
    found.push(
      ...lacking(value, /(?<![\w-])([a-z-]+)(?![\w(-])/g, (word) => property?.[word]).map(
        (word) => `${prop}: ${word}`,
      ),
      ...lacking(value, /([a-z-]+)\(/g, (name) => functions[name]),
      ...lacking(
        value,
        /\d([a-z]+)/g,
        (unit) => unitEntries.find(({ names }) => names?.includes(unit))?.entry,
      ),
    )
  })
  return found
}

const things: typeof types = { ...bcd.javascript.builtins, ...bcd.api }

const lackingInScripts = (text: string) => [
  ...lacking(text, /\b([A-Z]\w+)\.(\w+)/g, (thing, name) => things[thing]?.[`${name}_static`] as Identifier),
  ...lacking(text, /(?<![.\w-])(\w+)(?=\()/g, (name) => things[name]),
  ...lacking(text, /\(\?<[=!]/g, () => bcd.javascript.regular_expressions!.lookbehind_assertion),
]

function lackingIn(file: string) {
  const text = readFileSync(file, 'utf8')
  const [script, ...styles] = file.endsWith('.css') ? ['', text] : text.split(/^<\/?style.*>/m)
  return [...new Set([...lackingInStyles(styles.join('')), ...lackingInScripts(script!)])]
    .filter((name) => !refinements.includes(name))
    .map((name) => `${file}: ${name}`)
}

test('the app needs only what the oldest browsers know', () => {
  const files = ['src', 'hybrid', 'sample/relation-graph'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) => `${folder}/${name}`),
  )
  expect(
    files.filter((file) => /\.(?:css|vue|ts)$/.test(file) && !file.endsWith('.test.ts')).flatMap(lackingIn),
  ).toEqual([])
})
