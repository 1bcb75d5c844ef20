/*
 * Sets the lint rules for the whole project: the recommended TypeScript and Vue sets first, then
 * the project's own choices. Scripts inside Vue files go through the TypeScript parser, and a
 * local plugin checks imports within the app folder.
 */
import vue from 'eslint-plugin-vue'
import typescript from 'typescript-eslint'
import { oneWayImports } from './scripts/imports.mjs'

/**
 * Later entries win for files they match, so the console exception must stay below the general
 * rule.
 */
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
      'no-restricted-imports': ['error', {
        name: 'node:fs',
        importNames: ['cpSync', 'rmSync'],
        message: 'On Windows it fails without a word below a folder with a Chinese name: cp and rm of node:fs/promises, and unlinkSync, work.',
      }],
    },
  },
  { files: ['shell/**', 'service/**', 'scripts/**', 'tests/**'], rules: { 'no-console': 'off' } },
  { files: ['app/**/*.{ts,vue}'], plugins: { own: { rules: { oneWayImports } } }, rules: { 'own/oneWayImports': 'error' } },
)
