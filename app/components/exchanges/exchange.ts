/*
 * Gives exchanges their page address, their place in a list and their name column.
 */
import type { Column } from '@/components/table/column'
import type { ExchangeRow } from '@/core/api/boards'
import { rowsOf, type List } from '@/core/api/envelope'

export const exchangePath = (code?: string | null) => code ? `/exchange/${encodeURIComponent(code)}/` : ''

/**
 * Places count from 1 in the order of the reply, so number the rows before filtering or sorting
 * them.
 */
export const exchangesOf = (rows: List<ExchangeRow>) => rowsOf(rows).map((row, at) => ({
  ...row, place: at + 1, name: row.name_zh || row.name,
}))

interface Named { code: string, name: string, logo: string }

export const exchangeName = {
  title: '交易平台', width: 147, kind: 'name', value: ({ code, name, logo }: Named) => ({ to: exchangePath(code), name, logo }),
} satisfies Column<Named>
