// New pairs, sales and mining of an exchange, as its side boxes and its pages both show them.
import { rowsOf, type List } from '@/core/api/envelope'
import type { ExchangeMiningRow, ExchangeSaleRow, ListedPairRow } from '@/core/api/exchange-offers'
import type { ApiReply, Call } from '@/core/request'
import { useEntryChoice } from '@/core/use-kept'
import { useReply } from '@/core/use-reply'

export const SALE_HINT = '首次交易所发售的币种'

/**
 * Turns "btc_usdt" into "BTC/USDT"; only the first underscore is replaced. A row without a
 * symbol_pair keeps an undefined symbol, since the optional call also skips toUpperCase. Places
 * count from 1.
 */
const pairsOf = (rows: List<ListedPairRow>) => rowsOf(rows).map((row, at) => ({
  ...row, place: at + 1, code: row.coincode, symbol: row.symbol_pair?.replace('_', '/').toUpperCase(), fullname: row.native_name || row.name,
}))

/**
 * Gives a sale the price and link names that the shared cells and columns read. An empty
 * native_name falls back to name.
 */
export const salesOf = (rows: List<ExchangeSaleRow>) => rowsOf(rows).map((row, at) => ({
  ...row, place: at + 1, fullname: row.native_name || row.name, price: row.last_usd, link: row.redirect_url,
}))

/**
 * Brings the differently named fields of mining to the same names as a sale. In the pledge list a
 * coin without a symbol turns into an empty array, which flatMap drops, so the pledges hold real
 * texts only.
 */
export const minedOf = (rows: List<ExchangeMiningRow>) => rowsOf(rows).map((row, at) => ({
  ...row, place: at + 1, code: row.coincode, symbol: row.coinsymbol, fullname: row.nativename || row.coinname, price: row.last_usd, link: row.jumpurl,
  pledges: rowsOf(row.pledgelist).flatMap(({ coinsymbol }) => coinsymbol || []),
}))

/**
 * These row types follow the mappers above, so a field renamed there shows up as a type error in
 * the columns.
 */
export type ListedPair = ReturnType<typeof pairsOf>[number]
export type Sale = ReturnType<typeof salesOf>[number]
export type Mined = ReturnType<typeof minedOf>[number]

/**
 * The reply is unpacked to its added_list before the rows are made.
 */
export const useListedPairs = (code: string) => useReply(
  call => call('exchangePaironShell', { platform: code }, { headers: { lan: 'zh-CN' } }),
  { read: ({ added_list }) => pairsOf(added_list) },
)

/** A list in pages. */
export function usePages<Data, Row>(
  ask: (call: Call, page: number) => Promise<ApiReply<Data> | undefined>, read: (data: Data) => { rows: Row[], pages: number },
) {
  // The chosen page starts at 1 and is returned beside the data, so the caller can change it.
  const page = useEntryChoice('page', 1)
  // The page is read inside the call, so a later load asks for the page chosen by then.
  const { data: shown, load } = useReply(call => ask(call, page.value), { read: (data: Data) => read(data) })
  return { shown, page, load }
}
