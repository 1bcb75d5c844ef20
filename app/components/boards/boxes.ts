/*
 * Puts together the boxes beside the boards; the longer list is spread from the shorter, so a box
 * added to `searchBoxes` turns up in both.
 */
import { h, type Component } from 'vue'
import AdChannel from '@/components/market/AdChannel.vue'
import ExchangeVolumes from './ExchangeVolumes.vue'
import HotSearches from './HotSearches.vue'

/**
 * Each call makes a new component, so call it once per place, not while rendering: Vue would mount
 * the box afresh.
 */
const advertisement = (place: 'rank_right1' | 'rank_right2') => () => h(AdChannel, { class: 'selfAdaptionLink', place })

export const FirstAdvertisement = advertisement('rank_right1')

/** Beside the ranking of exchanges. */
export const searchBoxes: readonly Component[] = [FirstAdvertisement, HotSearches, advertisement('rank_right2')]

/** Beside the other boards. */
export const boardBoxes: readonly Component[] = [...searchBoxes, ExchangeVolumes]
