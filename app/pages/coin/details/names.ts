import { coinPath } from '@/components/coins/coin'
import { coinTitle, type CoinRecord } from '../record'

type Names = Pick<CoinRecord, 'symbol' | 'name' | 'name_zh'>

export const ROAD_MAP = '发展历程和路线'

/** A coin as a heading names it: BTC-比特币. */
export const shortTitle = (coin?: Names) => [coin?.symbol, coin?.name_zh || coin?.name].filter(Boolean).join('-')

/** The way back to a coin's page, once its names are known. */
export const wayToCoin = (code: string, coin?: Names) => coin?.symbol ? [{ text: coinTitle(coin), to: coinPath(code) }] : []

/** The way to a coin's road map. */
export const wayToRoadMap = (code: string, coin?: Names) => ({ above: wayToCoin(code, coin), here: coin?.symbol ? coinTitle(coin, '') + ROAD_MAP : '' })
