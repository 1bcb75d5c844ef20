import { sum } from 'es-toolkit'
import { percentText } from '@/core/format'

/** A share in per cent. */
export const shareText = (share?: number) => share === 0 ? '0%' : percentText(share)

/** The sum of those figures that are there. */
export const sumOf = (figures: readonly (number | undefined)[]) => sum(figures.map(figure => figure ?? 0))
