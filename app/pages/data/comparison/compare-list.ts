/*
 * Keeps the list of compared periods in storage and turns its rows into lines for export. Stored
 * rows are checked one by one on reading, and every change goes through one setter that also
 * writes them back.
 */
import { isEqual } from 'es-toolkit'
import { $fixedNum, asSent } from '@/core/format'
import { readJson, stored, writeJson } from '@/core/storage'
import { toast } from '@/core/toast'
import { dayOfTime } from '../frame/day-prices'
import { isCoin, labelOf } from './coin'
import type { PeriodCompareRow } from './period'

const KEY = 'coin-trend:compareList'
const MOST = 20

/**
 * Numbers beyond what a Date can hold, such as 1e20, are refused too, as they couldn't be shown as
 * days.
 */
const isTime = (value: unknown) => typeof value === 'number' && !Number.isNaN(new Date(value).getTime())
const isRow = (value: unknown): value is PeriodCompareRow =>
  isCoin(value) && 'startTime' in value && isTime(value.startTime) && 'endTime' in value && isTime(value.endTime)

/** The compared periods, which outlive the window. */
export function useCompareList() {
  // A broken row is dropped by itself; the others survive.
  const [compareList, change] = stored<PeriodCompareRow[]>(() => readJson(KEY, Array.isArray)?.filter(isRow) ?? [], rows => writeJson(KEY, rows))

  const add = (row: PeriodCompareRow) => change((rows) => {
    const isFull = rows.length >= MOST
    if (isFull) void toast('warning', `最多支持同时对比${MOST}条数据`)
    else void toast('success', '添加成功')
    // A full list is returned as it was, so the 21st row is refused and no old one pushed out.
    return isFull ? rows : [...rows, row]
  })

  const remove = (row: PeriodCompareRow) => change((rows) => {
    // the same period may be added twice, and deleted once
    const place = rows.findIndex(other => isEqual(other, row))
    // If no row matches, the place is -1 and nothing is removed.
    return rows.filter((_, at) => at !== place)
  })

  return { compareList, add, remove }
}

export const csvLine = (row: PeriodCompareRow, rows: readonly PeriodCompareRow[]) => [
  labelOf(row, rows), dayOfTime(row.startTime), asSent(row.startPrice), dayOfTime(row.endTime), asSent(row.endPrice),
  typeof row.changeRate === 'number' ? `${$fixedNum(row.changeRate)}%` : null,
]
