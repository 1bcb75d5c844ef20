import { rowsOf } from '@/core/api/envelope'
import { useReply } from '@/core/use-reply'
import { coinsOf } from './coins'

/** The ten coins that are searched for most. */
export const useHotCoins = () => useReply(call => call('hotSearchList', { page: 1, pagesize: 10 }), {
  read: rows => coinsOf(rowsOf(rows).map(row => ({ ...row, symbol: row.name, name: row.fullname, price: row.current_price_usd }))),
})
