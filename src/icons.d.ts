import type { FunctionalComponent, SVGAttributes } from 'vue'

declare module 'vue' {
  export interface GlobalComponents {
    /** An icon such as `<i-ri-home-line />`, which the build draws. */
    [icon: `IRi${string}`]: FunctionalComponent<SVGAttributes>
  }
}
