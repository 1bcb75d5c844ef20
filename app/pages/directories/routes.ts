import type { FamilyPages } from '../family'

export const directories: FamilyPages = {
}
