import { nextTick, onMounted, onUnmounted } from 'vue'
import { useDisplay } from '@/store'

let listsOnScreen = 0

/** Ends the lists' full-screen mode with the window's own, and when the next page has no way out of it. */
export function useFullScreenEnd() {
  const display = useDisplay()
  const followWindow = () => {
    if (!document.fullscreenElement) display.ifFullScreen = false
  }

  onMounted(() => {
    listsOnScreen++
    window.addEventListener('resize', followWindow)
  })
  onUnmounted(async () => {
    listsOnScreen--
    window.removeEventListener('resize', followWindow)
    await nextTick()
    if (!listsOnScreen && display.ifFullScreen) display.fullScreen_new(false)
  })
}
