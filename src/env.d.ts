/// <reference types="vite/client" />
/// <reference types="unplugin-icons/types/vue" />

declare const __APP_VERSION__: string
declare const __APP_VERSION_CODE__: number

type BuildSettings = typeof import('../build/settings')

/** Reports a setting that doesn't exist. */
interface ViteTypeOptions {
  strictImportMetaEnv: unknown
}

interface ImportMetaEnv extends Readonly<Partial<Record<BuildSettings['settings'][number], string>>> {
  /** The environment whose addresses and switches the build takes, see src/config.ts. */
  readonly VITE_ENV?: BuildSettings['environments'][number]
  /** 1 while the sample backend plays the other side of what only a phone can do. */
  readonly VITE_SAMPLE?: string
}
