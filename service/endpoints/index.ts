import { once } from 'es-toolkit'
import { account } from './account'
import { rankings } from './rankings'
import { site } from './site'
import type { Endpoints } from '../endpoint'

/** Every endpoint of the service by its path. */
export const endpoints = once((): Endpoints => ({ ...site, ...account, ...rankings }))
