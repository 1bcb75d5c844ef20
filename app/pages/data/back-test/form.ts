// What the user fills in, and what can be wrong with it.
import type { Past, Plan } from './replay'

export interface PickedCoin { code: string, symbol: string }

/** Days are written as yyyy-MM-dd. */
export const emptyForm = () => ({ num: '', startDate: '', endDate: '', freq: '', isLimited: false, fixprice: '1' })
export type Form = ReturnType<typeof emptyForm>

/** A field → the text under it. */
export type Faults = Partial<Record<keyof Form | 'coin', string>>

export const amountFault = (num: string) => !num || /^[1-9]\d*$/.test(num) ? '' : '定投金额必须为不小于1USDT的整数'

export const faultsOf = ({ num, startDate, endDate, freq, isLimited, fixprice }: Form): Faults => ({
  num: num ? amountFault(num) : '请填写定投金额',
  startDate: startDate ? '' : '请选择开始日期',
  endDate: endDate ? '' : '请选择结束日期',
  freq: freq ? '' : '请选择定投频率',
  fixprice: !isLimited || /^\d+(\.\d{1,10})?$/.test(fixprice) ? '' : '请正确填写限定价格',
})

export const planOf = ({ num, startDate, endDate, freq, isLimited, fixprice }: Form): Plan =>
  ({ amount: Number(num), start: startDate, end: endDate, every: Number(freq), limit: isLimited ? Number(fixprice) : undefined })

/** Whether the reader's day begins before the coin's first row. */
export const precedes = (day: string, past?: Past) => new Date(`${day}T00:00`).getTime() < (past?.since ?? -Infinity)
