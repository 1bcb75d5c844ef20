// Who runs an exchange, and who has put money into it.
import type { Investor } from './coin-project'
import type { List } from './envelope'

export interface ExchangeMember {
  name: string
  /** The name in Chinese. */
  nativename?: string
  logo?: string
  /** Plain text. */
  intro?: string
  twitterlink?: string
  linkinlink?: string
}

interface ExchangeInvestor extends Investor {
  /** The name in Chinese. */
  nativename?: string
}

export interface ExchangeTeam {
  /** The sizes tell how many institutions and members are wanted at most. */
  exchangeTeam: { sends: { code: string, agencysize: number, membersize: number }, data: { team: List<ExchangeMember>, agency: List<ExchangeInvestor> } }
}
