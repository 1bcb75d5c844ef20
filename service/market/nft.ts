import { between, pick, seedOf, swell, wander } from './noise'
import { DAY } from './time'

export const nftChains = [
  { code: 'ethereum', symbol: 'ETH' }, { code: 'binance chain', symbol: 'BSC' }, { code: 'flow', symbol: 'FLOW' }, { code: 'wax', symbol: 'WAX' },
] as const
export const nftCategories = ['艺术品', '收藏品', '游戏', '虚拟世界与元宇宙', '体育'] as const

const named = (firsts: string[], seconds: string[], count: number) =>
  seconds.flatMap(second => firsts.map(first => first + second)).slice(0, count).map((name, place) => {
    const seed = seedOf(name)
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
  const level = (usual: number, place: number, unrest: number) =>
    usual * size * between(0.6, 1.4, seed, place) * Math.exp(wander(seed + place * 16, time) + unrest * swell(seed + place, time / DAY))
  return {
    volume: level(9e6, 4, 0.2), sales: Math.round(level(14_000, 5, 0.2)), traders: Math.round(level(5200, 6, 0.2)),
    users: Math.round(level(210_000, 7, 0)), asset: level(6e8, 8, 0), pieces: Math.round(8e5 * size),
  }
}
