// What the tab of the disclosed assets shows. It outlives the tab, and asks nothing until that is first entered.
import { shallowRef } from 'vue'
import { fromSeconds } from '@/components/charts/time-rows'
import { rowsOf, type List } from '@/core/api/envelope'
import type { AssetPeriod, AssetShareEntry, ExchangeAssetInfo } from '@/core/api/exchange-assets'
import { dollarText } from '@/core/format'
import { useReply } from '@/core/use-reply'
import { coinList, walletList, type AssetList } from './lists'

/**
 * A missing fraction becomes NaN and not 0, so it can't pass for a real share of nothing; 0.25
 * gives 25.
 */
const perCent = (fraction?: number) => 100 * (fraction ?? NaN)

const sharesOf = (entries?: List<AssetShareEntry>) => rowsOf(entries).map(({ typename, percent, number }) =>
  ({ name: typename === '_' ? '其他' : typename || '--', value: perCent(percent), amount: dollarText(number) }))

/**
 * A missing `total_rate` is caught before the conversion and becomes null, where `perCent` would
 * have made it NaN. Absent links give empty lists, so a reader can loop over them without a check.
 */
const summaryOf = ({ trends, total_usd, total_rate, links, ratio_coin, ratio_mainnet }: ExchangeAssetInfo) => ({
  trend: fromSeconds(trends),
  total: total_usd,
  change: total_rate === undefined ? null : perCent(total_rate),
  coinShares: sharesOf(ratio_coin),
  netShares: sharesOf(ratio_mainnet),
  sources: rowsOf(links?.source),
  auditors: Object.entries(links?.audit_corp ?? {}),
  reports: rowsOf(links?.report),
})

export type Summary = ReturnType<typeof summaryOf>

export function useDisclosure(exchangecode: string) {
  // The three questions below look at this flag and send nothing while it is false.
  const wasEntered = shallowRef(false)
  const period = shallowRef<AssetPeriod>('7d')
  const shownList = shallowRef(coinList.page)

  // Asks for the first ten rows of a list and keeps only the rows of the reply.
  const useFirstRows = <Row>({ ask }: AssetList<Row>) =>
    useReply(call => wasEntered.value ? ask(call, { exchangecode, page: 1, per_page: 10 }) : undefined, { read: ({ list }) => rowsOf(list) })

  // The period is read at the moment of asking, so a reload sends the one chosen by then.
  const summary = useReply(call => wasEntered.value ? call('exchangeAssetInfo', { exchangecode, timetype: period.value }) : undefined, { read: summaryOf })
  const coins = useFirstRows(coinList)
  const wallets = useFirstRows(walletList)

  /** The lists are asked for at every entry, the summary only while it is missing. */
  function enter() {
    // At the first entry the flag is still false, so this loop is passed over and setting the flag
    // opens the questions. From the second entry on it reloads both lists, and the summary only if
    // its last load failed. The flag must be set after the loop, or the first entry would run the
    // reloads too.
    if (wasEntered.value) for (const load of [coins, wallets, ...summary.load.failed ? [summary] : []]) void load.reload()
    wasEntered.value = true
  }

  return { period, shownList, summary, coins, wallets, enter }
}

export type Disclosure = ReturnType<typeof useDisclosure>
