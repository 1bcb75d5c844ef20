import { h, type FunctionalComponent } from 'vue'
import { signalOf } from './verdicts'

/** The word of a signal, in its colour. */
export const Signal: FunctionalComponent<{ value?: number }> = ({ value }) => {
  const { text, colour } = signalOf(value)
  return h('b', { class: 'signal', style: { color: colour, fontWeight: 500 } }, text)
}
Signal.props = ['value']
