import type { Directive } from 'vue'

const FLASH = 1500
const colours = ['textGreen', 'textRed', 'bg_green', 'bg_red']

function show(element: HTMLElement, colour: string | undefined) {
  if (!colour) return
  element.classList.add(colour)
  setTimeout(() => element.classList.remove(...colours), FLASH)
}

/** Colours an element for a moment when it appears with a direction, and at each change of it: 1 up, -1 down, 0 none. */
export const vFlash: Directive<HTMLElement, number> = {
  mounted: (element, { value }) => show(element, { '1': 'textGreen', '-1': 'textRed' }[value]),
  updated(element, { value, oldValue }) {
    if (value !== oldValue) show(element, { '1': 'bg_green', '-1': 'bg_red' }[value])
  },
}
