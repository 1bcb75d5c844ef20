/*
 * These tests cover the Bitcoin data pages: the hoarding indicator, the exchange premium and the
 * halving cycle. They act on a chart only after `drawn` finds it, then read its tooltip, the range
 * button or the recorded queries to see that controls and chart agree. The last test lets the
 * service fail and expects placeholders instead of figures.
 */
import type { Page } from '@playwright/test'
import { expect, leaveAndReturn, open, test } from './fixtures'
import { queriesTo } from './requests'

/**
 * A chart counts as drawn when it is no longer busy and has a canvas; hovering earlier would find
 * no tooltip.
 */
const drawn = (page: Page) => page.locator('.plot .themed-chart[aria-busy="false"]:has(canvas)')

test('calendar and slider of the hoarding indicator follow each other', async ({ page }) => {
  await open(page, '/data/ahrdata.html')
  await expect(page.getByText('当前ahr999指标为:')).toHaveText(/\d(\.\d+)?$/)
  await drawn(page).waitFor()
  const button = page.locator('.range-button > button')
  // Picks days in the month before the one shown at first, so that they lie in the past. The exact
  // text keeps '1' from matching 10 or 21, and the last line waits until the picker has closed.
  async function pick(...days: string[]) {
    await button.click()
    const month = page.locator('.el-date-range-picker__content.is-left')
    await month.locator('.arrow-left').click()
    for (const day of days) await month.locator('td.available').getByText(day, { exact: true }).click()
    await expect(page.locator('.el-date-range-picker')).toHaveCount(0)
  }

  const opening = await button.innerText()
  await pick('1', '1')
  // A range that starts and ends on the same day is not taken over; the button keeps its former
  // text.
  await expect(button).toHaveText(opening)

  await pick('10', '20')
  await expect(button).toHaveText(/-10 - .*-20$/)
  await drawn(page).hover()
  // The pointer rests on the middle of the chart, and the middle of the 10th to the 20th is the
  // 15th. A day to either side is allowed.
  await expect(drawn(page)).toContainText(/-1[456]ahr999 .*BTC全球指数 \$[\d.]+定投线 1.2抄底线 0.45/)

  // on the slider's track
  await drawn(page).click({ position: { x: 600, y: 410 } })
  await expect(button).not.toHaveText(/-10 - .*-20$/)
})

test('the premium asks again for a period, but not for an exchange, and back brings both', async ({ page }) => {
  const asked = queriesTo(page, 'pricegap')
  await open(page, '/data/spread.html')
  await page.getByRole('tab', { name: 'Coinbase - OKEX溢价' }).click()
  await drawn(page).waitFor()
  await page.getByRole('tab', { name: '24H' }).click()
  await drawn(page).hover()
  await expect(drawn(page)).toContainText(/BTC全球指数: \$[\d.]+Coinbase BTC\/USD: \$[\d.]+OKEX BTC\/USDT: \$[\d.]+价差: \$-?\d+\.\d\d/)
  // Two queries for three choices: the opening period and 24H. The change of exchange between them
  // added none.
  expect(asked.map(({ time }) => time)).toEqual(['30d', '24h'])
  await leaveAndReturn(page)
  await expect(page.locator('main').getByRole('tab', { selected: true })).toHaveText(['Coinbase - OKEX溢价', '24H'])
})

test('the halving cycle counts down to a day that lies ahead', async ({ page }) => {
  await open(page, '/btccljbdjs.html')
  await expect(page.locator('.next-halving')).toContainText(/还剩[\d,]+块，预测减半日期≈\d{4}-\d\d-\d\dBTC总量2100万/)
  // A countdown at zero would mean that the predicted day has already passed.
  await expect(page.getByRole('timer')).not.toHaveText('00天00时00分')
  await expect(page.locator('.range-button')).toHaveText(/^201\d-.* - 20/)
})

test('without an answer the pages tell no figures', async ({ page, misbehave }) => {
  await misbehave({ mode: 'dead' })
  await open(page, '/btccljbdjs.html')
  // Waiting for `aria-busy="false"` makes sure that the dashes are the final state and not those
  // of a page still loading.
  await expect(page.locator('.next-halving[aria-busy="false"] dd')).toHaveText(['--', '--', '-- BTC', '-- BTC'])
  await expect(page.getByRole('timer')).toHaveText('--天--时--分')
  await expect(page.locator('.range-button')).toHaveText('请选择时间')
  await open(page, '/data/wvqdata.html')
  await expect(page.getByRole('img', { name: '60日累计BTC涨幅' })).toContainText('加载失败')
  await expect(page.getByText('数据更新：')).toHaveCount(0)
})
