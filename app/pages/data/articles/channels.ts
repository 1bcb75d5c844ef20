interface Channel {
  channelid: number
  above: { text: string, to: string }
  /** Its name in the way back. */
  here: string
  title: string
}

const defi = { text: 'DeFi', to: '/data/defi' }
const nft = { text: 'NFT', to: '/data/nft.html' }

export const channels = {
  'data-defi-news': { channelid: 60, above: defi, here: '基础入门', title: 'DeFi-基础入门' },
  'data-defi-course': { channelid: 61, above: defi, here: '挖矿教程', title: 'DeFi-相关教程' },
  'nft-base': { channelid: 103, above: nft, here: '基础入门', title: 'NFT基础入门' },
  'nft-course': { channelid: 104, above: nft, here: '教程', title: 'NFT教程' },
} satisfies Record<string, Channel>

/** By the name of its own route, or by the `type` in the address of the route that several share. */
export const channelNamed = (name: unknown): Channel | undefined => Object.entries(channels).find(([key]) => key === name)?.[1]
