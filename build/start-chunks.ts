import { basename } from 'node:path'
import type { Rollup } from 'vite'

type Graph = Rollup.ManualChunkMeta

/** What the user shall not wait for, each with the part that follows by itself. */
const firstScreens = {
  home: ['pages/index/index.vue'],
  search: ['pages/query/company/index/index.vue', 'pages/query/company/index/component/searchResults.vue'],
  company: [
    'pages/query/company/detail/detail.vue',
    'pages/query/company/detail/component/company-blocks.vue',
  ],
  webview: ['pages/tools/webviewNoTitle.vue'],
  login: ['pages/user/login/login.vue'],
  prompts: ['platform/prompt-layer.vue'],
}

/** A company's lists, without what belongs to one of them. */
const lists = ['pages/query/company/module/list.vue', 'components/detail-view/dimension-list.ts']

/** Everything that modules need at once, themselves included. */
function needs(starts: string[], { getModuleInfo }: Graph) {
  const found = new Set(starts)
  for (const id of found) for (const needed of getModuleInfo(id)?.importedIds ?? []) found.add(needed)
  return found
}

/** What needs a module: start pages, first screens, and all that comes later. */
function usersOf(graph: Graph) {
  const ids = [...graph.getModuleIds()]
  const user = (name: string, starts: string[]) => ({ name, starts, modules: needs(starts, graph) })

  const pages = ids
    .filter((id) => graph.getModuleInfo(id)!.isEntry)
    .map((id) => user(basename(id, '.html'), [id]))
  const screen = (name: string, parts: string[]) => {
    const isPart = (id: string) => parts.some((part) => id.endsWith(`/src/${part}`))
    return user(name, ids.filter(isPart))
  }
  const screens = Object.entries(firstScreens).map(([name, parts]) => screen(name, parts))
  const first = screens.flatMap(({ starts }) => starts)
  const isLater = (id: string) => graph.getModuleInfo(id)!.dynamicImporters.length && !first.includes(id)
  return { pages, screens, list: screen('list', lists), later: user('later', ids.filter(isLater)) }
}

/**
 * Names the file for a module that start pages share or a first screen needs, by all who need it. Left alone, the
 * build lays these modules together with those of later pages, and cuts them into dozens of small files.
 */
export function startChunks() {
  let known: ReturnType<typeof usersOf> | undefined

  return (id: string, graph: Graph) => {
    const { pages, screens, list, later } = (known ??= usersOf(graph))
    const needing = (users: typeof pages) => users.filter(({ modules }) => modules.has(id))
    const joined = (users: typeof pages) => users.map(({ name }) => name).join('-')

    // What start pages share is there before any screen.
    if (needing(pages).length > 1) return joined(needing(pages))
    if (needing(screens).length) return joined(needing([...pages, ...screens, later]))
    return list.modules.has(id) ? list.name : undefined
  }
}
