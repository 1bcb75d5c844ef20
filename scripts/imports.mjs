// Who may import from whom inside `app/`.
import { dirname, relative, resolve, sep } from 'node:path'

const app = resolve(import.meta.dirname, '../app')

/** Lowest first: a file imports from its own layer and the ones before it. */
const layers = ['core', 'store', 'components', 'layouts', 'pages', 'router']

/** The layer that a file lies in, and its folder there; empty for a file at the layer's top. */
export function placeOf(/** @type {string} */ file) {
  const [layer = '', folder = '', ...below] = relative(app, file).split(sep)
  return { layer, folder: below.length ? folder : '' }
}

/** The file that an import means; nothing for a package. */
export function targetOf(/** @type {string} */ file, /** @type {string} */ source) {
  if (source.startsWith('@/')) return resolve(app, source.slice(2))
  return source.startsWith('.') ? resolve(dirname(file), source) : undefined
}

/** What is wrong with an import, if anything. */
export function faultOf(/** @type {string} */ file, /** @type {string} */ source) {
  const target = targetOf(file, source)
  if (!target) return undefined
  const [from, to] = [placeOf(file), placeOf(target)]
  if (layers.includes(from.layer) && layers.indexOf(to.layer) > layers.indexOf(from.layer)) return `${from.layer} is below ${to.layer}.`
  const isOtherFamily = from.layer === 'pages' && to.layer === 'pages' && to.folder && to.folder !== from.folder
  return isOtherFamily ? `This belongs to the family ${to.folder}: what two families need moves to components.` : undefined
}

/** @type {import('eslint').Rule.RuleModule} */
export const oneWayImports = {
  create(context) {
    function check(/** @type {{ source?: import('estree').Node | null }} */ { source }) {
      const message = source?.type === 'Literal' && faultOf(context.filename, String(source.value))
      if (source && message) context.report({ node: source, message })
    }
    return { ImportDeclaration: check, ImportExpression: check, ExportNamedDeclaration: check, ExportAllDeclaration: check }
  },
}
