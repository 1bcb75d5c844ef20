/*
 * Loads the coins with the highest record prices and declares the columns of their table.
 * useRecordPrices asks for one page of 100 rows, recordCoin extends each into a coin with its
 * records, and recordColumns reads those fields.
 */
import { coinOfRanking, type Coin } from '@/components/coins/coin'
import { coinColumns as c, inUnit } from '@/components/coins/columns'
import type { Column } from '@/components/table/column'
import { rowsOf } from '@/core/api/envelope'
import type { CoinRankRow } from '@/core/api/rankings'
import { useHeadTexts } from '@/core/head-texts'
import { useReply } from '@/core/use-reply'

/** A coin with the highest and the lowest price that it ever had. */
interface RecordCoin extends Coin {
  high?: number
  highTime?: string
  low?: number
  lowTime?: string
  /** Change since the highest price, in per cent. */
  drop?: number
}

/**
 * The ranking's own coin is spread first, so place and leads set here win. The place is the
 * position in this reply, counted from 1.
 */
const recordCoin = (row: CoinRankRow, place: number): RecordCoin => ({
  ...coinOfRanking(row),
  place: place + 1,
  leads: false,
  high: row.high_price,
  highTime: row.high_time,
  low: row.low_price,
  lowTime: row.low_time,
  drop: row.drop_ath,
})

/**
 * The price column is copied with the kind 'amount' in place of its own. A missing time shows as
 * an empty text, but is handed to sorting as undefined. The drop has no sort.
 */
export const recordColumns: Column<RecordCoin>[] = [
  c.place,
  c.name,
  { ...c.price, kind: 'amount' },
  { title: inUnit('历史高位'), width: 120, align: 'right', kind: 'amount', value: coin => coin.high, sort: coin => coin.high },
  { title: '高位时间', width: 115, align: 'right', kind: 'text', value: coin => coin.highTime ?? '', sort: coin => coin.highTime },
  { title: inUnit('历史低位'), width: 120, align: 'right', kind: 'amount', value: coin => coin.low, sort: coin => coin.low },
  { title: '低位时间', width: 115, align: 'right', kind: 'text', value: coin => coin.lowTime ?? '', sort: coin => coin.lowTime },
  { title: 'ATH跌幅', width: 90, align: 'right', kind: 'change', value: coin => coin.drop },
]

/** The hundred coins with the highest prices ever. */
export function useRecordPrices() {
  // Sets the head texts of the page under the key 'ath', apart from the request and its outcome.
  useHeadTexts('ath')
  return useReply(
    call => call('currenciesList', { page: 1, pagesize: 100, asc: '2', sortfield: 'high_price' }),
    { read: rows => rowsOf(rows).map(recordCoin) },
  )
}
