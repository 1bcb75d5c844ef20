// The exchanges that a user follows.

export interface ExchangeFollow {
  /** Follows an exchange (`type` 1) or ends that (2). The login goes as `token`. */
  addExchange: { sends: { code: string, type: 1 | 2, token: string }, data: null }
}
