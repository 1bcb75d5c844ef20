import type { CDPSession } from '@playwright/test'

/** One of the browser's own counts for a page; times are in seconds. The session must have "Performance" enabled. */
export async function metric(session: CDPSession, wanted: string) {
  const { metrics } = await session.send('Performance.getMetrics')
  return metrics.find(({ name }) => name === wanted)?.value ?? NaN
}
