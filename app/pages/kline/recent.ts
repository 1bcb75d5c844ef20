import { shallowRef } from 'vue'
import { readJson, writeJson } from '@/core/storage'

const KEY = 'futureHistory'
const MOST = 10

const isIdList = (value: unknown): value is string[] => Array.isArray(value) && value.every(id => typeof id === 'string')

/** Ids of the pairs last looked at, the newest first. */
export const recentPairs = shallowRef<readonly string[]>(readJson(KEY, isIdList) ?? [])

/** A pair that is listed already keeps its place. */
export function addRecentPair(id: string) {
  if (recentPairs.value.includes(id)) return
  recentPairs.value = [id, ...recentPairs.value].slice(0, MOST)
  writeJson(KEY, recentPairs.value)
}
