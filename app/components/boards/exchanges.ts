/*
 * Turns the service's exchanges into rows for a table, and describes the column that links each
 * one to its page.
 */
import type { Column } from '@/components/table/column'
import type { ExchangeRow } from '@/core/board-replies'

export const exchangePath = (code: string) => `/exchange/${encodeURIComponent(code)}/`

/**
 * Places count from 1 in the order given, so pass the rows sorted and whole; an empty `name_zh`
 * falls back to `name`.
 */
export const exchangesOf = (rows: readonly ExchangeRow[]) => rows.map((row, at) => ({
  ...row, place: at + 1, name: row.name_zh || row.name,
}))

export type Exchange = ReturnType<typeof exchangesOf>[number]

export const exchangeName: Column<Exchange> = {
  title: '交易平台', width: 147, kind: 'name', value: ({ code, name, logo }) => ({ to: exchangePath(code), name, logo }),
}
