import type { Params } from './params'

/** What an endpoint knows besides its parameters. */
export interface Context {
  /** The second of the request. */
  now: number
  /** Where the service stands, for the addresses in its answers: `http://localhost:4100`. */
  origin: string
  /** The login token that came along; empty for none. */
  token: string
  method: string
  /** What follows the path of an endpoint whose name ends in `/*`. */
  tail: string
}

/** Returns the `data` of the answer, or a `Whole` one. Throws a `Refusal` to turn the request down. */
export type Endpoint = (params: Params, context: Context) => unknown

/** Path after `/api/`, letter case kept → endpoint. One that ends in `/*` takes everything below. */
export type Endpoints = Record<string, Endpoint>

/** An answer that has more than `data`, or an envelope of its own. */
export class Whole {
  constructor(readonly body: unknown) {}
}

/** An answer with members beside its `data`. */
export function beside(data: unknown, more: object): Whole {
  return new Whole({ code: 200, msg: '成功', data, ...more })
}

export const coinLogo = (context: Context, file: string) => `${context.origin}/static/logo/1/${file}`
export const exchangeLogo = (context: Context, file: string) => `${context.origin}/static/logo/2/${file}`
