import type { FamilyPages } from '../family'

export const data: FamilyPages = {
}
