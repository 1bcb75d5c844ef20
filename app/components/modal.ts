import { computed, onScopeDispose, shallowRef, watch, type Ref } from 'vue'

/** The open dialogs, the uppermost last. */
const openModals = shallowRef<symbol[]>([])

/** True while a dialog covers the page: the layout then holds the scroll container still and out of the keyboard's reach. */
export const pageCovered = computed(() => openModals.value.length > 0)

/** Covers the page while `open` is true. It ends with the component, however that goes. Tells whether no other dialog lies above. */
export function useCover(open: Ref<boolean>) {
  const modal = Symbol()
  const cover = (wanted: boolean) => {
    const others = openModals.value.filter(other => other !== modal)
    openModals.value = wanted ? [...others, modal] : others
  }
  watch(open, cover, { immediate: true })
  onScopeDispose(() => cover(false))
  return computed(() => openModals.value.at(-1) === modal)
}
