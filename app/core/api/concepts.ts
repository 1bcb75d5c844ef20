// Sectors and their coins. Amounts are in US dollars, changes in per cent, unless told.
import type { List, PerPage } from './envelope'

interface HotConcept {
  id: string
  name: string
  is_hot: number
  /** The concept's leading coin: its name and code, both empty for none. */
  hot: string
  hot_code: string
}

export interface ConceptCoin {
  code: string
  /** The symbol. */
  name: string
  logo: string
  price_usd: number
  changerate: number
}

/** A coin in the list of a sector; amounts in US dollars, changes in per cent. */
export interface ConceptCoinRow {
  code: string
  symbol: string
  name: string
  logo: string
  current_price: number
  volum_24h: number
  market_value: number
  supply: number
  turnoverrate: number
  change_percent: number
  changerate_utc8: number
  changerate_utc: number
  /** Prices of seven days, joined by ",". */
  kLine_week: string
  /** The coin's part in the sector. */
  codetag?: string
  /** It leads the sector. */
  istap?: boolean
  /** Came out of another coin. */
  isifo?: boolean
  ismineable?: boolean
}

/** A sector as the lists show it. */
export interface SectorRow {
  id: string
  name: string
  change_percent: number
  rise_count?: number
  drop_count?: number
  total_coin: number
  /** The coins that rose and fell most, and their changes. */
  best: string
  best_percent: number
  worst: string
  worst_percent: number
}

/** A coin that rose or fell most, with its sector. */
export interface SectorMover {
  coincode: string
  coinsymbol: string
  logo_small: string
  rate: number
  nativename: string
  tagname: string
}

/** A sector with its size; `volum_24h` is in yuan. */
export interface SizedSector extends Omit<SectorRow, 'total_coin' | 'worst' | 'worst_percent'> {
  marketcap: number
  volum_24h: number
}

export interface RisingSector {
  id: string
  name: string
  change: number
}

/** What a sector has of all trading, in per cent. */
export interface SectorShare {
  name: string
  percent?: number
}

export interface SectorDetail extends Omit<SectorRow, 'id' | 'name' | 'change_percent'> {
  name?: string
  average_percent?: number
  content: string
  subtypelist?: List<{ subtypeid: string, subtypename: string }>
}

export interface RankedSector extends SectorRow {
  change_week_percent: number
  /** What it is about; may hold markup. */
  content?: string
  /** Its kinds, each with the coins that lead it. */
  subs?: List<{ name: string, taps: List<{ code: string, symbol: string, logo: string, price?: number, change_percent?: number }> }>
}

/** All sectors in the order `sort`, or with `isrelation` those of one coin. */
interface SectorRanking {
  sends: PerPage & { sort?: string, isrelation?: 1, coincode?: string }
  data: { list: List<RankedSector> }
}

/** The hottest sectors, and the coins of the chosen one. */
interface HotSectors {
  concept: List<{ code: string, name: string }>
  coin_concept: List<ConceptCoin>
}

export interface Concepts {
  concepthot: { sends: { size: number }, data: List<HotConcept> }
  /** Without a code it tells of the first sector. */
  sideConcept: { sends: { code: string }, body: HotSectors & { code: number }, data: HotSectors }
  /** `type` is 1 for those that rose, 0 for those that fell. */
  riseConceptList: { sends: { type: number, pagesize: number }, data: List<RisingSector> }
  coinrisefall: { sends: { type: number, pagesize: number }, data: List<SectorMover> }
  conceptList: { sends: { page: number }, data: List<SizedSector> }
  rankingConcept: SectorRanking
  conceptlistCoin: SectorRanking
  conceptVolchar: { data: List<SectorShare> }
  newConceptDetal: { sends: { id: string }, data: SectorDetail }
  /** All coins of a sector; `conceptCoin` has those of one kind. `detail` tells their value together, and its time in seconds. */
  conceptDetal: { sends: { id: string }, data: List<ConceptCoinRow>, detail?: { marketcap?: number, time?: number } | null }
  conceptCoin: { sends: PerPage & { id: string, conceptsubtype: string }, data: { list: List<ConceptCoinRow> } }
}
