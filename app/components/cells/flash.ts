import type { Directive } from 'vue'

const FLASH = 1500
const colours = ['textGreen', 'textRed', 'bg_green', 'bg_red']

/** Colours an element for a moment. A move in the meantime changes the colour, not the moment. */
function show({ classList }: HTMLElement, colour: string | undefined) {
  if (!colour || classList.contains(colour)) return
  const isNew = !colours.some(one => classList.contains(one))
  classList.remove(...colours)
  classList.add(colour)
  if (isNew) setTimeout(() => classList.remove(...colours), FLASH)
}

const moves: Readonly<Record<string, string>> = { '1': 'bg_green', '-1': 'bg_red' }

/** Tells of a direction when the element appears with one, and at each change of it: 1 up, -1 down, 0 none. */
export const vFlash: Directive<HTMLElement, number> = {
  mounted: (element, { value }) => show(element, { '1': 'textGreen', '-1': 'textRed' }[value]),
  updated(element, { value, oldValue }) {
    if (value !== oldValue) show(element, moves[value])
  },
}

/** Tells which way an amount went, at each change of it. */
export const vMove: Directive<HTMLElement, number> = {
  updated: (element, { value, oldValue }) => show(element, moves[Math.sign(value - Number(oldValue))]),
}
