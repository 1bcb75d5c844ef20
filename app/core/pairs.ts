/** Labels of the contract types, by the contract part of a pair id. */
export const futureTypeMap: Readonly<Record<string, string>> = {
  'swap': '永续', 'cq': '当季', 'nq': '次季', 'cw': '当周', 'nw': '次周', 'empty': '', '': '现货',
}

/** Takes the leverage part out of a pair name: from the first "." to the last "x". */
export const $removeRate = (pair: string) => pair.replace(/\..*x/i, '')

/** A pair name as a heading, without leverage and contract type. */
export const $replacePairsTitle = (pair?: string) =>
  $removeRate(pair ?? '').replace(/_(cw|nw|cq|nq|swap)/gi, '').toUpperCase()

/** Contract label of a pair name: 永续, 当季 …, or 现货. */
export function $getPairsType(pair?: string): string {
  if (!pair) return ''
  const name = pair.toLowerCase()
  const type = ['cw', 'nw', 'cq', 'nq', 'swap'].findLast(part => name.includes(part))
  return futureTypeMap[type ?? ''] ?? ''
}
