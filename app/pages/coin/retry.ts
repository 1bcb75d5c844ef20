import { onActivated } from 'vue'
import type { Load } from '@/core/use-reply'

/** Asks again for what has failed when its tab is shown once more. */
export function retriedOnReturn<Loaded extends { load: Load, reload: () => unknown }>(loaded: Loaded): Loaded {
  onActivated(() => loaded.load.failed && loaded.reload())
  return loaded
}
