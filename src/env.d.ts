/// <reference types="vite/client" />
/// <reference types="unplugin-icons/types/vue" />

declare const __APP_VERSION__: string
declare const __APP_VERSION_CODE__: number

interface ImportMetaEnv {
  /** The environment whose addresses and switches the build takes, see src/config.ts. */
  readonly VITE_ENV?: 'dev' | 'uat' | 'prod' | 'sim'
  /** 1 while the sample backend plays the other side of what only a phone can do. */
  readonly VITE_SAMPLE?: string
}
