import { existsSync, readdirSync, writeFileSync } from 'node:fs'
import { join, relative } from 'node:path'
import type { Plugin } from 'vite'
import Components from 'unplugin-vue-components/vite'
import IconsResolver from 'unplugin-icons/resolver'

const pascal = (text: string) =>
  text.replace(/(?:^|[-_\s])(\w)/g, (_, letter: string) => letter.toUpperCase())

/** Which folder of the kit holds a tag. The first rule that fits the file decides the tag's name. */
const tagRules: [file: RegExp, tag: (match: RegExpMatchArray) => string][] = [
  [/^uDiver\/uDiver\.vue$/, () => 'UDiver'],
  [/^lx\/(lx-[\w-]+)\/\1\.vue$/, ([, name]) => pascal(name)],
  [/^qh-(?:list|detail)-view\/(qh-(?:list|detail)-[\w-]+)\.vue$/, ([, name]) => pascal(name)],
  [/^(qh-[\w-]+)\/index\.vue$/, ([, name]) => pascal(name)],
  [/^([\w-]+)\/\1\.vue$/, ([, name]) => pascal(name)],
]

/** Tag name → file below `folder`, for every component that a page may place without importing it. */
function componentTags(folder: string) {
  const tags = new Map<string, string>()
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile() || !entry.name.endsWith('.vue')) continue
    const path = join(entry.parentPath, entry.name)
    const file = relative(folder, path).replaceAll('\\', '/')
    for (const [pattern, tag] of tagRules) {
      const match = file.match(pattern)
      if (!match) continue
      const name = tag(match)
      if (!tags.has(name)) tags.set(name, path)
      break
    }
  }
  return tags
}

/** Writes the tags' types beside the kit, so that templates are checked. */
export function writeTagTypes(folder: string, target: string) {
  const lines = [...componentTags(folder)]
    .map(([tag, path]) => {
      const file = `./${relative(join(target, '..'), path).replaceAll('\\', '/')}`
      return `    ${tag}: (typeof import('${file}'))['default']`
    })
    .sort()
  const text = [
    '// Made from the folders of the kit by `npm run types`, see build/component-tags.ts.',
    'export {}',
    '',
    "declare module 'vue' {",
    '  export interface GlobalComponents {',
    ...lines,
    '  }',
    '}',
    '',
  ].join('\n')
  writeFileSync(target, text)
}

/** Says from which file a tag is imported. */
export function tagResolver(folder: string) {
  let tags = componentTags(folder)
  return (name: string) => {
    // The component may be new, or have moved, since the development server started.
    if (!existsSync(tags.get(name) ?? '')) tags = componentTags(folder)
    // In the import's text, between its quotes, these signs would not stand for themselves.
    const path = tags.get(name)?.replaceAll('\\', '/').replaceAll("'", "\\'")
    return path ? { from: path } : undefined
  }
}

/** Templates place the kit's components and icons (`<i-ri-home-line />`) by tag, without imports. */
export const componentTagsPlugin = (folder: string) =>
  Components({ dirs: [], dts: false, resolvers: [IconsResolver(), tagResolver(folder)] }) as Plugin
