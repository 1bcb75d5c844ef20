import { once } from 'es-toolkit'
import { account } from './account'
import { boards } from './boards'
import { concepts } from './concepts'
import { listings } from './listings'
import { news } from './news'
import { overview } from './overview'
import { rankings } from './rankings'
import { site } from './site'
import { watchList } from './watch-list'
import { web } from './web'
import type { Endpoints } from '../endpoint'

/** Every endpoint of the service by its path. */
export const endpoints = once((): Endpoints => ({ ...site, ...account, ...watchList, ...news, ...rankings, ...boards, ...overview, ...listings, ...concepts, ...web }))
