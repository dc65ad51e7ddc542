import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'

const source = 'node_modules/pdfjs-dist'
const folders = ['cmaps', 'standard_fonts', 'wasm']

/** Lays beside the PDF viewer what documents leave out: character maps, standard fonts and picture decoders. */
export function pdfFiles(): Plugin {
  return {
    name: 'pdf-files',
    apply: 'build',
    generateBundle() {
      for (const folder of folders)
        for (const name of readdirSync(join(source, folder)))
          this.emitFile({
            type: 'asset',
            fileName: `hybrid/pdfjs/${folder}/${name}`,
            source: readFileSync(join(source, folder, name)),
          })
    },
  }
}
