import type { FunctionalComponent } from 'vue'
import { changeFigure } from '@/components/cells/figures'
import { changeText } from '@/core/change'

/** A change in per cent, in the colour of its direction; "--" where the service tells none. */
export const Change: FunctionalComponent<{ of?: number }> = ({ of }) => changeFigure(changeText(of))
Change.props = { of: null }
