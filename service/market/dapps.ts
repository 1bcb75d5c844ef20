/*
 * Invents a fixed catalogue of DApps and works out the activity of each for a given day. Every
 * opening is joined to every ending, 16 by 15, which makes 240 names, and the seed from a name
 * settles the DApp's traits. The daily figures are computed afresh from those traits and the time,
 * so nothing is stored but the catalogue.
 */
import { once } from 'es-toolkit'
import { findCoin } from './coins'
import { between, chance, pick, seedOf, swell } from './noise'
import { neat } from './prices'
import { anchor, DAY } from './time'

export const dappCategories = { games: '游戏', dex: 'DEX', finance: '金融', social: '社交', art: '艺术', tools: '工具', others: '其他' }
export const dappPlatforms = ['ethereum', 'eos', 'tron', 'neo', 'qtum', 'nebulas', 'steem', 'ethereum-classic'] as const

const openings = 'Astral Brine Cobalt Drizzle Ember Fable Glacier Hollow Indigo Juniper Kite Lantern Marble Nimbus Opal Pebble'.split(' ')
const endings: [string, keyof typeof dappCategories][] = [
  ['Quest', 'games'], ['Arena', 'games'], ['Pets', 'games'], ['Dice', 'games'], ['Kingdoms', 'games'], ['Racers', 'games'], ['Farm', 'games'],
  ['Swap', 'dex'], ['Market', 'dex'], ['Lend', 'finance'], ['Yield', 'finance'], ['Talk', 'social'], ['Gallery', 'art'], ['Names', 'tools'], ['Lab', 'others'],
]

function dappOf(name: string, category: keyof typeof dappCategories) {
  const seed = seedOf(name)
  // Repeats weight the choice: ethereum fills 4 of the 13 places, eos and tron 2 each, the others
  // 1.
  const coin = findCoin(pick(['ethereum', 'ethereum', 'ethereum', 'eos', 'tron', ...dappPlatforms], seed, 1))
  if (!coin) throw new Error(`The market lacks the platform of ${name}`)
  /** 0 on the main network, 1 on a test network, 2 in development. */
  const status = pick([0, 0, 0, 0, 0, 0, 0, 0, 1, 2], seed, 2)
  return {
    name, category, seed, coin, status,
    code: name.toLowerCase().replace(' ', '-'),
    since: anchor - Math.round(between(3, 700, seed, 3)) * DAY,
    /** Users on a usual day. */
    crowd: status === 2 ? 0 : 10 ** between(-0.3, status ? 2 : 4.4, seed, 4),
    /** What one of them moves, in the platform's coin; some DApps move nothing. */
    stake: chance(seed, 5) < 0.12 ? 0 : 10 ** between(0.5, 3, seed, 6) / coin.basePrice,
  }
}

export type Dapp = ReturnType<typeof dappOf>

/**
 * Built on the first call and then shared, so one platform without a coin makes the whole list
 * fail.
 */
export const dapps = once(() => openings.flatMap(opening => endings.map(([ending, category]) => dappOf(`${opening} ${ending}`, category))))

/** What was done with a DApp in the day that ends at a time. */
export function activityAt({ seed, since, crowd, stake }: Dapp, time: number) {
  const day = Math.floor(time / DAY)
  // A slow and a faster wave multiply the crowd; a crowd of 0, as in development, stays 0.
  const users = time < since ? 0 : Math.floor(crowd * Math.exp(0.7 * swell(seed, day / 45) + 0.25 * swell(seed + 1, day / 2)))
  // Without users or a stake the volume is 0 and neat is never called.
  return { users, volume: users && stake && neat(users * stake * between(0.7, 1.3, seed + 2, day)), deals: Math.round(users * between(2, 9, seed + 3, day)) }
}
