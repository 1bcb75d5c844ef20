/**
 * A press on a control within a row, which is never one on the row. Where it takes the row away, the next one comes under
 * the pointer: the second press of a double click wasn't meant for that, and does nothing.
 */
export function pressWithin(click: MouseEvent, act: () => void) {
  click.stopPropagation()
  if (click.detail < 2) act()
}
