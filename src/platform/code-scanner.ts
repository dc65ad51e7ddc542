import CodeScan from './code-scan.vue'
import { askOver } from './overlay'

export const codeScanner = {
  /** The text of a scanned QR code; nothing when the user went back without one. */
  scan: () => askOver<string>(CodeScan),
}
