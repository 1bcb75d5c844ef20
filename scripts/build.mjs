// Makes one of the builds: `programs` (shell, service and the commands) or `page`.
import { mkdirSync, readdirSync, rmSync, statSync } from 'node:fs'

const HOUR = 3_600_000

/** @type {Record<string, () => Promise<unknown>>} */
const builds = {
  async programs() {
    const { build } = await import('esbuild')
    const commands = readdirSync('scripts').filter(file => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    /** @type {import('esbuild').BuildOptions} */
    const common = {
      bundle: true,
      platform: 'node',
      target: 'node20',
      outdir: 'dist/shell',
      entryNames: '[name]',
      sourcemap: 'linked',
      logLevel: 'warning',
      external: ['electron', 'vite', '@playwright/test'],
    }
    await Promise.all([
      build({
        ...common,
        entryPoints: ['shell/electron.ts', ...commands.map(file => `scripts/${file}`)],
        format: 'esm',
        splitting: true,
        chunkNames: '[name]-[hash]',
        // packages in the older module format look for these
        banner: { js: 'import { createRequire as makeRequire } from "node:module"; const require = makeRequire(import.meta.url);' },
      }),
      build({
        ...common,
        entryPoints: ['shell/preload.ts', 'shell/preload-chromium.ts'],
        format: 'iife',
        outExtension: { '.js': '.cjs' },
      }),
    ])
  },

  async page() {
    const { build } = await import('vite')
    const started = Date.now()
    // a running client may still ask for the files that it was started with
    await build({ logLevel: 'warn', build: { emptyOutDir: false } })
    removeOlderThan('dist/renderer', started - HOUR)
  },
}

function removeOlderThan(/** @type {string} */ folder, /** @type {number} */ time) {
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    const path = `${entry.parentPath}/${entry.name}`
    if (entry.isFile() && statSync(path).mtimeMs < time) rmSync(path)
  }
}

mkdirSync('dist', { recursive: true })
try {
  await builds[process.argv[2] ?? '']?.()
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
}
