import type { Share } from '@/core/api/listings'

const MOST = 4
const NAME_LENGTH = 5

const shortName = (name: string) => name.length > NAME_LENGTH ? `${name.slice(0, NAME_LENGTH)}...` : name
const sum = (shares: readonly Share[]) => shares.reduce((all, { percent }) => all + (percent ?? 0), 0)
const isKnown = ({ percent }: Share) => percent !== undefined

/** How a coin is shared out, in at most four parts with short names. */
export function mainShares(shares: readonly Share[]): Share[] {
  const shown = shares.length > MOST ? shares.slice(0, MOST - 1) : shares
  const rest = shares.slice(shown.length)
  return [
    ...shown.map(({ name, percent }) => ({ name: shortName(name), percent })),
    ...rest.length ? [{ name: '其他', percent: rest.every(isKnown) ? sum(rest) : undefined }] : [],
  ]
}

/** The shares as a picture, from the top clockwise. */
export function pieOf(shares: readonly Share[], colours: readonly string[]): string {
  const whole = sum(shares)
  const until = (place: number) => `${100 * sum(shares.slice(0, place)) / whole}%`
  return `conic-gradient(${shares.map((_, place) => `${colours[place % colours.length]} ${until(place)} ${until(place + 1)}`).join()})`
}
