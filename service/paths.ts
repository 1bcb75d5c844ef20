import { merge } from 'es-toolkit'
import shapes from 'virtual:contract-shapes'
import { apiConfig } from '../app/core/endpoints'
import type { Shape } from '../app/core/api/shape'
import type { Endpoint, Endpoints } from './endpoint'

/** Key → path as a request names it after `/api/`, from the client's own table. */
const paths = new Map(Object.entries(apiConfig).map(([key, address]) => [key, new URL(address, 'http://host').pathname]))

/** An endpoint, and what its answer holds by the contracts of all keys that ask it. */
export interface Served { endpoint: Endpoint, shape?: Shape }

function shapeOf(name: string): Shape | undefined {
  const [key = ''] = name.split('/')
  const path = paths.get(key)
  const contracts = [...paths].filter(([, at]) => at === path).map(([other]) => shapes[other]).filter(contract => contract !== undefined)
  if (!contracts.length) return undefined
  return contracts.reduce<Record<string, Shape>>((all, { body, ...usual }) => merge(all, typeof body === 'object' ? body : usual), { code: 'n', msg: 's' })
}

function pathOf(name: string): string {
  const [key = '', ...tail] = name.split('/')
  return [...paths.get(key)?.split('/') ?? [key], ...tail].filter(Boolean).join('/')
}

/** The endpoints of all subjects by their paths. Throws when two claim the same one, since either would hide the other. */
export function byPath(subjects: Record<string, Endpoints>): Record<string, Served> {
  const served: Record<string, Served> = {}
  const claims = new Map<string, string>()
  for (const [subject, endpoints] of Object.entries(subjects)) {
    for (const [name, endpoint] of Object.entries<Endpoint | undefined>(endpoints)) {
      const path = pathOf(name)
      if (claims.has(path)) throw new Error(`${path} is served twice: by ${claims.get(path)} and by ${name} in ${subject}`)
      claims.set(path, `${name} in ${subject}`)
      if (endpoint) served[path] = { endpoint, shape: shapeOf(name) }
    }
  }
  return served
}
