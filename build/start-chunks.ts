import type { Rollup } from 'vite'

/** Everything that a module needs at once, itself included. */
function needs(start: string, { getModuleInfo }: Rollup.ManualChunkMeta) {
  const found = new Set([start])
  for (const id of found) for (const needed of getModuleInfo(id)?.importedIds ?? []) found.add(needed)
  return found
}

/**
 * Names the file for a module that several start pages need. Left alone, the build cuts these modules up by the pages
 * that are loaded later, and a start waits for dozens of small files.
 */
export function startChunks() {
  const chunks = new Map<string, string>()

  function assign(graph: Rollup.ManualChunkMeta) {
    const starts = [...graph.getModuleIds()].filter((id) => graph.getModuleInfo(id)?.isEntry)
    for (const start of starts)
      for (const id of needs(start, graph)) {
        const name = start.match(/(\w+)\.html$/)?.[1] ?? 'start'
        chunks.set(id, chunks.has(id) ? `${chunks.get(id)}-${name}` : name)
      }
  }

  return (id: string, graph: Rollup.ManualChunkMeta) => {
    if (!chunks.size) assign(graph)
    const name = chunks.get(id)
    return name?.includes('-') ? name : undefined
  }
}
