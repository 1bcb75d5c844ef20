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

/** What is counted may stand behind the number. A lone letter may not: 5k and 1w are thousands. */
const boundOf = (text: string) => text.trim() ? typedNumber(text.replace(/([a-z]{2,}|[个张枚])\s*$/i, '')) : 0

const limitsOf = ({ mode, bound, low }: Bounds) => ({ above: [bound, ''], below: ['', bound], between: [low, bound] })[mode].map(boundOf)

/** Whether a number can be read in every bound that counts. */
export const isReadable = (bounds: Bounds) => !limitsOf(bounds).some(Number.isNaN)

/** An empty bound and 0 are none. */
function isWithin(value: number, bounds: Bounds): boolean {
  const [least = 0, most = 0] = limitsOf(bounds)
  return (least === 0 || value >= least) && (most === 0 || value <= most)
}

export const passes = ({ isBuy, quantity, price }: Trade, filter: Filter) =>
  filter.direction !== (isBuy ? 'sells' : 'buys') && isWithin(quantity, filter.quantity) && isWithin(price, filter.price)
