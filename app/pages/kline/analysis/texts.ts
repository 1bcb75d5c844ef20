/*
 * Holds the fixed texts and interval choices of the analysis, and turns raw seconds and amounts
 * into text for display.
 */
import type { TimeType } from '@/core/api/kline-analysis'
import type { Choice } from '@/components/controls/choice'
import { beijingTime } from '@/core/time'

export const DISCLAIMER = '相关数据仅供参考，不构成投资建议，对于因使用该数据而可能导致的任何交易损失，Marlitovex不承担任何责任。'

export const pageTimes: readonly Choice<TimeType>[] = [
  { value: '1min', text: '1分钟' },
  { value: '5min', text: '5分钟' },
  { value: '15min', text: '15分钟' },
  { value: '30min', text: '30分钟' },
  { value: '1h', text: '每小时' },
  { value: '4h', text: '4小时' },
  { value: '1d', text: '1天' },
  { value: '1w', text: '1周' },
]

/**
 * The spread makes a new object for the hour, since renaming it in place would change pageTimes as
 * well.
 */
export const panelTimes = pageTimes.filter(({ value }) => value !== '5min').map(time => time.value === '1h' ? { ...time, text: '1小时' } : time)

/** When an analysis was made; nothing for what is no moment. */
export function studyTime(seconds = 0): string {
  // Seconds become milliseconds first. A text like "2025-03-05 15:59:50" then turns into
  // "2025年03月05日 15:59 (UTC+8)"; 0 gives an empty text.
  const moment = beijingTime(seconds * 1000)
  return seconds && moment !== '--' ? moment.replace(/-(\d+)-(\d+) (\d+:\d+).*/, '年$1月$2日 $3 (UTC+8)') : ''
}

/** An amount on the axis of the money flow. */
export function flowLabel(value: number): string {
  // The sign is set aside so that rounding works on the size: 25000 gives "2.50万", and -123456
  // gives "-13万", rounded up from 12.3456.
  const size = Math.abs(value)
  if (!size) return '0'
  const digits = size <= 1e4 ? size.toFixed(2) : `${size < 1e5 ? (size / 1e4).toFixed(2) : Math.ceil(size / 1e4)}万`
  return value < 0 ? `-${digits}` : digits
}
