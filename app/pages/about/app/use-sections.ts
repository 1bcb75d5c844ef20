import { clamp } from 'es-toolkit'
import { onScopeDispose, readonly, ref } from 'vue'

/** Milliseconds that a change of section takes. */
export const SLIDE = 300

/** A pause so long ends a gesture. */
const gesturePause = () => /macintosh|mac os x/i.test(navigator.userAgent) ? 100 : 200

/** Steps through sections: one for each gesture of the wheel, however many events it has. */
export function useSections(count: number) {
  const index = ref(0)
  /** The section on which the last change has ended; none before the first. */
  const reached = ref<number>()
  /** Of the gesture in progress: 1 down, -1 up, 0 for none. Upward there is nowhere to go at first. */
  let lastDirection: number | undefined = -1
  let gesture: ReturnType<typeof setTimeout> | undefined
  let slide: ReturnType<typeof setTimeout> | undefined

  function arrive() {
    reached.value = index.value
    slide = undefined
  }

  function turn({ deltaY }: Pick<WheelEvent, 'deltaY'>) {
    clearTimeout(gesture)
    gesture = setTimeout(() => { lastDirection = 0 }, gesturePause())
    const direction = Math.sign(deltaY) || undefined
    if (slide || direction === lastDirection) return
    lastDirection = direction
    index.value = clamp(index.value + (direction ?? 0), 0, count - 1)
    slide = setTimeout(arrive, SLIDE)
  }

  onScopeDispose(() => [gesture, slide].forEach(clearTimeout))

  return { index: readonly(index), reached: readonly(reached), turn }
}
