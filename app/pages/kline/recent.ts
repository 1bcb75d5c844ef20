import { readJson, stored, writeJson } from '@/core/storage'

const KEY = 'futureHistory'
const MOST = 10

const isIdList = (value: unknown): value is string[] => Array.isArray(value) && value.every(id => typeof id === 'string')

const [ids, change] = stored(() => readJson(KEY, isIdList) ?? [], now => writeJson(KEY, now))

/** Ids of the pairs last looked at, the newest first. */
export const recentPairs = ids

/** A pair that is listed already keeps its place. */
export const addRecentPair = (id: string) => change(listed => listed.includes(id) ? listed : [id, ...listed].slice(0, MOST))
