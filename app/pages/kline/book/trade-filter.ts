import { typedNumber } from '@/core/input'
import type { Trade } from './orders'

export const modes = [{ value: 'above', text: '大于' }, { value: 'below', text: '小于' }, { value: 'between', text: '区间' }] as const
export const directions = [{ value: 'both', text: '买/卖' }, { value: 'buys', text: '仅买入' }, { value: 'sells', text: '仅卖出' }] as const

/** As typed. In a range, `bound` is the high point. */
interface Bounds {
  mode: typeof modes[number]['value']
  bound: string
  low: string
}

export interface Filter {
  direction: typeof directions[number]['value']
  quantity: Bounds
  price: Bounds
}

export const noFilter = (): Filter => ({ direction: 'both', quantity: { mode: 'above', bound: '', low: '' }, price: { mode: 'above', bound: '', low: '' } })

/** A unit may stand behind the number. */
const boundOf = (text: string) => text.trim() ? typedNumber(text.replace(/[^\d.]+$/, '')) : 0

/** An empty bound and 0 are none; one that is no number lets nothing pass. */
function isWithin(value: number, { mode, bound, low }: Bounds): boolean {
  const [least = 0, most = 0] = { above: [bound, ''], below: ['', bound], between: [low, bound] }[mode].map(boundOf)
  return (least === 0 || value >= least) && (most === 0 || value <= most)
}

export const passes = ({ isBuy, quantity, price }: Trade, filter: Filter) =>
  filter.direction !== (isBuy ? 'sells' : 'buys') && isWithin(quantity, filter.quantity) && isWithin(price, filter.price)
