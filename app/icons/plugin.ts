import { readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'
import { packagedIcons, type PackagedIcon } from './packaged.ts'

const folder = fileURLToPath(new URL('.', import.meta.url))
const { resolve } = createRequire(import.meta.url)

/** Splits an SVG file into the attributes of its root, without those that a symbol doesn't need, and its shapes. */
function readShapes(file: string) {
  const [, root = '', shapes = ''] = /<svg([^>]*)>(.*)<\/svg>/s.exec(readFileSync(file, 'utf8')) ?? []
  return {
    root: root.replace(/\s*xmlns="[^"]*"/, '').trim(),
    shapes: shapes.replace(/\s+/g, ' ').replace(/ ?(\/?>) ?/g, '$1').trim(),
  }
}

/** All icons share one document, so the ids inside a drawing begin with the icon's own. */
function symbol(name: string, root: string, shapes: string) {
  const own = shapes.replace(/( id="|url\(#|href="#)/g, `$1icon-${name}_`)
  return `<symbol id="icon-${name}" ${root}>${own}</symbol>`
}

function drawnIcon(file: string) {
  const { root, shapes } = readShapes(folder + file)
  return symbol(file.slice(0, -'.svg'.length), root, shapes)
}

function packagedIcon([name, { file, side, paint }]: [string, PackagedIcon]) {
  const { shapes } = readShapes(resolve(file))
  return symbol(name, `viewBox="0 0 ${side} ${side}" ${paint}`, `<g transform="scale(${+(side / 24).toFixed(4)})">${shapes}</g>`)
}

/** One symbol for each icon of this folder and of the table of packaged ones. */
export function iconSymbols(): string[] {
  const drawn = readdirSync(folder).filter(file => file.endsWith('.svg'))
  return [...drawn.map(drawnIcon), ...Object.entries(packagedIcons).map(packagedIcon)]
}

/** Writes the icons into the page itself: they are there before the first script runs, and cost it nothing. */
export function iconSprite(): Plugin {
  return {
    name: 'icon-sprite',
    transformIndexHtml: () => [{
      tag: 'svg',
      // not `display: none`, which would switch off gradients and masks
      attrs: { 'width': '0', 'height': '0', 'style': 'position: absolute', 'aria-hidden': 'true' },
      children: iconSymbols().join(''),
      injectTo: 'body',
    }],
    handleHotUpdate({ file, server }) {
      if (file.startsWith(folder)) server.ws.send({ type: 'full-reload' })
    },
  }
}
