import { nextTick, onMounted, onUnmounted, watch, type Ref } from 'vue'
import { useRoute } from 'vue-router'
import { useDisplay } from '@/store'

let listsOnScreen = 0

/**
 * The full-screen mode of a list. It ends with the window's own, and when the next page has no way out of it.
 * The list itself scrolls then, so it is brought back to its top for each new address.
 */
export function useFullScreen(list: Readonly<Ref<HTMLElement | null>>) {
  const display = useDisplay()
  const followWindow = () => {
    if (!document.fullscreenElement) display.ifFullScreen = false
  }

  const route = useRoute()
  watch(() => route.fullPath, () => list.value?.scrollTo({ top: 0 }))

  onMounted(() => {
    listsOnScreen++
    document.addEventListener('fullscreenchange', followWindow)
    window.addEventListener('resize', followWindow)
  })
  onUnmounted(async () => {
    listsOnScreen--
    document.removeEventListener('fullscreenchange', followWindow)
    window.removeEventListener('resize', followWindow)
    await nextTick()
    if (!listsOnScreen && display.ifFullScreen) display.fullScreen_new(false)
  })
}
