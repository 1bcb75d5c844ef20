import { coinPath } from '@/components/coins/coin'
import { exchangePath } from '@/components/exchanges/exchange'
import { rowsOf } from '@/core/api/envelope'
import type { WikiTerm } from '@/core/api/wiki'
import { namesIn } from './entries'

const subjectsIn = (names?: string, pathOf?: (name: string) => string) => namesIn(names).map(text => ({ text, to: pathOf?.(text) }))

/** A term as its page shows it. Wallets come by name alone, so they lead nowhere. */
export const termOf = ({ unonname, content, coincode, exchangecode, walletname, tagitemmodel }: WikiTerm) => ({
  name: unonname,
  explanation: content.replace('<p>', '').replace('</p>', ''),
  subjects: [...subjectsIn(coincode, coinPath), ...subjectsIn(exchangecode, exchangePath), ...subjectsIn(walletname)],
  categories: rowsOf(tagitemmodel),
})

/** Where the wiki stands on a web site, as one would type it. */
export const wikiAddressAt = (site: string) => `www.${site.replace(/^https?:\/\/(www\.)?|\/$/g, '')}/wiki`
