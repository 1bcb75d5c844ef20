import { defineAsyncComponent, h, type Component } from 'vue'
import type { LocationQuery } from 'vue-router'
import Spinner from '@/components/controls/Spinner.vue'

const loadingComponent = () => h(Spinner, { cover: 'box' })

/** Its code is fetched when it is first chosen. */
const tab = (text: string, loader: () => Promise<{ default: Component }>) => ({ text, content: defineAsyncComponent({ loader, loadingComponent }) })

/** Addresses name a tab by its place. */
export const tabs = [
  tab('行情指标', () => import('../indicators/MarketIndicators.vue')),
  tab('DeFi数据', () => import('../defi/DefiData.vue')),
  tab('ETH数据专项', () => import('../eth/EthData.vue')),
  tab('灰度基金数据', () => import('../fund/FundHoldings.vue')),
  tab('期货大数据', () => import('../futures/FuturesData.vue')),
  tab('外盘数据', () => import('../outside/OutsideMarkets.vue')),
  tab('稳定币数据', () => import('../stable/StableCoinData.vue')),
].map((one, value) => ({ ...one, value }))

export const INDICATORS = 0

/** What is no tab's place chooses none. */
export const tabOf = ({ tab }: LocationQuery) => tab ? Number(tab) : INDICATORS
