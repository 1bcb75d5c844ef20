import { isPlainObject } from 'es-toolkit'
import { readJson, writeJson } from '@/core/storage'

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, place) => from + place)

/** The numbers of a pager, from the first page to the last; 0 stands for those that are left out. */
export function pageNumbers(page: number, total: number): number[] {
  if (total <= 5) return range(1, total)
  const near = page < 5 ? range(1, 5) : page > total - 3 ? range(total - 4, total) : range(page - 1, page + 1)
  return [...near[0] === 1 ? [] : [1, 0], ...near, ...near.at(-1) === total ? [] : [0, total]]
}

/** The address of a list's first page, from the pattern of the others: those with "#" for their number. */
export const firstPageOf = (pattern: string) =>
  pattern.replace(/list_#\.html|page=#&?/, '').replace(/\.html\/(?=\?|$)/, '.html').replace(/[?&]$/, '')

/** The page of a list that an address means: /list_3.html or /futures/?page=3; without a number the first. */
export const pageOf = (address: string) => Number(/(?:list_|[?&]page=)(\d+)/.exec(address)?.[1]) || 1

const KEY = 'savePage'

/** How many pages a list had when it was last seen; 0 when it never was. */
export const rememberedTotal = (list: string) => parseInt(String(readJson(KEY, isPlainObject)?.[list])) || 0

export function rememberPages(list: string, page: number, total: number) {
  writeJson(KEY, { ...readJson(KEY, isPlainObject), [list]: `${total},${page}` })
}
