// What the service makes of a pair's market: the force of both sides, the flow of money, the technical verdict.
import type { List } from './envelope'

export type TimeType = '1min' | '5min' | '15min' | '30min' | '1h' | '4h' | '1d' | '1w'

/** How many signals say buy, neutral and sell. */
export type Counts = readonly [buy: number, neutral: number, sell: number]

export type PivotRow = { name: string } & Partial<Record<'s3' | 's2' | 's1' | 'p' | 'r1' | 'r2' | 'r3', number>>

export interface IndicatorRow { name: string, value: number, operate: number }

/** The simple and the exponential average, each with its signal. */
export interface AverageRow { name: string, standard: number, sdesc: number, move: number, mdesc: number }

/** A signal or a verdict goes from -2 (sell) to 2 (buy); other numbers tell a state of the market. */
export interface Study {
  sum?: number
  /** Of the moving averages, and of the indicators. */
  ma?: Counts
  masum?: number
  ti?: Counts
  tisum?: number
  /** Seconds. From here on only in the full form. */
  time?: number
  ppilist?: List<PivotRow>
  tilist?: List<IndicatorRow>
  malist?: List<AverageRow>
}

type OrderSize = 'big' | 'middle' | 'small'

/** Over 24 hours, in US dollars. */
export type MoneyFlow = Partial<Record<`${'in' | 'out'}flow_${OrderSize}`, number>> & {
  flowkline?: List<readonly [seconds: number, netInflow: number]>
}

export interface KlineAnalysis {
  /** From -100 (the short side is strongest) to 100. */
  long_short_compare: { sends: { tickerid: string }, data: number }
  moneyflow_chart: { sends: { org_tickerid: string }, data: MoneyFlow }
  /** `tiny`: 1 asks for verdicts and counts alone. */
  klineStudy: { sends: { tickerid: string, timetype: TimeType, tiny: 0 | 1 }, data: Study }
}
