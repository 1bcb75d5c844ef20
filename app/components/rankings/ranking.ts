import type { ColumnOf } from '@/components/table/column'

/** What any row of a ranking has. */
export interface Ranked {
  code: string
  /** Place in the ranking, from 1. */
  place: number
}

/** Tells rows apart: a coin that came to two exchanges stands in a list twice. */
export const rankedKey = ({ code, place }: Ranked) => `${code} ${place}`

export const placeColumn: ColumnOf<Ranked, 'place'> = { title: '#', width: 45, kind: 'place', value: row => row.place }
