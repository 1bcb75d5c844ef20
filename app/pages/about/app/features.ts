/*
 * Pairs a heading and a line of text with a picture component and the width for that picture. The
 * list is plain data, and its order is the only thing that ranks the entries.
 */
import type { Component } from 'vue'
import DimensionsPicture from './DimensionsPicture.vue'
import IndexPicture from './IndexPicture.vue'
import RankingPicture from './RankingPicture.vue'

export interface Feature {
  heading: string
  line: string
  picture: Component
  /** Of the picture, in px on a screen 1080 px high or more. */
  width: number
}

export const features: Feature[] = [
  { heading: '精准全球指数，我们有实力', line: '用严谨，科学的算法，从海量交易所行情信息中萃取', picture: IndexPicture, width: 800 },
  { heading: '公正排行榜，我们有态度', line: '去伪存真，真实公正，用数据说话的排行榜', picture: RankingPicture, width: 692 },
  { heading: 'Tarvolin全球交易所综合排行榜', line: '六大维度，大数据算法为用户规避风险', picture: DimensionsPicture, width: 1139 },
]
