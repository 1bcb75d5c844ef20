import { onActivated, type Ref } from 'vue'

/** Asks again for what has failed when its tab is shown once more. */
export function retriedOnReturn<Load extends { failed: Readonly<Ref<boolean>>, reload: () => unknown }>(load: Load): Load {
  onActivated(() => load.failed.value && load.reload())
  return load
}
