import { readdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, gzip } from 'node:zlib'
import type { Plugin } from 'vite'

const compressors = { br: promisify(brotliCompress), gz: promisify(gzip) }
const isText = (file: string) => /\.(?:css|html|js|mjs|json|svg|wasm)$/.test(file)

/** Lays a compressed copy beside every larger text file of the build, for servers that send such copies. */
export function precompress(): Plugin {
  return {
    name: 'precompress',
    apply: 'build',
    async writeBundle({ dir = '' }) {
      const files = await readdir(dir, { recursive: true })
      await Promise.all(
        files.filter(isText).map(async (file) => {
          const path = join(dir, file)
          const content = await readFile(path)
          if (content.length <= 1024) return
          for (const [ending, compress] of Object.entries(compressors))
            await writeFile(`${path}.${ending}`, await compress(content))
        }),
      )
    },
  }
}
