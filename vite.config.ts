import vue from '@vitejs/plugin-vue'
import Icons from 'unplugin-icons/vite'
import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'
import { componentTagsPlugin } from './build/component-tags'
import { loadTogether } from './build/load-together'
import { olderBrowsers } from './build/older-browsers'
import { pdfFiles } from './build/pdf-files'
import { precompress } from './build/precompress'
import { rpx } from './build/rpx'
import { sampleServer } from './build/sample-server'
import { checkSettings } from './build/settings'
import { startChunks } from './build/start-chunks'
import { startProblems } from './build/start-problems'
import packageInfo from './package.json' with { type: 'json' }

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

export default defineConfig({
  // A missing file is missing, not the start page.
  appType: 'mpa',
  plugins: [
    vue({
      // Pictures are addressed by path and served from public/.
      template: { transformAssetUrls: false },
      // Every component has a `setup`. Without the other way to write one, Vue is smaller.
      features: { optionsAPI: false },
    }),
    componentTagsPlugin(at('./src/components')),
    Icons({
      compiler: 'vue3',
      scale: 1,
      defaultClass: 'icon',
      // What an icon means is said by the text or label of what it stands in.
      iconCustomizer: (_set, _icon, attributes) => void (attributes['aria-hidden'] = 'true'),
    }),
    sampleServer(),
    checkSettings(),
    loadTogether(),
    startProblems(),
    olderBrowsers(),
    pdfFiles(),
    precompress(),
  ],
  resolve: {
    alias: { '@': at('./src'), '#sample': at('./sample') },
  },
  // A build beside a running dev server is no change of it.
  server: { watch: { ignored: ['**/dist/**', '**/test-results/**'] } },
  css: { postcss: { plugins: [rpx()] } },
  define: {
    __APP_VERSION__: JSON.stringify(packageInfo.version),
    __APP_VERSION_CODE__: JSON.stringify(packageInfo.versionCode),
  },
  // Chrome before 91 fails only at `call?.(...list, last)`, and nothing is called like that.
  esbuild: { supported: { 'optional-chain': true } },
  build: {
    target: ['chrome87', 'ios14.5'],
    cssMinify: 'esbuild',
    // The charts come in one file of this size, with the first of them.
    chunkSizeWarningLimit: 600,
    rollupOptions: {
      onLog(level, log, report) {
        // Modules that need each other at their start find one of them empty.
        if (log.code === 'CIRCULAR_DEPENDENCY' && !log.message.includes('node_modules'))
          throw new Error(log.message)
        report(level, log)
      },
      output: { manualChunks: startChunks(), experimentalMinChunkSize: 20_000 },
      input: {
        app: at('./index.html'),
        site: at('./site.html'),
        viewer: at('./hybrid/html/web/viewer.html'),
        error: at('./hybrid/html/error.html'),
      },
    },
  },
  test: {
    environment: 'happy-dom',
    // One window after another in a process, each with modules of its own: a process each takes three times as long.
    pool: 'vmForks',
    setupFiles: ['./build/unit-setup.ts'],
    include: ['src/**/*.test.ts', 'sample/**/*.test.ts', 'build/**/*.test.ts'],
    restoreMocks: true,
    // A busy machine is slow, not wrong.
    testTimeout: 30_000,
    silent: 'passed-only',
  },
})
