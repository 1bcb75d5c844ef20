import type { FamilyPages } from '../family'

export const kline: FamilyPages = {
}
