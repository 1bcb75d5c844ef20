import { h, type FunctionalComponent } from 'vue'
import { $transImg, NEUTRAL_DISC } from '@/core/images'

/** The logo of a coin, an exchange or a wallet, as a bare element. Its name stands beside it, and its place gives it its size. */
export const logo = (address?: string | null) =>
  h('img', { class: 'coinLogo', loading: 'lazy', src: $transImg(address) || NEUTRAL_DISC, alt: '' })

/** The same for templates. */
export const Logo: FunctionalComponent<{ src?: string | null }> = ({ src }) => logo(src)
Logo.props = { src: null }
