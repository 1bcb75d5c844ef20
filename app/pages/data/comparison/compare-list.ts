import { shallowRef, watch } from 'vue'
import { $fixedNum, asSent } from '@/core/format'
import { readJson, writeJson } from '@/core/storage'
import { toast } from '@/core/toast'
import { dayOfTime } from '../frame/day-prices'
import { isCoin, labelOf } from './coin'
import type { PeriodCompareRow } from './period'

const KEY = 'coin-trend:compareList'
const MOST = 20

const isTime = (value: unknown) => typeof value === 'number' && !Number.isNaN(new Date(value).getTime())
const isRow = (value: unknown): value is PeriodCompareRow =>
  isCoin(value) && 'startTime' in value && isTime(value.startTime) && 'endTime' in value && isTime(value.endTime)

/** The compared periods, which outlive the window. */
export function useCompareList() {
  const compareList = shallowRef<PeriodCompareRow[]>(readJson(KEY, Array.isArray)?.filter(isRow) ?? [])
  watch(compareList, rows => writeJson(KEY, rows))

  function add(row: PeriodCompareRow) {
    if (compareList.value.length >= MOST) return toast('warning', `最多支持同时对比${MOST}条数据`)
    // the same period may be added twice, and deleted once
    compareList.value = [...compareList.value, { ...row }]
    return toast('success', '添加成功')
  }

  function remove(row: PeriodCompareRow) {
    compareList.value = compareList.value.filter(other => other !== row)
  }

  return { compareList, add, remove }
}

export const csvLine = (row: PeriodCompareRow, rows: readonly PeriodCompareRow[]) => [
  labelOf(row, rows), dayOfTime(row.startTime), asSent(row.startPrice), dayOfTime(row.endTime), asSent(row.endPrice),
  typeof row.changeRate === 'number' ? `${$fixedNum(row.changeRate)}%` : null,
]
