const MIDDLE = 1

/** A click with which a browser opens a link in another window or tab. */
const asksForWindow = ({ type, button, ctrlKey, metaKey, shiftKey }: MouseEvent) =>
  type === 'auxclick' ? button === MIDDLE : ctrlKey || metaKey || shiftKey

function makePlain(event: MouseEvent) {
  const { target, clientX, clientY } = event
  if (!asksForWindow(event) || !(target instanceof Element && target.closest('a[href]'))) return
  event.preventDefault()
  event.stopImmediatePropagation()
  target.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, clientX, clientY }))
}

/** The client has one window: whichever way a link is clicked, and whoever made it, the page hears a plain click. */
export function makeLinkClicksPlain() {
  addEventListener('click', makePlain, { capture: true })
  addEventListener('auxclick', makePlain, { capture: true })
}
