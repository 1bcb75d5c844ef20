import { computed, shallowRef } from 'vue'

/**
 * The present turn of a chart, for its `period`, which lets go of the zoom: another period begins a new one,
 * and so does a press on the chosen one, `again`, which then does what is told here.
 */
export function useTurn(period: () => string | number | undefined, ask: () => unknown) {
  const presses = shallowRef(0)
  const turn = computed(() => `${period()} ${presses.value}`)

  function again() {
    presses.value++
    ask()
  }

  return { turn, again }
}
