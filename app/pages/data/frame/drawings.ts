// What stands on both sides of a banner's title: SVG paths in a field of 300 × 140.

const circle = (x: number, y: number, radius: number) => `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`
const stack = (coins: number, place: number) =>
  Array.from({ length: coins }, (_, level) => `M${30 + place * 54} ${124 - level * 16}h32a5 5 0 0 1 0 10h-32a5 5 0 0 1 0-10`).join('')
const onBothSides = (path: string) => ({ mirrored: path, right: path })

/** Three blocks that lead to what stands at the right. */
const CHAIN = 'M180 68h-30M122 54h28v28h-28zM122 68h-26M74 57h22v22h-22zM74 68h-22M36 60h16v16h-16z'

export const drawings = {
  safe: onBothSides(`${CHAIN}M180 26h92v84h-92zM192 110v6m68-6v6${circle(226, 68, 22)}M226 54v28m-14-14h28`),
  skyline: onBothSides('M30 141v-34h44v34zM84 141V80h50v61zM98 96h22m-22 16h22M144 141V44l56-18v115zM160 62h24m-24 18h24m-24 18h24'
    + 'M210 141V66h56v75zM226 84h24m-24 18h24'),
  stacks: onBothSides([2, 3, 5, 4, 7].map(stack).join('')),
  ether: onBothSides(`${CHAIN}${circle(228, 68, 48)}M228 32l22 37-22 13-22-13zM206 75l22 13 22-13-22 30z`),
  bitcoin: {
    left: `${circle(72, 70, 42)}${circle(72, 70, 34)}M61 56h14a7 7 0 0 1 0 14h-10 12a7 7 0 0 1 0 14h-16m4 0V56m3 0v-5m6 5v-5m-6 33v5m6-5v5`,
    right: 'M10 141l44-24 30 10 44-42 30 14 50-52 32 14 50-41v121z',
  },
  /** The curve along which a pool prices its two coins, and their swap. */
  swap: {
    left: `M30 20v100M30 120h220M46 22C52 90 100 104 246 108V120H30V22zM30 84h54M84 84v36${circle(84, 84, 4)}`,
    right: `${circle(76, 70, 34)}M76 51l13 19-13 19-13-19z${circle(236, 70, 34)}${circle(236, 70, 15)}M128 60h56m0 0-9-9M184 80h-56m0 0 9 9`,
  },
}
