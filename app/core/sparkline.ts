/** Path units in a pixel: whole numbers are written and read faster than fractions. */
export const SPARKLINE_GRAIN = 10

/** Path of a line over the values, from the left to the right edge of a box of so many pixels; the highest value touches the top. */
export function sparklinePath(values: readonly number[], width: number, height: number, bottom?: number): string {
  const lowest = bottom || Math.min(...values)
  const right = width * SPARKLINE_GRAIN
  // half a pixel at both edges keeps the stroke inside
  const top = (height - 1) * SPARKLINE_GRAIN
  const scale = top / (Math.max(...values) - lowest || 1)
  const ground = top + SPARKLINE_GRAIN / 2
  const step = right / (values.length - 1 || 1)
  const points = values.map((value, place) => `${Math.round(place * step)} ${Math.round(ground - (value - lowest) * scale)}`)
  return `M${points.join('L')}${values.length === 1 ? `H${right}` : ''}`
}
