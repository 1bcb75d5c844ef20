// Reads the contracts of the endpoints, which are types alone, into data: what each member of a reply is.
// The page makes replies right by it, the stand-in makes them as untidy as a contract allows.
import { readdirSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { isDeepStrictEqual } from 'node:util'

/** @typedef {import('../app/core/api/shape').Shape} Shape */

const folder = fileURLToPath(new URL('../app/core/api/', import.meta.url))

const NAME = 'virtual:contract-shapes'
/** What the page loads before its first answer. */
const BRIEF = `${NAME}/brief`

const writeModule = (/** @type {object} */ content) => `export default JSON.parse(${JSON.stringify(JSON.stringify(content))})`

/** The shapes as modules for the page. */
export const shapesForVite = /** @type {() => import('vite').Plugin} */ (() => ({
  name: 'contract-shapes',
  resolveId: { filter: { id: new RegExp(`^${NAME}`) }, handler: id => `\0${id}` },
  load: {
    filter: { id: new RegExp(NAME) },
    async handler(id) {
      for (const file of readdirSync(folder)) this.addWatchFile(folder + file)
      const shapes = await readShapes()
      return writeModule(id.endsWith(BRIEF) ? inBrief(shapes) : shapes)
    },
  },
}))

/** The same for the programs. */
export const shapesForEsbuild = /** @type {() => import('esbuild').Plugin} */ (() => ({
  name: 'contract-shapes',
  setup(build) {
    build.onResolve({ filter: new RegExp(NAME) }, () => ({ path: NAME, namespace: NAME }))
    build.onLoad({ filter: /./, namespace: NAME }, async () => ({ contents: writeModule(await readShapes()) }))
  },
}))

/** Whether a member can have a kind by its name alone. */
const isNamed = (/** @type {string} */ name) => !/^(\*|\d+)$/.test(name)

/**
 * A third of the shapes: a figure or text whose name mostly means the same is told once, by that name. What may be missing isn't told.
 * @param {Record<string, Shape>} shapes
 */
function inBrief(shapes) {
  /** @type {Record<string, Record<string, number>>} How often a name has each kind. */
  const uses = {}
  /** @type {(shape: Shape) => void} */
  function count(shape) {
    if (typeof shape === 'string') return
    for (const [name, member] of Object.entries(shape)) {
      if (typeof member === 'string' && isNamed(name)) (uses[name] ??= {})[member.charAt(0)] = (uses[name]?.[member.charAt(0)] ?? 0) + 1
      else count(member)
    }
  }
  count(shapes)
  const kinds = Object.fromEntries(Object.entries(uses).map(([name, counts]) => [name, Object.entries(counts).sort(([, one], [, other]) => other - one)[0]?.[0] ?? '']))

  /** @type {(shape: Shape) => Shape} */
  function rest(shape) {
    if (typeof shape === 'string') return shape.charAt(0)
    if (Array.isArray(shape)) return [rest(shape[0] ?? ''), ...shape.slice(1)]
    return Object.fromEntries(Object.entries(shape).map(([name, member]) => /** @type {const} */ ([name, rest(member)])).filter(([name, member]) => member !== kinds[name]))
  }
  const namesOf = (/** @type {string} */ kind) => Object.keys(kinds).filter(name => kinds[name] === kind).join(' ')
  return { names: { n: namesOf('n'), s: namesOf('s'), b: namesOf('b') }, shapes: rest(shapes) }
}

/** The shapes of all contracts, by their keys. */
async function readShapes() {
  // slow to load, and not needed where nothing is built
  const { default: ts } = await import('typescript')
  const program = ts.createProgram([`${folder}index.ts`], {
    strict: true,
    skipLibCheck: true,
    target: ts.ScriptTarget.ES2023,
    module: ts.ModuleKind.ESNext,
    moduleResolution: ts.ModuleResolutionKind.Bundler,
    types: [],
  })
  const letters = /** @type {const} */ ([[ts.TypeFlags.NumberLike, 'n'], [ts.TypeFlags.StringLike, 's'], [ts.TypeFlags.BooleanLike, 'b']])
  const checker = program.getTypeChecker()
  const module = checker.getSymbolAtLocation(program.getSourceFile(`${folder}index.ts`) ?? fail('no contracts'))
  const contracts = checker.getExportsOfModule(module ?? fail('no contracts')).find(({ name }) => name === 'Contracts')

  /** @type {(type: import('typescript').Type, mark?: string) => Shape} */
  function shapeOf(type, mark = '') {
    const types = (type.isUnion() ? type.types : [type]).filter(one => !(one.flags & (ts.TypeFlags.Null | ts.TypeFlags.Undefined)))
    const list = types.find(one => checker.isArrayType(one))
    if (list) return [shapeOf(itemOf(list)), ...mark]
    const records = types.filter(one => one.flags & (ts.TypeFlags.Object | ts.TypeFlags.Intersection))
    if (records.length) return records.map(record => checker.isTupleType(record) ? placesOf(record) : membersOf(record)).reduce(together)
    const kinds = new Set(types.map(one => letters.find(([flags]) => one.flags & flags)?.[1]))
    const [kind = ''] = kinds.size === 1 ? kinds : []
    return kind + mark
  }

  /** @type {(list: import('typescript').Type) => import('typescript').Type} */
  const itemOf = list => checker.getTypeArguments(/** @type {import('typescript').TypeReference} */ (list))[0] ?? fail('a list of nothing')

  /** @type {(tuple: import('typescript').Type) => Record<string, Shape>} */
  function placesOf(tuple) {
    const { target } = /** @type {import('typescript').TupleTypeReference} */ (tuple)
    return Object.fromEntries(checker.getTypeArguments(/** @type {import('typescript').TypeReference} */ (tuple)).map((type, place) =>
      [(target.elementFlags[place] ?? 0) & ts.ElementFlags.Variable ? '*' : place, shapeOf(type)]))
  }

  /** @type {(record: import('typescript').Type) => Record<string, Shape>} */
  function membersOf(record) {
    const named = checker.getPropertiesOfType(record).map(member =>
      [member.name, shapeOf(checker.getTypeOfSymbol(member), member.flags & ts.SymbolFlags.Optional ? '?' : '')])
    return Object.fromEntries([...named, ...checker.getIndexInfosOfType(record).map(({ type }) => ['*', shapeOf(type)])])
  }

  return Object.fromEntries(checker.getPropertiesOfType(checker.getDeclaredTypeOfSymbol(contracts ?? fail('no contracts'))).map((contract) => {
    const reply = membersOf(checker.getTypeOfSymbol(contract))
    delete reply.sends
    return [contract.name, reply]
  }))
}

/**
 * One record or the other: a member on which they differ is taken as it comes.
 * @type {(one: Record<string, Shape>, other: Record<string, Shape>) => Record<string, Shape>}
 */
const together = (one, other) => ({
  ...one, ...Object.fromEntries(Object.entries(other).map(([name, shape]) => [name, isDeepStrictEqual(one[name] ?? shape, shape) ? shape : ''])),
})

/** @type {(words: string) => never} */
function fail(words) {
  throw new Error(words)
}
