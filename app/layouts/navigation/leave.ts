/** Whether the keyboard leaves an open menu that the pointer doesn't keep open. */
export function isLeft({ currentTarget: menu, relatedTarget: next }: FocusEvent) {
  return menu instanceof Element && !menu.matches(':hover') && !(next instanceof Node && menu.contains(next))
}
