// Trade of coins against money, over the counter.
import type { List } from './envelope'

export interface OtcExchangeRow {
  /** Its code. */
  platform: string
  platform_name: string
  logo: string
  /** Grade and popularity, 0 to 10. */
  tarvolin?: number
  hotindex?: number
  /** In US dollars. */
  assets?: number
  /** How many coins it trades, and how many merchants buy and sell them. */
  otc_count?: number
  market_buyer_count?: number
  market_seller_count?: number
  /** Addresses of icons. */
  payment_methods?: List<string>
}

export interface OtcCoin {
  code: string
  logo: string
  /** Its symbol. */
  native_name: string
  /** Whose price this is. */
  platform_name: string
  /** In yuan. */
  price?: number
  /** In per cent. */
  premium_rate?: number
  index_prices?: List<readonly [time: number, price: number]>
  /** It gets a card. */
  isdisplay?: boolean
}

export interface Otc {
  otcExchangeDetail: { data: { exchanges: List<OtcExchangeRow>, coins: List<OtcCoin> } }
}
