/*
 * Makes up an NFT market out of seeds: platforms and projects, their daily figures, their makers
 * and their dearest sales. Names give the seeds, and seeds with a time give the figures, so
 * nothing is stored and the same question gets the same answer.
 */
import { sortBy } from 'es-toolkit'
import { between, chance, pick, seedOf, swell, wander } from './noise'
import { DAY, HOUR } from './time'

export const nftChains = [
  { code: 'ethereum', symbol: 'ETH' }, { code: 'binance chain', symbol: 'BSC' }, { code: 'flow', symbol: 'FLOW' }, { code: 'wax', symbol: 'WAX' },
] as const
export const nftCategories = ['艺术品', '收藏品', '游戏', '虚拟世界与元宇宙', '体育'] as const

/**
 * The second word is the outer loop, so the first six names share it. Earlier places are larger:
 * the tenth is divided by about 20.
 */
const named = (firsts: string[], seconds: string[], count: number) =>
  seconds.flatMap(second => firsts.map(first => first + second)).slice(0, count).map((name, place) => {
    // The seed comes from the name, so renaming a member changes its figures, chain and category.
    const seed = seedOf(name)
    // The first chain is in the draw twice and gets about two in five members, the others one in
    // five each.
    return {
      id: place + 1, code: name.toLowerCase().replace(' ', '-'), name, seed, size: between(0.5, 1.5, seed, 1) / (place + 1) ** 1.3,
      chain: pick([nftChains[0], ...nftChains], seed, 2).code, category: pick(nftCategories, seed, 3),
    }
  })

/** Trading platforms, and projects. */
export const nftMarket = [
  named(['Mint', 'Curio', 'Relic', 'Canvas', 'Prism', 'Vault'], ['Harbor', 'Bazaar', 'Yard', 'Hall'], 23),
  named(['Pixel', 'Lunar', 'Neon', 'Paper', 'Jade', 'Astro'], [' Otters', ' Knights', ' Gardens', ' Racers', ' Masks', ' Isles'], 34),
] as const

export type NftMember = typeof nftMarket[0][number]

/** The figures of the day that ends at a time; amounts in US dollars. */
export function nftDay({ seed, size }: NftMember, time: number) {
  // Steps of 16 keep the nine waves of one figure apart from those of the next. An unrest of 0.2
  // adds a daily swing between about 0.82 and 1.22 times.
  const level = (usual: number, place: number, unrest: number) =>
    usual * size * between(0.6, 1.4, seed, place) * Math.exp(wander(seed + place * 16, time) + unrest * swell(seed + place, time / DAY))
  return {
    volume: level(9e6, 4, 0.2), sales: Math.round(level(14_000, 5, 0.2)), traders: Math.round(level(5200, 6, 0.2)),
    users: Math.round(level(210_000, 7, 0)), asset: level(6e8, 8, 0), pieces: Math.round(8e5 * size),
  }
}

/** The projects are dealt out among them, so each has one author and one team. */
const makers = (names: string[], firstId: number) =>
  names.map((name, place) => ({ id: firstId + place, name, projects: nftMarket[1].filter((_, at) => at % names.length === place) }))

/**
 * With 34 projects for 20 authors, the first 14 get two and the rest one.
 */
export const nftAuthors = makers(['青禾', '墨白', 'Ivo ', 'Mira ', '拾光'].flatMap(first => ['Lin', 'Kade', 'Oro', 'Sol'].map(last => first + last)), 101)
export const nftTeams = makers(['Tidepool', 'Inkstone', 'Moonkiln', 'Foldline', 'Quartzfox'].flatMap(name => [`${name} Labs`, `${name} Studio`]), 201)

export type NftMaker = typeof nftTeams[number]

/** The dearest sales of the last days, out of one in every hour; a longer period holds those of a shorter one. */
export function dearestSales(now: number, days: number) {
  // Starts at the last full hour, so no sale lies in the future. Prices run from about 9000 to 5.7
  // million; the 1e-4 prevents a division by zero.
  const sales = Array.from({ length: days * 24 }, (_, back) => Math.floor(now / HOUR) - 1 - back)
    .map(hour => ({ hour, price: 9000 / (chance(hour, 1) + 1e-4) ** 0.7 }))
  return sortBy(sales, [({ price }) => -price]).slice(0, 10).flatMap(({ hour, price }) => {
    // Only the first twelve projects, where the larger ones stand, are drawn.
    const project = nftMarket[1][Math.floor(12 * chance(hour, 2))]
    return project ? [{ project, price, seed: hour, time: Math.floor((hour + chance(hour, 3)) * HOUR) }] : []
  })
}
