/** Puts one element of the page in full screen. */
export async function $openFullscreen(element: Element) {
  try {
    await element.requestFullscreen()
  } catch (reason) {
    console.warn('No full screen:', reason)
  }
}

/** Puts the whole page in full screen. */
export const BrowserFullScreen_new = () => $openFullscreen(document.documentElement)

/** Leaves full screen, if the page is in it. */
export async function $exitFullscreen() {
  if (document.fullscreenElement) await document.exitFullscreen()
}

export { $exitFullscreen as closeBrowserFullScreen_new }

export const $getIsFullscreen = () => document.fullscreenElement !== null

/** Whether there is a full screen to go to, or the page is in it. */
export const $checkFull = () => document.fullscreenEnabled || $getIsFullscreen()
