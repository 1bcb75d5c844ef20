import { endExpiredLogin, useAccount } from '@/store'

/** The options of a load that only a login can bring: when that has run out, the user hears so, and the login page follows. */
export const needingLogin = () => ({ ...useAccount().authorized, onExpired: () => endExpiredLogin('page') })
