import type { VNodeChild } from 'vue'
import type { ChangeBasis } from '@/core/change'
import type { Numeric } from '@/core/format'
import type { UnitCode, UnitList } from '@/core/units'

/** How a table shows its figures. */
export interface View {
  /** Currency of the amounts, and the rates that lead to it. */
  unit: UnitCode
  units: UnitList
  basis: ChangeBasis
}

/** Direction of a live price's last move: 1 up, -1 down, 0 none yet. */
export type Move = number

/** A name in a row: picture, two lines, a link of its own. */
export interface NameValue {
  to: string
  /** Without this field there is no picture. With it a missing one has its room, so that all names of a column begin in line. */
  logo?: string
  name: string
  /** Second line. */
  note?: string
  /** Text under the pointer. */
  title?: string
  /** Short marks behind the name, and one behind the second line. */
  tags?: Tag[]
  noteTag?: Tag
  /** The link was clicked. */
  onOpen?: () => void
}

export interface Tag {
  text: string
  /** What it says under the pointer. */
  tip: string
  /** The tip ends with "查看更多": the row's own page tells the rest. */
  hasMore?: boolean
}

/** The star of a row that can be followed. It only shows: what a press does, and when the state changes, is its owner's matter. */
export interface StarValue {
  isOn: boolean
  /** The service is being asked: a further press does nothing. */
  isBusy?: boolean
  /** Text under the pointer. */
  title?: string
  press: () => void
}

/** Kind of a cell → what it shows. The list is closed: what only one family shows is an `own` cell, and lies with that family. */
export interface CellValues {
  /** A place in a list; from 999999 on there is none. */
  place: number
  name: NameValue
  /** US dollars, in the view's currency. */
  amount: Numeric
  /** The same, coloured for a moment when the row's amount changes. */
  movingAmount: Numeric
  /** A live price in US dollars. */
  price: { price: Numeric, move: Move }
  /** A plain count. */
  count: Numeric
  /** A circulating supply with its marks: "*" for every coin of which nobody says that it can be mined. An unknown one has none. */
  supply: { supply: Numeric, mineable?: boolean, forked?: boolean }
  /** A change in per cent, in the colour of its direction. */
  change: Numeric
  /** A rate in per cent. The service sends 0 for what it doesn't know. */
  rate: Numeric
  /** Prices of some days, in the colour of their own direction unless a change is given for it. */
  sparkline: { prices: readonly number[], change?: number }
  /** A rating from 0 to 5, in halves; "--" where none is known. */
  stars: number | undefined
  /** A link of its own; nothing without an address. */
  icon: { icon: string, to?: string, label: string }
  /** What an investment has brought, in per cent; from 1000 times on as a multiple. */
  gain: Numeric
  /** A grade and a popularity from 0 to 10, "--" where none is known. */
  grade: number | null | undefined
  popularity: number | null | undefined
  /** The exchange that brings a coin, marked when no other had it before. */
  platform: { name: string, isFirst?: boolean }
  /** How far a sale is: 0 to come, 1 running, 2 ended; missing when nobody knows. */
  progress: number | undefined
  /** Where to trade, on the exchange's own page; empty for nowhere. */
  trade: string
  star: StarValue
  /** A text, or a number as it comes. */
  text: Numeric
  /** Elements that only one family has. */
  own: VNodeChild
}

export type CellKind = keyof CellValues

/** A column whose cells are of one kind. */
export interface ColumnOf<Row, Kind extends CellKind> {
  /** A text, or what gives a text or elements for the view. */
  title: string | ((view: View) => VNodeChild)
  /** Explains the title; its line breaks are kept. */
  tip?: string
  /** Share of the table's width, in px at its usual size. */
  width: number
  align?: 'left' | 'right' | 'center'
  kind: Kind
  /** Currency of the column's amounts, where it isn't the table's: "local" leaves them as they come. */
  unit?: UnitCode
  /** `at` is the row's place from the top as the table stands now, from 0. */
  value: (row: Row, view: View, at: number) => CellValues[Kind]
  /** What the rows are ordered by; a column without it can't be sorted. A missing figure counts as the lowest. */
  sort?: (row: Row, view: View) => Numeric
}

/** One column of a table over rows of a type. */
export type Column<Row> = { [Kind in CellKind]: ColumnOf<Row, Kind> }[CellKind]

/** Numbers the rows as they are displayed, from `first` on, however they are sorted. */
export const shownPlace = (first = 1): ColumnOf<unknown, 'place'> =>
  ({ title: '#', width: 45, kind: 'place', value: (_row, _view, at) => first + at })

/** The column of stars. Whatever reactive state `value` reads repaints just the rows that read it. */
export const starColumn = <Row>(value: (row: Row) => StarValue): ColumnOf<Row, 'star'> =>
  ({ title: '', width: 40, align: 'center', kind: 'star', value })
