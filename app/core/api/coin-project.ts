// What a coin's record tells of the project behind it, and what else is known of that project.
import type { List } from './envelope'

/** One of a project's team or of its advisers. */
export interface TeamMember {
  name: string
  headimg?: string
  /** The role. */
  title?: string
  twitterlink?: string
  linkinLink?: string
  /** As markup. */
  description?: string
}

/** A founder's LinkedIn page comes under another spelling. */
export type Founder = TeamMember & { linkinlink?: string }

export interface SmartContract {
  /** The main net that it lives on. */
  platform: string
  address: string
  audit?: List<{ org: string, link?: string }>
  /** Its code is kept secret. */
  isnotpublic?: boolean
}

/** A share of all coins: how many, and what per cent. */
export interface Allotment { name?: string, number?: number, value?: number, rateRemark?: string }
/** Coins that were unlocked or burnt at a time (seconds), and their worth as it is shown. */
export interface SupplyChange { tickertime?: number, volume?: number, calcvalue?: string, remark?: string }
export interface Interview { tickertime?: number, personnel?: string, content?: string, link?: string }
export type FundingStep = readonly [time: string, remark?: string, value?: string]
export type Fork = readonly [time: string, remark?: string]

export type SocialNetwork = 'facebook' | 'twitter' | 'weibo' | 'redditlink' | 'telegramlink' | 'codelink' | 'mediumlink' | 'discord'

export interface Mining {
  /** Seconds. */
  firstblocktime?: number
  miningstate?: string
  /** These three count coins, or tell in words how many. */
  blockreward?: number | string
  halvereward?: number | string
  yearcoinnum?: number | string
  blockspleed?: string
  /** Per cent. */
  yearinflation?: number
  prooftype?: string
  algorithm?: string
  halvetime?: string
}

export interface CoinProfile extends Mining, Partial<Record<SocialNetwork, string>> {
  /** The description, as markup. */
  coindesc?: string
  scenetag?: List<string>
  /** The day of its first issue; 1990-01-01 when nobody knows. */
  online_time?: string
  issuemode?: string
  publicchain?: string
  tokeninflation?: string

  /** Both hold one address on each line. */
  siteurl?: string
  explorer?: string
  white_paper?: string
  contracts?: List<SmartContract>

  /** Its rounds of funding; what the first brought, and all together. */
  crowdfunding?: List<{ items?: List<FundingStep> }>
  ico_first?: string
  ico_sum?: string
  coinallot?: List<Allotment>
  /** Unlocks, and burns. */
  lockandlift?: List<SupplyChange>
  disposal?: List<SupplyChange>
  forking?: List<Fork>
  coinfounderqa?: List<Interview>

  founders?: List<Founder>
  members?: List<TeamMember>
  consultant?: List<TeamMember>
  /** Where the company sits, and the picture of how it is organised. */
  orgaddress?: string
  orgimg?: string
}

export interface Investor { name: string, logo?: string }
/** A topic, in headed paragraphs. */
export interface CorePoint { title: string, subtitle?: List<{ second_title?: string, subContent?: string }> }
export interface SupportingWallet { wallet_id: string, wallet_name: string, native_name?: string }

interface OfCoin { code: string }

export interface CoinProject {
  coinTeam: { sends: OfCoin, data: { agency?: List<Investor> } }
  coin_coreMain: { sends: OfCoin, data: List<CorePoint> }
  coinSupportwallets: { sends: OfCoin, data: List<SupportingWallet> }
  /** An address behind the prefix of its main net is its page in that net's explorer. */
  platformMainnet: { data: List<{ mainnet: string, urlprefix?: string }> }
}
