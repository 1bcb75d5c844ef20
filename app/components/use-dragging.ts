import { clamp } from 'es-toolkit'
import { computed, shallowRef, watch, type Ref } from 'vue'

/** Lets a window be moved by a handle, which stays within `room`. It opens in its usual place each time. */
export function useDragging(open: Ref<boolean>, room: () => Element | null | undefined) {
  const shift = shallowRef<{ x: number, y: number }>()
  watch(open, (isOpen) => { if (isOpen) shift.value = undefined })

  function grab({ currentTarget: handle, target, pointerId, clientX, clientY, button }: PointerEvent) {
    const limits = room()?.getBoundingClientRect()
    if (!limits || button || !(handle instanceof HTMLElement) || (target instanceof Element && target.closest('button'))) return
    const from = handle.getBoundingClientRect()
    const { x, y } = shift.value ?? { x: 0, y: 0 }
    handle.setPointerCapture(pointerId)
    handle.onpointermove = (to) => {
      shift.value = {
        x: x + clamp(to.clientX - clientX, limits.left - from.left, limits.right - from.right),
        y: y + clamp(to.clientY - clientY, limits.top - from.top, limits.bottom - from.bottom),
      }
    }
    handle.onlostpointercapture = () => { handle.onpointermove = null }
  }

  return { grab, translate: computed(() => shift.value && `${shift.value.x}px ${shift.value.y}px`) }
}
