import { sum } from 'es-toolkit'

/** A share in per cent. */
export function shareText(share?: number | null): string {
  const value = Number.parseFloat(String(share))
  if (!Number.isFinite(value)) return '--'
  return value ? `${value.toFixed(2)}%` : '0%'
}

/** The sum of those figures that are there. */
export const sumOf = (figures: readonly (number | undefined)[]) => sum(figures.map(figure => Number(figure) || 0))
