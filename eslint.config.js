import vue from 'eslint-plugin-vue'
import typescript from 'typescript-eslint'

/** Folders of `app/`, lowest first: a file imports from its own layer and the ones before it. */
const layers = ['core', 'store', 'components', 'layouts', 'pages', 'router']

/** @type {import('typescript-eslint').ConfigArray} */
const oneWayImports = layers.map((layer, place) => ({
  files: [`app/${layer}/**/*.{ts,vue}`],
  rules: {
    'no-restricted-imports': ['error', {
      patterns: layers.slice(place + 1).map(above => ({
        group: [`@/${above}/*`, `@/${above}`],
        message: `${layer} is below ${above}.`,
      })),
    }],
  },
}))

export default typescript.config(
  { ignores: ['dist/', 'node_modules/', 'test-results/', 'playwright-report/'] },
  ...typescript.configs.recommended,
  ...vue.configs['flat/essential'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: typescript.parser } },
  },
  {
    rules: {
      'vue/multi-word-component-names': 'off',
      'no-undef': 'off',
      'eqeqeq': ['error', 'always', { null: 'ignore' }],
      'prefer-const': 'error',
      'no-console': ['error', { allow: ['warn', 'error', 'info'] }],
    },
  },
  { files: ['shell/**', 'service/**', 'scripts/**', 'tests/**'], rules: { 'no-console': 'off' } },
  ...oneWayImports,
)
