import { coinPath } from '@/components/coins/coin'
import { sectorPath } from '@/components/rankings/sectors'
import type { CoinEvent } from '@/core/api/overview'

type Names = Pick<CoinEvent, 'symbol' | 'name' | 'native_name'>

/** Whose events an address names. */
interface Subject {
  asked: { coincode: string } | { tagcode: string }
  /** The page above; a coin is named as one of its events names it. */
  crumb: (names?: Names) => { text: string, to: string }
}

/** Ids of sectors read 12, 12.5 or 12a. "0x" looks like one, and is a coin. */
const sectorId = /^(?!0x)\d+.?\d*$/

function coinTitle({ symbol, name, native_name }: Names) {
  return [symbol, [name, native_name].filter(Boolean).join(' ')].filter(Boolean).join('-')
}

export function subjectOf(code: string): Subject {
  if (code === 'index') return { asked: { coincode: '' }, crumb: () => ({ text: '日历', to: '/calendar/' }) }
  if (sectorId.test(code)) return { asked: { tagcode: code }, crumb: () => ({ text: '板块', to: sectorPath(code) }) }
  return { asked: { coincode: code }, crumb: names => ({ text: (names && coinTitle(names)) || code, to: coinPath(code) }) }
}
