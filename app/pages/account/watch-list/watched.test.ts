/*
 * Loads a coin and a pair as rows, then checks which channel they listen to and what one push
 * changes in them.
 */
import { expect, test } from 'vitest'
import type { WatchRow } from '@/core/api/watch-list'
import { channelOfWatched, watchedAfter, watchedOf } from './watched'

const coin: WatchRow = {
  code: 'ethereum', coincode: 'ethereum', symbol: 'ETH', market: '', platform: '', platform_name: '', logo: '', title: '',
  price: 3000, last: 3000, volume: 1, amount: 1, high: 3050, low: 2950,
  changerate: 1, changerate_utc8: 2, changerate_utc: 3, show_kline: false, is_refresh: true,
}
/**
 * The platform alone makes this a pair; last then becomes its own price, beside the 3000 dollars
 * it shares with the coin.
 */
const pair = { ...coin, code: 'okex_eth_btc', platform: 'okex', market: 'BTC', last: 0.05 }

test('a coin and a pair each take the dollars of their own push, and the change of its basis alone', () => {
  // The rows start with 1, 2 and 3. The push brings 9 for UTC8, and the other two must stay.
  const changes = { '24H': 1, 'UTC8': 9, 'UTC0': 3 }
  expect(channelOfWatched(watchedOf(coin, 0), 'UTC8')).toBe('ticker:ethereum:utc8')
  // 2900 is below the loaded 3000, hence the move of -1.
  expect(watchedAfter(watchedOf(coin, 0), [0, 2900, 0.04, 9], 'UTC8')).toMatchObject({ price: 2900, ownPrice: undefined, move: -1, changes })
  expect(channelOfWatched(watchedOf(pair, 0), '24H')).toBe('marketticker:okex_eth_btc')
  expect(watchedAfter(watchedOf(pair, 0), [0, 0.06, 3100, 9], 'UTC8')).toMatchObject({ price: 3100, ownPrice: 0.06, move: 1, changes })
})
