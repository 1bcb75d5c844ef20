// Makes one of the builds: `programs` (shell, service and the commands) or `page`.
import { mkdirSync, readdirSync, rmSync, statSync } from 'node:fs'
import { shapesForEsbuild } from './contract-shapes.mjs'

const HOUR = 3_600_000

const folders = { programs: 'dist/shell', page: 'dist/renderer' }

const builds = {
  async programs() {
    const { build } = await import('esbuild')
    const commands = readdirSync('scripts').filter(file => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    /** @type {import('esbuild').BuildOptions} */
    const common = {
      bundle: true,
      platform: 'node',
      target: 'node20',
      outdir: folders.programs,
      entryNames: '[name]',
      sourcemap: 'linked',
      logLevel: 'warning',
      loader: { '.png': 'dataurl' },
      external: ['electron', 'vite', '@playwright/test'],
      plugins: [shapesForEsbuild()],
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
    await build({ logLevel: 'warn', build: { emptyOutDir: false } })
  },
}

/** A running client may still ask for the files that it was started with: those of earlier builds stay for an hour. */
function removeOldFiles(/** @type {string} */ folder) {
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    const path = `${entry.parentPath}/${entry.name}`
    // a copied file may keep the time of its original; this one tells when it came here
    if (entry.isFile() && Date.now() - statSync(path).ctimeMs > HOUR) rmSync(path)
  }
}

mkdirSync('dist', { recursive: true })
try {
  const what = process.argv[2] === 'page' ? 'page' : 'programs'
  await builds[what]()
  removeOldFiles(folders[what])
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
}
