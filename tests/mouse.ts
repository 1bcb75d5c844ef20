import type { Locator } from '@playwright/test'

/** Double-clicks what takes its row away. Its second press comes once that `hasHappened`, and so meets the next row. */
export async function pressTwice(control: Locator, hasHappened: () => Promise<void>) {
  const { mouse } = control.page()
  await control.click()
  await hasHappened()
  await mouse.down({ clickCount: 2 })
  await mouse.up({ clickCount: 2 })
}
