import type { Coin } from '@/components/coins/coin'
import { inUnit } from '@/components/coins/columns'
import { boardColumns as c } from '@/components/rankings/coins'
import { listingColumns as listing, listingDay } from '@/components/rankings/listings'
import type { Column } from '@/components/table/column'
import type { ListingRow, SaleRow } from '@/core/api/listings'

type NewCoin = ListingRow | SaleRow

const issuePrice = (title: string): Column<NewCoin> =>
  ({ title: inUnit(title), width: 125, align: 'right', kind: 'amount', value: coin => coin.issueprice })
const supply: Column<NewCoin> = { title: '发行总量', width: 90, align: 'right', kind: 'count', value: coin => coin.totalsupply }
const trade: Column<NewCoin> = { title: '', width: 66, align: 'right', kind: 'trade', value: coin => coin.redirect_url ?? '' }

const ways = ['上新', 'IEO']

/** Coins that came to exchanges. Pages name the first price in their own way. */
export const listingColumns = (priceTitle: string): readonly Column<Coin & ListingRow>[] => [
  c.place, { ...c.name, width: 100 }, issuePrice(priceTitle), { ...c.price, width: 125 }, { ...c.change, width: 80 }, supply,
  { title: '上币方式', width: 75, align: 'center', kind: 'text', value: coin => ways[coin.newcointype] },
  { ...listing.platform, width: 140 }, listing.day, trade,
]

/** Any number but 0 and 1 says that the sale is over. */
const stageOf = (progress?: number) => progress === undefined ? undefined : [0, 1].find(stage => stage === progress) ?? 2

/** How a page calls the price, the amount and the share of what is on sale. */
export type SaleTitles = readonly [price: string, amount: string, share: string]

/** Coins that exchanges sell before they trade them. */
export const saleColumns = ([price, amount, share]: SaleTitles): readonly Column<Coin & SaleRow>[] => [
  c.place, { ...c.name, width: 100 }, issuePrice(price), supply,
  { title: amount, width: 85, align: 'right', kind: 'count', value: coin => coin.publicoffering },
  { title: share, width: 75, align: 'right', kind: 'change', value: coin => coin.publicshare },
  { title: inUnit('硬顶金额'), width: 90, align: 'right', kind: 'amount', value: coin => coin.hardcapamount },
  { title: '上币平台', width: 100, align: 'right', kind: 'platform', value: coin => ({ name: coin.platform_name }) },
  { title: '预售时间', width: 80, align: 'right', kind: 'text', value: coin => listingDay(coin.presaletime) },
  { title: '进展', width: 75, align: 'center', kind: 'progress', value: coin => stageOf(coin.progress) },
  trade,
]
