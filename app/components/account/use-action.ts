import { ref } from 'vue'

/** Makes a button's action one that runs once at a time, and tells while it does. */
export function useAction(action: () => Promise<unknown>) {
  const busy = ref(false)
  async function run() {
    if (busy.value) return
    busy.value = true
    try {
      await action()
    } finally {
      busy.value = false
    }
  }
  return { busy, run }
}
