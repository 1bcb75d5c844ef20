import { readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { fileURLToPath } from 'node:url'
import { normalizePath, type Plugin } from 'vite'
import { packagedIcons, type PackagedIcon } from './packaged.ts'

const folder = fileURLToPath(new URL('.', import.meta.url))
const { resolve } = createRequire(import.meta.url)

interface Drawing {
  viewBox: string
  /** What the root says of colours and lines. */
  paint: string
  shapes: string
}

function readDrawing(file: string): Drawing {
  const [, root = '', content = ''] = /<svg([^>]*)>(.*)<\/svg>/s.exec(readFileSync(file, 'utf8')) ?? []
  const [viewBoxText = '', viewBox = ''] = /viewBox="([^"]*)"/.exec(root) ?? []
  return {
    viewBox,
    paint: root.replace(viewBoxText, '').replace(/xmlns="[^"]*"/, '').trim(),
    shapes: content.replace(/<title>.*?<\/title>/, '').replace(/\s+/g, ' ').replace(/ ?(\/?>) ?/g, '$1').trim(),
  }
}

/** All icons share one document, so the ids inside a drawing begin with the icon's own. */
function symbol(name: string, { viewBox, paint, shapes }: Drawing) {
  const own = shapes.replace(/( id="|url\(#|href="#)/g, `$1icon-${name}_`)
  return `<symbol id="icon-${name}" viewBox="${viewBox}" ${paint}>${own}</symbol>`
}

const drawnIcon = (file: string) => symbol(file.slice(0, -'.svg'.length), readDrawing(folder + file))

function packagedIcon([name, { file, side, paint, inset = 0, ground = '' }]: [string, PackagedIcon]) {
  const { viewBox, shapes } = readDrawing(resolve(file))
  const scale = (side - 2 * inset) / Number(viewBox.split(' ')[2])
  const place = `${inset ? `translate(${inset} ${inset})` : ''}scale(${+scale.toFixed(4)})`
  return symbol(name, { viewBox: `0 0 ${side} ${side}`, paint, shapes: `${ground}<g transform="${place}">${shapes}</g>` })
}

/** One symbol for each icon of this folder and of the table of packaged ones. */
function iconSymbols(): string[] {
  const drawn = readdirSync(folder).filter(file => file.endsWith('.svg'))
  return [...drawn.map(drawnIcon), ...Object.entries(packagedIcons).map(packagedIcon)]
}

/**
 * The sheet that every `#icon-…` reference draws from. Its symbols take no part in the page's layout;
 * gradients and masks must, else they paint nothing.
 */
export function iconSheet(): string {
  const symbols = iconSymbols().join('')
  const effects = /<(linearGradient|mask|clipPath) .*?<\/\1>/g
  return `${symbols.match(effects)?.join('') ?? ''}<svg display="none">${symbols.replace(effects, '')}</svg>`
}

/** Writes the icons into the page itself: they are there before the first script runs, and cost it nothing. */
export function iconSprite(): Plugin {
  return {
    name: 'icon-sprite',
    // the bundler sees none of these packages' files
    api: { drawings: () => Object.values(packagedIcons).map(({ file }) => resolve(file)) },
    transformIndexHtml: () => [{
      tag: 'svg',
      attrs: { 'width': '0', 'height': '0', 'style': 'position: absolute', 'aria-hidden': 'true' },
      children: iconSheet(),
      injectTo: 'body',
    }],
    handleHotUpdate({ file, server }) {
      if (file.startsWith(normalizePath(folder))) server.ws.send({ type: 'full-reload' })
    },
  }
}
