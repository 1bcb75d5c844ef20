/** Colours of a chart's series, in their order. */
export const $chartColorArr = [
  '#4A90E2', '#7DC855', '#F5A622', '#E56651', '#214F94', '#26AE60', '#E67E22', '#7CB5EC', '#F7A35D',
  '#8085E9', '#F15C80', '#E5D354', '#91E8E2', '#2B908F', '#B6C051', '#5BA889', '#0290BF', '#43484D',
] as const

/** Softer ones, for charts whose series cover much of the ground. */
export const softColours = [
  '#84A6CE', '#5399EB', '#23D1DD', '#0FB69C', '#BAC729', '#D88C49', '#FFBD68', '#DE439C', '#FD6868', '#7E7BDF', '#BC6EDE',
] as const

/** A colour no brighter than a luminance (0 to 1), in its own hue; at 0.18 and below it can be read on white, and white on it. */
export function dimmed(colour: string, luminance = 0.18): string {
  const part = `min(1, ${luminance} / y)`
  return `color(from ${colour} xyz calc(x * ${part}) calc(y * ${part}) calc(z * ${part}))`
}

/** A colour with as much white in it as it needs to be read on the dark grounds. */
export function lit(colour: string): string {
  const white = 'max(0, (0.27 - y) / (1 - y))'
  return `color(from ${colour} xyz calc(x + (0.95 - x) * ${white}) calc(y + (1 - y) * ${white}) calc(z + (1.089 - z) * ${white}))`
}
