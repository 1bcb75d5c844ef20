import type { ApiReply } from './envelope'

/**
 * Key of an endpoint (`../endpoints.ts` has its path) → its contract:
 * - `sends`: the parameters; left out when there are none,
 * - `data`: what a caller gets,
 * - `body`: what the service really sends, where that isn't the usual envelope; `bodies.ts` makes it right,
 * - any other member stands beside `data` in the reply.
 * Every list in a reply is a `List`.
 *
 * What stands here also holds at run time: `shape.ts` makes every reply what its contract says. A `number` is a number or missing,
 * though the service wrote it as text; a flag is a `boolean`. `number | string` is taken as it comes. The stand-in sends what
 * is listed here and nothing else.
 */
export type Contracts =
  & import('./account').Account
  & import('./article-pages').ArticlePages
  & import('./articles').Articles
  & import('./bitcoin-indicators').BitcoinIndicators
  & import('./boards').Boards
  & import('./coin').Coin
  & import('./coin-project').CoinProject
  & import('./coin-side').CoinSide
  & import('./coin-submission').CoinSubmission
  & import('./coin-voices').CoinVoices
  & import('./coin-notices').CoinNotices
  & import('./company').Company
  & import('./comparison').Comparison
  & import('./coin-history').CoinHistory
  & import('./concepts').Concepts
  & import('./dapp-submission').DappSubmissions
  & import('./dapps').Dapps
  & import('./exchange-assets').ExchangeAssets
  & import('./exchange-follow').ExchangeFollow
  & import('./exchange-history').ExchangeHistory
  & import('./exchange-lists').ExchangeLists
  & import('./defi').Defi
  & import('./defi-lists').DefiLists
  & import('./defi-project').DefiProject
  & import('./dex').Dex
  & import('./derivatives').Derivatives
  & import('./exchange-offers').ExchangeOffers
  & import('./futures-data').FuturesData
  & import('./fund').Fund
  & import('./halving').Halving
  & import('./holders').Holders
  & import('./ether').Ether
  & import('./exchange').Exchange
  & import('./exchange-charts').ExchangeCharts
  & import('./exchange-notices').ExchangeNotices
  & import('./exchange-markets').ExchangeMarkets
  & import('./exchange-team').ExchangeTeam
  & import('./kline').Kline
  & import('./hot-points').HotPoints
  & import('./kline-analysis').KlineAnalysis
  & import('./kline-lists').KlineLists
  & import('./large-holdings').LargeHoldings
  & import('./listings').Listings
  & import('./milestones').Milestones
  & import('./mobile-app').MobileApp
  & import('./markets').Markets
  & import('./member').Member
  & import('./news').News
  & import('./nft').Nft
  & import('./orders').Orders
  & import('./otc').Otc
  & import('./overview').Overview
  & import('./proposals').Proposals
  & import('./rankings').Rankings
  & import('./rating').Rating
  & import('./search').Search
  & import('./stable-coins').StableCoins
  & import('./site').Site
  & import('./wallet').Wallet
  & import('./wallets').Wallets
  & import('./watch-list').WatchList
  & import('./wealth').Wealth
  & import('./whole-market').WholeMarket
  & import('./wiki').Wiki

/** The endpoints that can be asked: those with a contract. */
export type ApiKey = keyof Contracts

export type SendsOf<Key extends ApiKey> = Contracts[Key] extends { sends: infer Sends extends object } ? Sends : Record<string, never>
export type DataOf<Key extends ApiKey> = Contracts[Key]['data']
export type BesideOf<Key extends ApiKey> = Omit<Contracts[Key], 'sends' | 'data' | 'body'>
export type ReplyOf<Key extends ApiKey> = ApiReply<DataOf<Key>> & BesideOf<Key>
