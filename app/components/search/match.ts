import type { SearchItem } from '@/store'

/** How many coins are offered, and how many exchanges besides those that have exactly the typed name. */
const MOST = 5

export interface Matches {
  coins: SearchItem[]
  exchanges: SearchItem[]
}

type Closeness = 'symbol' | 'name' | 'start' | 'inside'
const closest: Closeness[] = ['symbol', 'name', 'start', 'inside']

/** How closely a typed word meets an entry. Inside a coin's names, a longer word must stand in every one of them. */
function closeness(item: SearchItem, word: string): Closeness | undefined {
  const isCoin = item.type === 1
  const names = [item.name, item.name_zh, isCoin ? item.symbol : ''].map(text => text.toLowerCase())
  if (!names.some(text => text.includes(word))) return undefined
  const [name, name_zh, symbol] = names
  if (symbol === word) return 'symbol'
  if (name === word || (!isCoin && name_zh === word)) return 'name'
  if (names.some(text => text.startsWith(word))) return 'start'
  return !isCoin || word.length === 1 || names.every(text => text.includes(word)) ? 'inside' : undefined
}

/** The coins and exchanges that a typed text may mean, the closest first and each once. */
export function matchSearch(list: readonly SearchItem[], text: string): Matches {
  const found: Matches = { coins: [], exchanges: [] }
  const word = text.trim().toLowerCase()
  if (!word) return found
  const near = list.map(item => closeness(item, word))
  for (const step of closest) {
    for (const [place, item] of list.entries()) {
      if (near[place] !== step) continue
      // one letter stands inside so many names that full lists end the search
      if (step === 'inside' && word.length === 1 && found.coins.length === MOST) break
      const matches = item.type === 1 ? found.coins : found.exchanges
      if (matches.length < MOST || (item.type !== 1 && step === 'name')) matches.push(item)
    }
  }
  return found
}

/** The coins alone, for the pages that choose one. */
export const matchCoins = (list: readonly SearchItem[], text: string) =>
  matchSearch(list.filter(({ type }) => type === 1), text).coins
