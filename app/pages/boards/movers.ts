/*
 * Makes the boards of the greatest price changes; the caller picks the direction, the reader the
 * period.
 */
import { coinsOf, dayColumns as day } from '@/components/rankings/coins'
import { turnoverColumn } from './columns'
import { boardPage } from './frame/board'

/**
 * `as const` keeps the values literal, so `period` is known to be a key of `titles`.
 */
const periods = [{ value: 4, text: '今天' }, { value: 2, text: '24小时' }, { value: 3, text: '最近7天' }, { value: 1, text: '1小时' }] as const
/**
 * By the tab's value: 3 heads the column 1周涨幅.
 */
const titles = { 1: '1H涨幅', 2: '24H涨幅', 3: '1周涨幅', 4: '今日涨幅' }

/** The coins that rose most (`isup` 1) or fell most (0). */
export const movers = (title: string, isup: 0 | 1, headCode: string) => boardPage({
  title,
  headCode,
  tabs: periods,
  endpoint: 'coinMaxchange',
  params: sort_type => ({ isup, filtertype: 0, sort_type }),
  read: rows => coinsOf(rows),
  columns: (c, period) => [
    c.place, c.name, c.price, day.volume, day.high, day.low, turnoverColumn,
    { ...c.change, title: titles[period] },
  ],
})
