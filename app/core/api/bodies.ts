// Answers that don't keep to the envelope are put into it here, so that no caller has to know.
import type { ApiKey, Contracts } from '.'
import type { Endpoint } from '../endpoints'

type Body = Record<string, unknown>
type Mend = (body: Body) => Body

const isBody = (value: unknown): value is Body => typeof value === 'object' && value !== null

/** The body itself is the data. A refusal still comes with its code. */
const bare: Mend = body => ({ code: body.code ?? 200, msg: body.msg, data: body })

/** The DApp service has an envelope of its own, in which 0 is success. */
const dapp: Mend = ({ ErrorCode, Data }) => ({ code: ErrorCode === 0 ? 200 : 500, data: Data })

/** A submission is taken unless its `Error` is -1, or it was refused before it was read. A list is no answer. */
const submitted: Mend = body => Array.isArray(body) ? body : { code: body.Error === -1 || Number(body.code) >= 400 ? 500 : 200, data: null }

/** The rating firm's success is 30. Any other code says that it has nothing on the coin, which is an answer too. */
const rated: Mend = ({ code, data }) => ({ code: 200, data: Number(code) === 30 && isBody(data) ? data : {} })

/** What brings figures, a list or a chart's `value` counts whatever code comes with it. */
const anyFigures: Mend = body => isBody(body.data) ? { ...body, code: 200 } : body
const anyList: Mend = body => isBody(body.data) && [body.data, body.data.list].some(Array.isArray) ? { ...body, code: 200 } : body
const anyValue: Mend = body => bare(typeof body.value === 'string' ? { ...body, code: 200 } : body)

/** A refusal may give its reason under another name. */
const anyReason: Mend = body => ({ ...body, msg: body.msg || body.message })

/** A contract with a `body` doesn't compile without its line here. */
type WithBody = { [Key in ApiKey]: Contracts[Key] extends { body: unknown } ? Key : never }[ApiKey]

const mends: Partial<Record<Endpoint, Mend>> & Record<WithBody, Mend> = {
  coinCharData: anyValue,
  coinFutures: anyList,
  coinHolders: anyReason,
  coinrisefall: anyList,
  commonNotice: anyList,
  commonTutorial: anyList,
  conceptDetal: anyList,
  concepthot: anyList,
  dappInfo: dapp,
  dappList: dapp,
  dappsubmit: submitted,
  defiAnchoredAssetsList: anyList,
  defiMiningList: anyList,
  defiProposalCoinInfo: anyFigures,
  defiProposalInfo: anyFigures,
  defiWorthList: anyList,
  exchange_ieo: anyFigures,
  exchange_minimg: anyFigures,
  exchangeVolChart: bare,
  global: anyFigures,
  newHotSearch: anyList,
  qov_news_list: anyList,
  qov_toutiao2: anyList,
  qov_zb_gg2: anyList,
  rankingCoinvol: anyList,
  rankingConcept: anyList,
  searchAd: anyList,
  searchPage: bare,
  selectEcologyScoreHistory: rated,
  selectLevelInfo: rated,
  sideConcept: bare,
  v2searchList: anyList,
  zvkExchangeNotice: anyList,
}

/** What an endpoint answered, in the usual envelope if it has a way into it. */
export function mended(endpoint: Endpoint, body: unknown): unknown {
  const mend = mends[endpoint]
  return mend && isBody(body) ? mend(body) : body
}
