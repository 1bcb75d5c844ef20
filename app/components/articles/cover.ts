import { $transNewsImg } from '@/core/images'
import cover from './cover.svg'

/** The picture of an article, or the one for articles without. */
export const coverOf = (address?: string | null) => $transNewsImg(address) || cover
