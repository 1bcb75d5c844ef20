import { sum } from 'es-toolkit'

/** The sum of those figures that are there. */
export const sumOf = (figures: readonly (number | undefined)[]) => sum(figures.map(figure => figure ?? 0))
