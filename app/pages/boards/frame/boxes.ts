import type { Component } from 'vue'
import { adBox } from '@/components/ads/ad-box'
import ExchangeVolumes from '@/components/side/ExchangeVolumes.vue'
import HotSearches from './HotSearches.vue'

// asked for, but shown nowhere
const hidden = { class: 'selfAdaptionLink' }

export const FirstAdvertisement = adBox('rank_right1', hidden)

/** Beside the ranking of exchanges. */
export const searchBoxes: readonly Component[] = [FirstAdvertisement, HotSearches, adBox('rank_right2', hidden)]

/** Beside the other boards. */
export const boardBoxes: readonly Component[] = [...searchBoxes, ExchangeVolumes]
