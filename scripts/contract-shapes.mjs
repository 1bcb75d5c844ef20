// Reads the contracts of the endpoints, which are types alone, into data: what each member of a reply is.
// The page makes replies right by it, the stand-in makes them as untidy as a contract allows.
import { readdirSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { isDeepStrictEqual } from 'node:util'

/** @typedef {import('../app/core/api/shape').Shape} Shape */

const folder = fileURLToPath(new URL('../app/core/api/', import.meta.url))

const NAME = 'virtual:contract-shapes'

const writeModule = async () => `export default JSON.parse(${JSON.stringify(JSON.stringify(await readShapes()))})`

/** The shapes as a module for the page. */
export const shapesForVite = /** @type {() => import('vite').Plugin} */ (() => ({
  name: 'contract-shapes',
  resolveId: { filter: { id: new RegExp(NAME) }, handler: () => `\0${NAME}` },
  load: {
    filter: { id: new RegExp(NAME) },
    handler() {
      for (const file of readdirSync(folder)) this.addWatchFile(folder + file)
      return writeModule()
    },
  },
}))

/** The same for the programs. */
export const shapesForEsbuild = /** @type {() => import('esbuild').Plugin} */ (() => ({
  name: 'contract-shapes',
  setup(build) {
    build.onResolve({ filter: new RegExp(NAME) }, () => ({ path: NAME, namespace: NAME }))
    build.onLoad({ filter: /./, namespace: NAME }, async () => ({ contents: await writeModule() }))
  },
}))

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
