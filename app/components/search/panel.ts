// The panel under the search box in use: what it shows, and what the arrow keys have chosen in it.
import { range } from 'es-toolkit'
import { useSearch } from '@/store'
import { matchSearch } from './match'

/** Behind the rows come the links to news and notices, then a place where nothing is chosen: there Enter searches for the text. */
const KEYWORD_PLACES = 3

/** Shows what a typed text may mean; without a match, what was searched before. */
export function getResult(text: string) {
  const search = useSearch()
  const { coins, exchanges } = matchSearch(search.searchList, text)
  const isFound = coins.length + exchanges.length > 0
  search.setCoinResult(coins)
  search.setExchangeResult(exchanges)
  search.setSelectedItem(-1)
  search.setActiveArea(isFound && !coins.length ? 1 : 0)
  search.setShowResult(isFound)
  search.setShowhot(!isFound)
}

/** Chooses the next row or link, or the one before it, round and round. */
export function move(step: 1 | -1) {
  const search = useSearch()
  if (!search.showResult) return
  const places = [search.coinResult.length, search.exchangeResult.length, KEYWORD_PLACES]
    .flatMap((count, area) => range(count).map(item => ({ area, item })))
  const from = places.findIndex(({ area, item }) => area === search.activeArea && item === search.selectedItem)
  const next = places.at((Math.max(from, step > 0 ? -1 : 0) + step) % places.length)
  if (!next) return
  search.setActiveArea(next.area)
  search.setSelectedItem(next.item)
}

/** Closes the panel. */
export function hide() {
  const search = useSearch()
  search.setFource(false)
  search.setShowResult(false)
  search.setShowhot(false)
  search.setActiveArea(0)
  search.setSelectedItem(-1)
}
