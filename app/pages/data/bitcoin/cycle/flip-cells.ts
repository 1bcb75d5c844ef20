import type { timeLeft } from '../../frame/time-left'

/** How many units are counted, from the seconds up. */
export type UnitCount = 1 | 2 | 3 | 4

/** The texts of the cards of each unit, largest first. The largest that is counted takes up those above it. */
export function flipCells({ days, hours, minutes, seconds }: ReturnType<typeof timeLeft>, units: UnitCount, byDigit: boolean): string[][] {
  const allHours = days * 24 + hours
  const allMinutes = allHours * 60 + minutes
  const counts = { 4: [days, hours, minutes, seconds], 3: [allHours, minutes, seconds], 2: [allMinutes, seconds], 1: [allMinutes * 60 + seconds] }[units]
  return counts.map(count => String(count).padStart(2, '0')).map(text => byDigit ? [...text] : [text])
}
