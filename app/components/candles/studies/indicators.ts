/** An indicator that the base chart offers. A 0 among its `params` is a place that is not used. */
export interface Indicator {
  id: string
  text: string
  params: readonly number[]
  /** Titles of the parameters. */
  paramsDesc?: readonly string[]
  /** Each of its lines can be switched off. */
  selectable?: boolean
}

const [AVERAGE, PERIOD] = ['移动平均周期', '计算周期']
const averages = (count: number) => Array.from({ length: count }, () => AVERAGE)
const indicator = (id: string, text: string, params: number[], paramsDesc?: string[]): Indicator => ({ id, text, params, paramsDesc })

const MA = indicator('MA', 'MA(移动平均线)', [5, 10, 30, 60, 0, 0, 0, 0, 0, 0], averages(10))
const EMA = { ...MA, id: 'EMA', text: 'EMA-指数平滑移动平均线' }
const BOLL = indicator('BOLL', 'BOLL(布林线)', [20, 2], [PERIOD, '标准差'])
const SAR = indicator('SAR', 'SAR(停损点指向指标)', [2, 2, 20], ['开始', '增量', 'Max Value'])
const BBI = indicator('BBI', 'BBI(多空指数)', [3, 6, 12, 24], ['N1', 'N2', 'N3', 'N4'])

export const mainIndicators: readonly Indicator[] = [{ ...MA, selectable: true }, { ...EMA, selectable: true }, BOLL, SAR, BBI]

export const subIndicators: readonly Indicator[] = [
  indicator('VOL', 'VOLUME-成交量', [5, 10], averages(3)),
  MA,
  EMA,
  { ...SAR, params: [12, 2], paramsDesc: ['加速因子', '极限价格'] },
  BBI,
  indicator('MACD', 'MACD-指数平滑异同移动平均线', [12, 26, 9], ['短周期', '长周期', AVERAGE]),
  BOLL,
  indicator('KDJ', 'KDJ-随机指标', [9, 3, 3], [PERIOD, AVERAGE, AVERAGE]),
  indicator('RSI', 'RSI-相对强弱指标', [6, 12, 24], averages(3)),
  indicator('BIAS', 'BIAS-乖离率', [6, 12, 24], averages(3)),
  indicator('BRAR', 'BRAR-情绪指标', [26], [PERIOD]),
  indicator('CCI', 'CCI-商品路径指标', [13], [PERIOD]),
  indicator('DMI', 'DMI-动向指标', [14, 6], averages(2)),
  indicator('PSY', 'PSY-心理线指标', [12, 6], [PERIOD, AVERAGE]),
  indicator('DMA', 'DMA-平行线差指标', [10, 50, 10], ['短周期', '长周期', AVERAGE]),
  indicator('TRIX', 'TRIX-三重指数平滑移动平均线', [12, 20], averages(2)),
  indicator('OBV', 'OBV-能量潮指标', [30], [AVERAGE]),
  indicator('VR', 'VR-成交量比率', [24, 30], [PERIOD, AVERAGE]),
  indicator('WR', 'WR-威廉姆斯指标', [6, 10, 14], [PERIOD, PERIOD, PERIOD]),
  indicator('MTM', 'MTM-动量指标', [12, 6], [PERIOD, AVERAGE]),
  indicator('AO', 'AO-动量震荡指标', [5, 34]),
  indicator('ROC', 'ROC-变化速率', [12, 6], [PERIOD, AVERAGE]),
]

/** These draw a line for each parameter, however many. The others need every one of theirs. */
const lineForEach = new Set(['MA', 'EMA', 'VOL', 'RSI', 'BIAS', 'WR'])

/** What an indicator is worked out with, given the user's values: 0 for a place that isn't used or is switched off. */
export function calcParams(id: string, defaults: readonly number[], values: readonly number[]): number[] {
  if (lineForEach.has(id)) return values.filter(value => value > 0)
  const own = defaults.map((byDefault, place) => values[place] || byDefault)
  // the sub-pane's SAR offers two of its three
  return id === 'SAR' ? [...own, ...SAR.params.slice(own.length)] : own
}
