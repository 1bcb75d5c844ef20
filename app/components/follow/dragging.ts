import { onScopeDispose, readonly, ref } from 'vue'

const isHeld = ref(false)

/** True while a group or an entry is dragged. Live lists behind the window wait for that long, or the row would jerk at each repaint. */
export const isDragging = readonly(isHeld)

/** The properties of a `VueDraggable` whose rows are dragged into order. */
export function useRowDragging() {
  const release = () => { isHeld.value = false }
  onScopeDispose(release)
  return { animation: 150, ghostClass: 'ghost', onChoose: () => { isHeld.value = true }, onUnchoose: release }
}
