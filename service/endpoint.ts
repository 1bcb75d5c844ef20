import type { ApiKey, BesideOf, Contracts, DataOf, ReplyOf } from '../app/core/api'
import type { Params } from './params'

/** What an endpoint knows besides its parameters. */
export interface Context {
  /** The second of the request. */
  now: number
  /** Where the service stands, for the addresses in its answers: `http://localhost:4100`. */
  origin: string
  /** The login token from the header; empty for none. */
  token: string
  method: string
  /** What follows the path of an endpoint whose name ends in `/*`. */
  tail: string
}

/** A body that is sent as it stands: for a contract with a `body`, and for what has no contract. */
export class Whole<Body> {
  constructor(readonly body: Body) {}
}

/** An answer with members beside its `data`. */
export const beside = <Data, More>(data: Data, more: More) => new Whole({ code: 200, msg: '成功', data, ...more })

/** For the older endpoints, which take the login as a parameter and know no header. */
export const withToken = (params: Params<'token'>, context: Context): Context => ({ ...context, token: params.text('token') })

/** The parameters of an endpoint, by the names that its contract sends. */
export type ParamsOf<Key extends ApiKey> = Params<Contracts[Key] extends { sends: infer Sends } ? keyof Sends & string : never>

type AnswerOf<Key extends ApiKey> =
  Contracts[Key] extends { body: infer Body } ? Whole<Body> : keyof BesideOf<Key> extends never ? DataOf<Key> : Whole<ReplyOf<Key>>

/** Returns the `data` of the answer, or a `Whole` one. Throws a `Refusal` to turn the request down. */
export type Endpoint = (params: Params<string>, context: Context) => unknown

/**
 * Key of a contract → endpoint. Of keys that share a path, one is served.
 * Segments may follow the key, and `*` takes everything below: `'usdtprice/*'`, `'coinAnnounce/coin/*'`.
 * What the client has no key for stands under its path, after `/api`: `'/config/ip'`.
 */
export type Endpoints =
  & { [Key in ApiKey as Key | `${Key}/${string}`]?: (params: ParamsOf<Key>, context: Context) => AnswerOf<Key> }
  & Record<`/${string}`, Endpoint>

export const coinLogo = (context: Context, file: string) => `${context.origin}/static/logo/1/${file}`
export const exchangeLogo = (context: Context, file: string) => `${context.origin}/static/logo/2/${file}`
