// How quick the client is: medians of several runs, each beside what the same run measured for comparison.
// `npm run bench -- NAME [NAME…]` runs only those parts.
import { runProgram, UserError } from '../shell/user-error'
import { benchHidden } from './bench/hidden'
import { benchPage } from './bench/page'
import { benchRoutes } from './bench/routes'
import { benchStart } from './bench/start'

const parts = new Map([['start', benchStart], ['page', benchPage], ['routes', benchRoutes], ['hidden', benchHidden]])

function partOf(name: string) {
  const part = parts.get(name)
  if (!part) throw new UserError(`There is no part "${name}", only ${[...parts.keys()].join(', ')}.`)
  return part
}

await runProgram(async () => {
  const names = process.argv.slice(2)
  for (const part of names.length ? names.map(partOf) : parts.values()) await part()
  process.exit()
})
