import prettier from 'eslint-config-prettier'
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript'
import importX from 'eslint-plugin-import-x'
import vue from 'eslint-plugin-vue'
import globals from 'globals'
import typescript from 'typescript-eslint'

/** From the top down: a folder may import from those below it, never from one above. */
const layers = ['pages', 'components', 'hooks', 'common', 'api', 'platform']

const upwardImports = layers.slice(1).map((folder, level) => ({
  target: `./src/${folder}`,
  from: layers.slice(0, level + 1).map((above) => `./src/${above}`),
  message: `Imports point one way: ${layers.join(', ')}.`,
}))

const phoneOnly = ['window', 'localStorage', 'sessionStorage', 'fetch', 'navigator', 'location', 'history']

export default typescript.config(
  { ignores: ['**/dist/', 'public/', 'test-results/', 'playwright-report/', 'src/components.d.ts'] },
  typescript.configs.recommended,
  vue.configs['flat/recommended'],
  {
    languageOptions: { globals: globals.browser },
    linterOptions: { reportUnusedDisableDirectives: 'error' },
    plugins: { 'import-x': importX },
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver()],
    },
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
    },
  },
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: typescript.parser } },
    rules: {
      'no-undef': 'off',
      // The type check, which reads templates too, finds these.
      '@typescript-eslint/no-unused-vars': 'off',
      'vue/block-lang': ['error', { script: { lang: 'ts' } }],
      // A page is named by its path.
      'vue/multi-word-component-names': 'off',
      // An optional property without a value is undefined, as its type says.
      'vue/require-default-prop': 'off',
      // Open pages and the like are records that a component may share; only the property itself is not its own.
      'vue/no-mutating-props': ['error', { shallowOnly: true }],
      'vue/no-v-html': 'error',
    },
  },
  {
    files: ['src/**', 'sample/**'],
    ignores: ['**/*.test.ts'],
    rules: {
      'import-x/no-restricted-paths': [
        'error',
        {
          zones: [
            ...upwardImports,
            {
              target: './src/platform',
              from: './src/config.ts',
              message: 'The platform layer knows no settings.',
            },
            { target: './src', from: './sample', message: 'The app knows its backend by src/api alone.' },
            {
              target: './sample',
              from: './src',
              except: ['./api'],
              message: 'The sample backend shares src/api alone.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/platform/**', 'src/config.ts', 'src/main.ts', 'src/site.ts', '**/*.test.ts'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...phoneOnly.map((name) => ({ name, message: 'Only src/platform touches the browser.' })),
      ],
    },
  },
  { files: ['scripts/**', 'build/**', 'e2e/**', '*.js', '*.ts'], languageOptions: { globals: globals.node } },
  prettier,
)
