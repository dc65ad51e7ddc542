import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, gzip } from 'node:zlib'
import type { Plugin } from 'vite'

const compressors = { br: promisify(brotliCompress), gz: promisify(gzip) }
const isWorthIt = (file: string, size: number) =>
  /\.(?:css|html|js|mjs|json|svg|wasm)$/.test(file) && size > 1024

/** Lays a compressed copy beside every larger text file of the build, for servers that send such copies. */
export function precompress(): Plugin {
  return {
    name: 'precompress',
    apply: 'build',
    async writeBundle({ dir = '' }, bundle) {
      await Promise.all(
        Object.keys(bundle).map(async (file) => {
          const path = join(dir, file)
          const content = await readFile(path)
          if (!isWorthIt(file, content.length)) return
          for (const [ending, compress] of Object.entries(compressors))
            await writeFile(`${path}.${ending}`, await compress(content))
        }),
      )
    },
  }
}
