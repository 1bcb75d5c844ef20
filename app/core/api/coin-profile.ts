// What a coin's record tells of the project behind it, and what else is known of that project.
import type { List } from './envelope'

type Text = string | null

/** One of a project's team or of its advisers. */
export interface TeamMember {
  name: string
  headimg?: Text
  /** The role. */
  title?: Text
  twitterlink?: Text
  linkinLink?: Text
  /** As markup. */
  description?: Text
}

/** A founder's LinkedIn page comes under another spelling. */
export type Founder = TeamMember & { linkinlink?: Text }

export interface SmartContract {
  /** The main net that it lives on. */
  platform: string
  address: string
  audit?: List<{ org: string, link?: Text }>
  /** Its code is kept secret. */
  isnotpublic?: boolean
}

/** A share of all coins: how many, and what per cent. */
export interface Allotment { name?: Text, number?: number, value?: number, rateRemark?: Text }
/** Coins that were unlocked or burnt at a time (seconds), and their worth as it is shown. */
export interface SupplyChange { tickertime?: number, volume?: number, calcvalue?: Text, remark?: Text }
export interface Interview { tickertime?: number, personnel?: Text, content?: Text, link?: Text }
export type FundingStep = readonly [time: string, remark?: Text, value?: Text]
export type Fork = readonly [time: string, remark?: Text]

export type SocialNetwork = 'facebook' | 'twitter' | 'weibo' | 'redditlink' | 'telegramlink' | 'codelink' | 'mediumlink' | 'discord'

export interface Mining {
  /** Seconds. */
  firstblocktime?: number
  miningstate?: Text
  /** These three count coins. */
  blockreward?: number | Text
  halvereward?: number | Text
  yearcoinnum?: number | Text
  blockspleed?: Text
  /** Per cent. */
  yearinflation?: number | Text
  prooftype?: Text
  algorithm?: Text
  halvetime?: Text
}

export interface CoinProfile extends Mining, Partial<Record<SocialNetwork, Text>> {
  /** The description, as markup. */
  coindesc?: Text
  scenetag?: List<string>
  /** The day of its first issue; 1990-01-01 when nobody knows. */
  online_time?: Text
  issuemode?: Text
  publicchain?: Text
  tokeninflation?: Text

  /** Both hold one address on each line. */
  siteurl?: Text
  explorer?: Text
  white_paper?: Text
  contracts?: List<SmartContract>

  /** Its rounds of funding; what the first brought, and all together. */
  crowdfunding?: List<{ items?: List<FundingStep> }>
  ico_first?: Text
  ico_sum?: Text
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
  orgaddress?: Text
  orgimg?: Text
}

export interface Investor { name: string, logo?: Text }
/** A topic, in headed paragraphs. */
export interface CorePoint { title: string, subtitle?: List<{ second_title?: Text, subContent?: Text }> }
export interface SupportingWallet { wallet_id: number | string, wallet_name: string, native_name?: Text }

interface OfCoin { code: string }

export interface CoinProject {
  coinTeam: { sends: OfCoin, data: { agency?: List<Investor> } }
  coin_coreMain: { sends: OfCoin, data: List<CorePoint> }
  coinSupportwallets: { sends: OfCoin, data: List<SupportingWallet> }
  /** An address behind the prefix of its main net is its page in that net's explorer. */
  platformMainnet: { data: List<{ mainnet: string, urlprefix?: Text }> }
}
