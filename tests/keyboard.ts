import { expect, type Locator } from '@playwright/test'

const MOST_STOPS = 150

/** Presses a key until the keyboard stands on the target. */
export async function tabTo(target: Locator, key = 'Tab') {
  await expect(target).toBeVisible()
  const element = await target.elementHandle()
  for (let stop = 0; stop < MOST_STOPS; stop++) {
    if (await element?.evaluate(one => one === document.activeElement)) return
    await target.page().keyboard.press(key)
  }
  throw new Error(`The keyboard doesn't reach ${target}`)
}
