/*
 * Fixed lists of what the chart settings can be set to, each entry pairing a value with its text.
 * The settings code also checks stored values against these lists, so a value taken out of one is
 * no longer accepted from storage and gives way to the usual one.
 */
import type { Choice } from '@/components/controls/choice'
import type { BarShape, PriceAxis } from '../plot/look'

/**
 * A `BarShape` can also be 'line' or 'heikin_ashi'. With this list, either of them found in
 * storage is replaced by the usual shape.
 */
export const candleShapes: readonly Choice<BarShape>[] = [
  { value: 'candle_solid', text: '蜡烛全实心' },
  { value: 'candle_stroke', text: '蜡烛全空心' },
  { value: 'candle_up_stroke', text: '蜡烛涨空心' },
  { value: 'candle_down_stroke', text: '蜡烛跌空心' },
  { value: 'ohlc', text: 'OHLC' },
]

export const timezones: readonly Choice[] = Object.entries({
  'Etc/UTC': '世界统一时间(UTC0)',
  'Pacific/Honolulu': '檀香山(UTC10)',
  'America/Juneau': '朱诺(UTC8)',
  'America/Los_Angeles': '洛杉矶(UTC7)',
  'America/Chicago': '芝加哥(UTC5)',
  'America/Toronto': '多伦多(UTC4)',
  'America/Sao_Paulo': '圣保罗(UTC3)',
  'Europe/London': '伦敦(UTC1)',
  'Europe/Berlin': '柏林(UTC2)',
  'Asia/Bahrain': '巴林(UTC3)',
  'Asia/Dubai': '迪拜(UTC4)',
  'Asia/Ashkhabad': '阿什哈巴德(UTC5)',
  'Asia/Almaty': '阿拉木图(UTC6)',
  'Asia/Bangkok': '曼谷(UTC7)',
  'Asia/Shanghai': '上海(UTC8)',
  'Asia/Tokyo': '东京(UTC9)',
  'Australia/Sydney': '悉尼(UTC10)',
  'Pacific/Norfolk': '诺福克岛(UTC12)',
}).map(([value, text]) => ({ value, text }))

export const axisTypes: readonly Choice<PriceAxis['yAxisType']>[] = [
  { value: 'normal', text: '线性坐标' },
  { value: 'percentage', text: '百分比坐标' },
  { value: 'log', text: '对数坐标' },
]

export const axisSides: readonly Choice<PriceAxis['yAxisPosition']>[] = [{ value: 'left', text: '左边' }, { value: 'right', text: '右边' }]
