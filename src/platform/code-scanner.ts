import { askOver } from './overlay'

export const codeScanner = {
  /** The text of a scanned QR code; nothing when the user went back without one. */
  async scan() {
    const { default: CodeScan } = await import('./code-scan.vue')
    return askOver<string>(CodeScan)
  },
}
