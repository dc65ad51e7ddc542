import type { Plugin } from 'postcss'

const designUnit = /(-?\d*\.?\d+)rpx\b/g

/** Turns design units, 750 of which span the phone's screen, into multiples of the length set on the frame. */
export function rpx(): Plugin {
  return {
    postcssPlugin: 'rpx',
    Declaration(declaration) {
      if (declaration.value.includes('rpx'))
        declaration.value = declaration.value.replace(designUnit, 'calc($1 * var(--rpx))')
    },
  }
}
