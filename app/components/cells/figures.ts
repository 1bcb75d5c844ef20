import { h, withDirectives, type Directive } from 'vue'
import type { Numeric } from '@/core/format'
import './figures.css'

// The bare elements of amounts, live prices and changes: tables draw them by the thousand, everything else through the components beside this file.
// A text in a list keeps its node when it changes; a bare one gets a new node, for which the browser builds a new box.

/** The text colour of a rise, a fall, or neither. */
export const directionColour = (value: number) => ['textRed', 'percent0', 'textGreen'][Math.sign(value) + 1]

/** An amount; `text` is "--" when there is none. */
export const amountFigure = (text: string, attributes?: object) =>
  h('span', { ...attributes, class: text === '--' ? 'convert zero' : 'convert' }, [text])

const moves: Readonly<Record<string, string>> = { '1': ' text_tick_greenMov arrow_green', '-1': ' text_tick_redMov arrow_red' }

/** Has the flash play from its start at each new price: the style has it under two names, and another name begins anew. */
const vReplay: Directive<HTMLElement, Numeric> = {
  updated: (element, { value, oldValue }) => value !== oldValue && element.toggleAttribute('data-replay'),
}

/** A live price, after a move up (1), down (-1) or none; its text may be written into it later. The element stays, and with it what the reader has selected. */
export const priceFigure = (text: string | undefined, price: Numeric, move = 0) =>
  withDirectives(h('span', { class: `text_tick${moves[move] ?? ''}${text === '--' ? ' zero' : ''}` }, text && [text]), [[vReplay, price]])

/** The signed text of a change. */
export const changeFigure = (text: string, title?: string) => h('span', { class: ['arrow_pad', directionColour(parseFloat(text))], title }, [text])
