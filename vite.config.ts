import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import elementPlus from 'unplugin-element-plus/vite'
import { defineConfig } from 'vitest/config'
import type { Plugin } from 'vite'
import { iconSprite } from './app/icons/plugin.ts'
import { shapesForVite } from './scripts/contract-shapes.mjs'

/** Puts the kit's own sheets into the cascade layer `kit`, so that a plain class of ours wins over them. */
function kitLayer(): Plugin {
  return {
    name: 'kit-layer',
    enforce: 'pre',
    transform(code, id) {
      if (/element-plus[\\/].*\.css/.test(id)) return { code: `@layer kit {${code.replace(/@charset[^;]*;/, '')}}`, map: null }
    },
  }
}

/** Makes Chinese the kit's own language in place of English, so that its texts load with the first control and not with the frame. */
function kitLanguage(): Plugin {
  return {
    name: 'kit-language',
    enforce: 'pre',
    resolveId: {
      filter: { id: /locale\/lang\/en\.mjs$/ },
      handler(id, importer) {
        if (importer?.includes('use-locale')) return this.resolve(id.replace('en.mjs', 'zh-cn.mjs'), importer)
      },
    },
  }
}

export default defineConfig({
  root: fileURLToPath(new URL('app', import.meta.url)),
  plugins: [vue(), elementPlus({}), kitLayer(), kitLanguage(), iconSprite(), shapesForVite()],
  // with hot reload, packages are bundled apart
  optimizeDeps: { rolldownOptions: { plugins: [kitLanguage()] } },
  // neither our components nor the kit's use it
  define: { __VUE_OPTIONS_API__: 'false' },
  resolve: { alias: { '@': fileURLToPath(new URL('app', import.meta.url)) } },
  build: {
    outDir: fileURLToPath(new URL('dist/client/renderer', import.meta.url)),
    emptyOutDir: true,
    target: 'chrome120',
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 800,
  },
  test: {
    root: fileURLToPath(new URL('.', import.meta.url)),
    include: ['{app,shell,service,scripts}/**/*.test.ts'],
    // other programs may keep the machine busy
    testTimeout: 60_000,
  },
})
