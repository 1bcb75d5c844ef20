/*
 * Turns the service's list of trusts into the positions that the page shows, each with an icon and
 * a key. The keys of `icons` decide which coins appear and in what order, whatever the order of
 * the list. A coin without an icon is dropped, and one without a row leaves no gap.
 */
import bat from 'cryptocurrency-icons/svg/color/bat.svg'
import bch from 'cryptocurrency-icons/svg/color/bch.svg'
import btc from 'cryptocurrency-icons/svg/color/btc.svg'
import etc from 'cryptocurrency-icons/svg/color/etc.svg'
import eth from 'cryptocurrency-icons/svg/color/eth.svg'
import fil from 'cryptocurrency-icons/svg/color/fil.svg'
import link from 'cryptocurrency-icons/svg/color/link.svg'
import lpt from 'cryptocurrency-icons/svg/color/lpt.svg'
import ltc from 'cryptocurrency-icons/svg/color/ltc.svg'
import mana from 'cryptocurrency-icons/svg/color/mana.svg'
import sol from 'cryptocurrency-icons/svg/color/sol.svg'
import xlm from 'cryptocurrency-icons/svg/color/xlm.svg'
import xrp from 'cryptocurrency-icons/svg/color/xrp.svg'
import zec from 'cryptocurrency-icons/svg/color/zec.svg'
import zen from 'cryptocurrency-icons/svg/color/zen.svg'
import { rowsOf, type List } from '@/core/api/envelope'
import type { TrustPosition } from '@/core/api/fund'

/** The trusts that are shown, in their order. */
const icons = { BTC: btc, ETH: eth, LTC: ltc, LINK: link, BCH: bch, XLM: xlm, FIL: fil, BAT: bat, MANA: mana, ZEC: zec, ETC: etc, ZEN: zen, LPT: lpt, XRP: xrp, SOL: sol }

/** The coins whose past can be charted. */
export const coinChoices = ['BTC', 'ETH', 'LTC', 'LINK', 'BCH', 'XLM', 'FIL', 'BAT', 'MANA', 'ZEC', 'ETC', 'LPT', 'ZEN', 'XRP'].map(value => ({ value, text: value }))

export interface Position extends TrustPosition {
  /**
   * Symbol and place among the rows of that symbol, such as "SOL 1" for the second SOL row, so a
   * repeated coin still has a key of its own.
   */
  key: string
  icon: string
  /** The trust was wound up: it holds nothing, whatever the service still tells. */
  hasEnded: boolean
}

const nothingHeld = { contractamount: 0, contractvalue: 0, lastcost: 0, change_30day: 0, lastvalue_30day: 0 }

export const positionsOf = (list: List<TrustPosition>): Position[] => Object.entries(icons).flatMap(([symbol, icon]) => {
  const hasEnded = symbol === 'XRP'
  // The zeros are spread after the row so that they win over what it tells; price and weekly
  // change aren't among them and stay. For a trust that goes on, spreading `false` adds nothing.
  return rowsOf(list).filter(({ coinsymbol }) => coinsymbol === symbol)
    .map((row, place) => ({ ...row, ...hasEnded && nothingHeld, key: `${symbol} ${place}`, icon, hasEnded }))
})
