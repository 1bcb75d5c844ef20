/** A number in [0, 1) that depends on nothing but its two arguments. */
export function chance(seed: number, place: number): number {
  let mixed = Math.imul(seed ^ 0x9e3779b9, 0x85ebca6b) ^ Math.imul(place + 1, 0xc2b2ae35)
  mixed = Math.imul(mixed ^ (mixed >>> 15), 0x2c1b3c6d)
  mixed = Math.imul(mixed ^ (mixed >>> 12), 0x297a2d39)
  return ((mixed ^ (mixed >>> 15)) >>> 0) / 2 ** 32
}

/** The seed that belongs to a name. */
export function seedOf(name: string): number {
  let seed = 0x811c9dc5
  for (let at = 0; at < name.length; at++) seed = Math.imul(seed ^ name.charCodeAt(at), 0x01000193)
  return seed
}

/** One entry of a list, drawn by seed and place. */
export function pick<T>(list: readonly [T, ...T[]], seed: number, place: number): T {
  return list[Math.floor(chance(seed, place) * list.length)] ?? list[0]
}

/** A number between two bounds, drawn by seed and place. */
export function between(low: number, high: number, seed: number, place: number): number {
  return low + (high - low) * chance(seed, place)
}

/** A smooth line through random heights from -1 to 1, one for each whole place. */
export function swell(seed: number, place: number): number {
  const start = Math.floor(place)
  const part = place - start
  const from = chance(seed, start)
  return 2 * (from + (chance(seed, start + 1) - from) * part * part * (3 - 2 * part)) - 1
}

/** Time by a clock that runs now fast, now slow, by tides of so many seconds and such a strength. One of a third would come to a halt. */
export function tidal(seed: number, time: number, tides: readonly (readonly [length: number, strength: number])[]): number {
  return tides.reduce((at, [length, strength]) => at + strength * length * swell(seed + length, at / length), time)
}

const MINUTE = 60
const DAY = 86400

/** Waves of a price, from seconds to years: their length in seconds and how high they go. */
const WAVES: readonly (readonly [seconds: number, height: number])[] = [
  20, 4 * MINUTE, 30 * MINUTE, 3 * 60 * MINUTE, DAY, 5 * DAY, 25 * DAY, 120 * DAY, 600 * DAY,
].map(seconds => [seconds, 0.034 * Math.sqrt(seconds / DAY)])

/** How far a price has wandered by a time (in seconds), as a logarithm; a day moves it by some three per cent. */
export function wander(seed: number, time: number): number {
  let sum = 0
  let wave = seed
  for (const [seconds, height] of WAVES) sum += height * swell(wave++, time / seconds)
  return sum
}
