import { h } from 'vue'
import SvgIcon from '@/components/SvgIcon.vue'
import './marks.css'

const marks = {
  futures: { iconClass: 'ic_pair_futures', title: '支持期货交易' },
  mining: { iconClass: 'ic_pair_mining', title: '交易挖矿' },
}

/** Stands behind a figure, and tells how it was traded. */
export const tradeMark = (kind: keyof typeof marks) => h(SvgIcon, { class: 'trade-mark', ...marks[kind] })
