import { computed, onScopeDispose, ref, watch, type Ref } from 'vue'

const openModals = ref(0)

/** True while a dialog covers the page: the layout then holds the scroll container still and out of the keyboard's reach. */
export const pageCovered = computed(() => openModals.value > 0)

/** Covers the page while `open` is true. It ends with the component, however that goes. */
export function useCover(open: Ref<boolean>) {
  let covers = false
  const cover = (wanted: boolean) => {
    if (wanted === covers) return
    covers = wanted
    openModals.value += wanted ? 1 : -1
  }
  watch(open, cover, { immediate: true })
  onScopeDispose(() => cover(false))
}
