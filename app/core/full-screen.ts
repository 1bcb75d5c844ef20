/** Puts the page, or one element of it, in full screen. */
export async function $openFullscreen(element: Element = document.documentElement) {
  try {
    await element.requestFullscreen()
  } catch (reason) {
    console.warn('No full screen:', reason)
  }
}

/** Leaves full screen, if the page is in it. */
export async function $exitFullscreen() {
  if (document.fullscreenElement) await document.exitFullscreen()
}

export const $getIsFullscreen = () => document.fullscreenElement !== null
