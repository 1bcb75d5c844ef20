// Makes one of the builds: `programs` (shell, service and the commands) or `page`.
import { mkdirSync, readdirSync, statSync, unlinkSync, writeFileSync } from 'node:fs'
import { cp, rm } from 'node:fs/promises'
import { relative } from 'node:path'
import { shapesForEsbuild } from './contract-shapes.mjs'
import { packagesOf, writeLicences } from './licences.mjs'
import { signatureOf, stampOf } from './prepare.mjs'

const HOUR = 3_600_000

const folders = { programs: 'shell', page: 'renderer' }

/** What users get: the last build alone, and of it only what the client needs. The commands run beside it, on a copy among earlier files. */
const CLIENT = 'dist/client'

/** A folder of which a build takes every file: a new one changes the folder itself. */
const allIn = (/** @type {string} */ folder) =>
  [folder, ...readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(name => `${folder}/${name}`)]

/** Whether the client runs on the stand-in service. Beside a real one that has no place in what users get, its ready login least of all. */
async function needsStandIn() {
  const { build } = await import('esbuild')
  const { outputFiles } = await build({ entryPoints: ['settings.ts'], bundle: true, format: 'esm', write: false })
  const { settings } = await import(`data:text/javascript,${encodeURIComponent(outputFiles[0]?.text ?? '')}`)
  return settings.service === 'stand-in'
}

/** Each returns the files that it took, made-up modules among them, and of packages those that users get. */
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
      loader: { '.png': 'dataurl' },
      external: ['electron', 'vite', '@playwright/test', ...await needsStandIn() ? [] : ['./service/main.ts']],
      metafile: true,
      define: { 'import.meta.env.PROD': 'false' },
      plugins: [shapesForEsbuild()],
    }
    /** @type {import('esbuild').BuildOptions} */
    const modules = {
      ...common,
      format: 'esm',
      splitting: true,
      chunkNames: '[name]-[hash]',
      // packages in the older module format look for these
      banner: { js: 'import { createRequire as makeRequire } from "node:module"; const require = makeRequire(import.meta.url);' },
    }
    /** @type {import('esbuild').BuildOptions} */
    const scripts = { ...common, format: 'iife', outExtension: { '.js': '.cjs' } }
    const outdir = `${CLIENT}/shell`
    await rm(outdir, { recursive: true, force: true })
    const results = await Promise.all([
      build({ ...modules, entryPoints: ['shell/electron.ts'], outdir }),
      build({ ...scripts, entryPoints: ['shell/preload.ts'], outdir }),
      build({ ...modules, entryPoints: commands.map(file => `scripts/${file}`) }),
      build({ ...scripts, entryPoints: ['shell/preload-chromium.ts'] }),
    ])
    const [program = [], preload = [], ...others] = results.map(({ metafile }) => Object.keys(metafile?.inputs ?? {}))
    return ['scripts', ...allIn('app/core/api'), ...program, ...preload, ...others.flat().filter(file => !file.includes('node_modules'))]
  },

  async page() {
    const { build } = await import('vite')
    /** @type {string[]} */
    const sources = []
    await build({
      logLevel: 'warn',
      plugins: [{
        name: 'sources',
        configResolved({ configFile = '', configFileDependencies, plugins }) {
          sources.push(configFile, ...configFileDependencies, ...plugins.flatMap(({ api }) => api?.drawings?.() ?? []))
        },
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
    if (entry.isFile() && Date.now() - statSync(path).ctimeMs > HOUR) unlinkSync(path)
  }
}

/** Writes down what a build was made from. What was written meanwhile may have come too late for it: that build is stale already. */
function stamp(/** @type {'programs' | 'page'} */ what, /** @type {string[]} */ taken, /** @type {number} */ started) {
  const own = taken.map(file => relative('', file.split('?')[0] ?? '')).filter(file => file && !/\0|node_modules|^\.\.|:/.test(file))
  const sources = [...new Set([...own, 'package-lock.json', 'scripts/build.mjs', 'scripts/contract-shapes.mjs', 'scripts/licences.mjs'])].sort()
  const isWhole = sources.every(source => statSync(source).mtimeMs < started)
  writeFileSync(stampOf(what), JSON.stringify({ signature: isWhole && signatureOf(sources), sources, packages: packagesOf(taken) }))
}

mkdirSync('dist', { recursive: true })
try {
  const what = process.argv[2] === 'page' ? 'page' : 'programs'
  const started = Date.now()
  const sources = await builds[what]()
  await cp(`${CLIENT}/${folders[what]}`, `dist/${folders[what]}`, { recursive: true })
  stamp(what, sources, started)
  writeLicences()
  removeOldFiles(`dist/${folders[what]}`)
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
}
