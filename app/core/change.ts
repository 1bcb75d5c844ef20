/** From when a change in price is counted: the last 24 hours, or midnight of a time zone. */
export type ChangeBasis = '24H' | 'UTC8' | 'UTC0'

type BasisTexts = readonly [title: string, menuEntry: string, shortTitle: string, tag: string]

export const changeBases: Readonly<Record<ChangeBasis, BasisTexts>> = {
  '24H': ['24H涨幅', '24H涨幅(本站默认)', '24H涨幅', '24H涨幅'],
  'UTC8': ['今日涨幅 UTC+8', '今日涨幅 (北京时间 UTC+8)', '今日涨幅', 'UTC+8'],
  'UTC0': ['今日涨幅 UTC+0', '今日涨幅 (世界标准时间 UTC+0)', '今日涨幅', 'UTC+0'],
}
