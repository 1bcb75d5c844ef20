/*
 * These tests check the ETH figures, the halving countdowns and the calendar of events. Most
 * replace single answers with `route` and hold the page's time at `NOW`, so that the expected
 * texts can be worked out exactly. Routes and clock are set before the page opens; moving the
 * clock afterwards shows how a countdown reacts.
 */
import { expect, open, test } from './fixtures'

const answer = (data: unknown) => ({ json: { code: 200, data } })
/**
 * Counted in seconds, as in the service's answers. The page's clock takes milliseconds, hence the
 * factor of 1000 below.
 */
const NOW = 1_800_000_000
/** A day, 2 hours, 3 minutes and 4 seconds from now. */
const HALVING = NOW + 93_784

test('the ETH figures are "--" while the service fails, and the fee in yuan follows the rates', async ({ page, misbehave }) => {
  await page.clock.install()
  await misbehave({ mode: 'code', value: 500 })
  await open(page, '/data/eth.html')
  const fee = page.getByText('当前每笔标准转账费用')
  await expect(page.locator('.head-card p')).toHaveText(['-- ETH', '-- ETH', '-- Gwei'])
  await expect(fee).toContainText('-- ETH≈-- CNY')
  // Nothing is loading any more, so the dashes stand for a failure and not for a wait.
  await expect(page.locator('.eth-page [aria-busy="true"]')).toHaveCount(0)

  await misbehave({ mode: 'normal' })
  await page.clock.fastForward(300_000)
  await expect(fee).toHaveText(/0\.\d+ ETH≈\d+\.\d\d CNY/)
  // The same amount appears in two places, and both must show the identical text.
  const staked = await page.locator('.head-card b').first().innerText()
  await expect(page.locator('dd').first()).toContainText(`%(${staked})`)

  await page.getByRole('link', { name: '什么是ETH Gas' }).click()
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('什么是ETH Gas')
})

test('the countdown runs down to zero, under the number of its halving', async ({ page }) => {
  // A fixed time stops `Date` but not the timers, so the countdown keeps updating and still shows
  // the same value.
  await page.clock.setFixedTime(NOW * 1000)
  // 1,050,000 − 1,049,844 leaves 156 blocks. At 210,000 blocks for each halving, that height is
  // the fifth.
  await page.route(/reducehalf\/info/, route => route.fulfill(answer({ reducehalf_block_count: 1_050_000, blocks_count: 1_049_844, time: HALVING })))
  await open(page, '/btccljbdjs.html/index2')
  await expect(page.getByRole('timer')).toHaveText('剩1天02时03分04秒')
  await expect(page.locator('.pill')).toContainText('第五次减半区块高度1050000，距离还剩156块')
  // Five seconds past the moment, the countdown must stay at zero and not become negative.
  await page.clock.setFixedTime((HALVING + 5) * 1000)
  await expect(page.getByRole('timer')).toHaveText('剩0天0时0分0秒')
})

test('the calendar gathers the events of a day, and turns the order of the days round', async ({ page }) => {
  // A and C fall on the same day, B on the day after. The later day is expected first, so the
  // lists read 'B', then 'AC'.
  const list = [['A', 1], ['B', 2], ['C', 1]].map(([title, day], id) => ({ id, title, begin_date: NOW + Number(day) * 86_400 }))
  await page.route(/v3\/events\?/, route => route.fulfill(answer({ list })))
  await open(page, '/btccljbdjs.html/index2')
  await expect(page.locator('ul:has(> .event)')).toHaveText(['B', 'AC'])
})

test('only the card whose digit changes flips', async ({ page }) => {
  await page.clock.setFixedTime(NOW * 1000)
  await page.route(/halved\/bitcoin\/trend/, route => route.fulfill(answer({ data: [HALVING], kline: [] })))
  await open(page, '/btccljbdjs.html')
  const timer = page.getByRole('timer')
  await expect(timer).toHaveText('01天02时03分')
  await expect(timer.locator('.face')).toHaveCount(0)

  // Pausing the animations holds the flipping card in place long enough to be examined.
  await page.addStyleTag({ content: '.time-box * { animation-play-state: paused !important }' })
  // Of the 3 minutes and 4 seconds beyond the hours, 2 minutes and 59 seconds remain, so only the
  // last digit changes.
  await page.clock.setFixedTime((NOW + 5) * 1000)
  await expect(timer).toHaveText('01天02时02分')
  // The locator has to match a single element here, so a second flipping card would fail the test.
  // The face still bears the old digit.
  await expect(timer.locator('.face')).toHaveAttribute('data-text', '3')
})
