// Lists of exchanges. Amounts are in US dollars, changes in per cent.
import type { List, PageSize } from './envelope'

interface Figures {
  name: string
  logo: string
  change_volumn?: number
  assets_usd?: number
  pairnum?: number
  /** The turnover of seven days, joined by ",". */
  kline_data?: string
  /** Grade and popularity, 0 to 10. */
  tarvolin?: number
  hotindex?: number
  /** 4 many users complain, 16 it has stopped. */
  risk_level: number
  tradeurl?: string
}

export interface RankedExchangeRow extends Figures {
  /** Its code. */
  id: string
  volumn?: number
  /** From 999999 on there is none; above that it takes no part in the ranking. */
  rank: number
}

export interface FollowedExchangeRow extends Figures { code: string, volume?: number }

export interface OlderFollowedExchangeRow {
  code: string
  name: string
  logo: string
  vol?: number
  tradepair_count?: number
  country_name?: string
  /** Kinds of trading. */
  tags?: List<{ code: string }>
  /** 0 to 5, in halves. */
  star?: number
}

export interface ViewedExchangeRow { platform: string, platform_name: string, logo: string, volume?: number, risk_level: number }

export type ExchangeOrder = 'tarvolin' | 'volume' | 'change' | 'assets' | 'pairs' | 'hot'
export type TradingType = 'all' | 'spot' | 'futures' | 'fiat' | 'otc'

/** `area` is the id of a country, empty for all; `isinnovation` 0 leaves out the small exchanges. `token` is empty without a login. */
interface RankingQuery extends PageSize { token: string, isinnovation: 0 | 1, type: TradingType, area: string }

export interface ExchangeLists {
  exchangeList_v2: { sends: RankingQuery & { sort_type: ExchangeOrder, asc: 1 }, data: List<RankedExchangeRow>, maxpage: number }
  exchangeList: { sends: RankingQuery, data: List<RankedExchangeRow>, maxpage: number }
  exchangeCountryList: { sends: { isinnovation: 0 | 1 }, data: List<{ id: string, name: string, count: number }> }
  /** `pairs` holds codes of exchanges, joined by "#". */
  history_exchange: { sends: { pairs: string }, data: List<ViewedExchangeRow> }
  user_exchangeList_v2: { sends: PageSize & { token: string }, data: List<FollowedExchangeRow> }
  userExchange: { sends: PageSize & { token: string }, data: List<OlderFollowedExchangeRow> }
}
