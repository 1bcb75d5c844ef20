/*
 * Ranks coins by what they gained since their crowdfunding, or by those that fell below its price.
 * Beside the gain stand the average price, the sum raised and the days of the sale.
 */
import { inUnit } from '@/components/coins/columns'
import { coinsOf } from '@/components/rankings/coins'
import { amountText } from '@/core/amount'
import { rowsOf } from '@/core/api/envelope'
import { gainColumn } from './columns'
import { boardPage } from './frame/board'
import { salePeriod } from './texts'

export default boardPage({
  title: '众筹收益排行榜',
  headCode: 'maxico',
  tabs: [{ value: 1, text: '收益' }, { value: 2, text: '破发' }],
  endpoint: 'rankingIcorank',
  // 1 asks for gains, 2 for coins below their sale price.
  params: sortfield => ({ sortfield, per_page: 30 }),
  // Cuts to 30 here as well, so the board keeps its length even if the answer is longer.
  read: rows => coinsOf(rowsOf(rows).slice(0, 30)),
  columns: c => [
    c.place, c.name, c.price,
    { title: inUnit('众筹均价'), width: 150, align: 'right', kind: 'amount', value: coin => coin.ico_price },
    {
      // stays in yuan, whatever the other amounts are in
      title: '众筹总额', width: 134, align: 'right', kind: 'text',
      value: (coin, { units }) => amountText({ num: coin.amout_cny, from: 'cny', unit: 'cny', type: 3 }, units),
    },
    { title: '众筹时间', width: 190, align: 'right', kind: 'text', value: coin => salePeriod(coin.begindate, coin.enddate) },
    { ...gainColumn, value: coin => coin.changeRate_sinceico },
  ],
})
