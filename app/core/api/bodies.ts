// Answers that don't keep to the envelope are put into it here, so that no caller has to know.
import type { ApiKey, Contracts } from '.'
import type { Endpoint } from '../endpoints'

type Body = Record<string, unknown>
type Mend = (body: Body) => Body

const isBody = (value: unknown): value is Body => typeof value === 'object' && value !== null

/** The body itself is the data. A refusal still comes with its code. */
const bare: Mend = body => ({ code: body.code ?? 200, msg: body.msg, data: body })

/** The DApp service has an envelope of its own, in which 0 is success. */
const dapp: Mend = ({ ErrorCode, Data }) => ({ code: String(ErrorCode) === '0' ? 200 : 500, data: Data })

/** A submission is taken unless its `Error` is -1, or it was refused before it was read. A list is no answer. */
const submitted: Mend = body => Array.isArray(body) ? body : { code: Number(body.Error) === -1 || Number(body.code) >= 400 ? 500 : 200, data: null }

/** The rating firm's success is 30. Any other code says that it has nothing on the coin, which is an answer too. */
const rated: Mend = ({ code, data }) => ({ code: 200, data: Number(code) === 30 && isBody(data) ? data : {} })

/** A contract with a `body` doesn't compile without its line here. */
type WithBody = { [Key in ApiKey]: Contracts[Key] extends { body: unknown } ? Key : never }[ApiKey]

const mends: Record<WithBody, Mend> = {
  coinCharData: bare,
  dappInfo: dapp,
  dappList: dapp,
  dappsubmit: submitted,
  exchangeVolChart: bare,
  searchPage: bare,
  selectEcologyScoreHistory: rated,
  selectLevelInfo: rated,
  sideConcept: bare,
}

/** What an endpoint answered, in the usual envelope if it has a way into it. A refusal may give its reason under another name. */
export function mended(endpoint: Endpoint, body: unknown): unknown {
  if (!isBody(body)) return body
  const mend = Object.entries(mends).find(([key]) => key === endpoint)?.[1]
  return mend ? mend(body) : 'message' in body ? { ...body, msg: body.msg || body.message } : body
}
