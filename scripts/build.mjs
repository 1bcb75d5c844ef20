// Makes one of the builds: `programs` (shell, service and the commands) or `page`.
import { mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { relative } from 'node:path'
import { shapesForEsbuild } from './contract-shapes.mjs'
import { signatureOf, stampOf } from './prepare.mjs'

const HOUR = 3_600_000

const folders = { programs: 'dist/shell', page: 'dist/renderer' }

/** A folder of which a build takes every file: a new one changes the folder itself. */
const allIn = (/** @type {string} */ folder) =>
  [folder, ...readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(name => `${folder}/${name}`)]

/** Each returns the files that it took, packages and made-up modules among them. */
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
      metafile: true,
      define: { 'import.meta.env.PROD': 'false' },
      plugins: [shapesForEsbuild()],
    }
    const results = await Promise.all([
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
    return ['scripts', ...allIn('app/core/api'), ...results.flatMap(({ metafile }) => Object.keys(metafile?.inputs ?? {}))]
  },

  async page() {
    const { build } = await import('vite')
    /** @type {string[]} */
    const sources = []
    await build({
      logLevel: 'warn',
      build: { emptyOutDir: false },
      plugins: [{
        name: 'sources',
        configResolved: ({ configFile = '', configFileDependencies }) => { sources.push(configFile, ...configFileDependencies) },
        generateBundle() { sources.push(...this.getModuleIds()) },
      }],
    })
    // a sheet names pictures and other sheets, which are no modules
    const named = allIn('app').filter(file => /\.(css|svg|png)$/.test(file))
    return [...allIn('app/public'), ...allIn('app/icons'), ...allIn('app/core/api'), ...named, ...sources]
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

/** Writes down what a build was made from. What was written meanwhile may have come too late for it: that build is stale already. */
function stamp(/** @type {'programs' | 'page'} */ what, /** @type {string[]} */ taken, /** @type {number} */ started) {
  const own = taken.map(file => relative('', file.split('?')[0] ?? '')).filter(file => file && !/\0|node_modules|^\.\.|:/.test(file))
  const sources = [...new Set([...own, 'package-lock.json', 'scripts/build.mjs', 'scripts/contract-shapes.mjs'])].sort()
  const isWhole = sources.every(source => statSync(source).mtimeMs < started)
  writeFileSync(stampOf(what), JSON.stringify({ signature: isWhole && signatureOf(sources), sources }))
}

mkdirSync('dist', { recursive: true })
try {
  const what = process.argv[2] === 'page' ? 'page' : 'programs'
  const started = Date.now()
  stamp(what, await builds[what](), started)
  removeOldFiles(folders[what])
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
}
