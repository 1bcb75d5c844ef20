import { rowsOf } from '@/core/api/envelope'
import type { Balances } from '@/core/api/holders'

/** Whole coins that an exchange holds, has gained or has lost. */
export interface ExchangeAmount {
  code: string
  amount: number
}

/** A broken text tells nothing. */
function readBalances(text = '') {
  try {
    const { Time, data }: Balances = JSON.parse(text)
    return { time: Time * 1000, byExchange: new Map(rowsOf(data).map(({ Exchange, Balance }) => [Exchange, Number.parseFloat(String(Balance))])) }
  } catch {
    return undefined
  }
}

const tenLargest = (amounts: ExchangeAmount[]) => amounts
  .map(({ code, amount }) => ({ code, amount: Math.trunc(amount) }))
  .filter(({ amount }) => amount)
  .sort((one, other) => Math.abs(other.amount) - Math.abs(one.amount))
  .slice(0, 10)

/** The exchanges that hold most, and those whose balance moved most in a day. Without the latest balances it throws: the former ones stay. */
export function balancesOf({ lastVal, dayBeforeVal }: { lastVal?: string, dayBeforeVal?: string }) {
  const [last, before] = [readBalances(lastVal), readBalances(dayBeforeVal)]
  if (!last?.time) throw new TypeError('it holds no balances')
  const held = [...last.byExchange].map(([code, amount]) => ({ code, amount }))
  const moved = held.map(({ code, amount }) => ({ code, amount: amount - Number(before?.byExchange.get(code)) }))
  return { time: last.time, held: tenLargest(held), moved: tenLargest(moved) }
}
