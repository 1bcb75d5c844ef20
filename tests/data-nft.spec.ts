/*
 * Checks the pages on decentralised exchanges and NFTs, and the article channel reached from
 * there. The tests page through carousels, scroll areas and growing lists, and judge each step by
 * the number of items and by which buttons are disabled. Where a count alone could pass too early,
 * they wait for the request, the reply or the busy mark first.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const box = (page: Page, title: string) => page.locator('.data-box', { has: page.getByRole('heading', { name: title, exact: true }) })
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

test('the list of decentralised exchanges leads to their figures, and these to the article', async ({ page }) => {
  await open(page, '/exchange/dex')
  await page.locator('a[href="#/data/dex/"]').first().click()
  await expect(page.locator('.data-banner')).toContainText('DEX数据')
  await expect(box(page, '成交额')).toContainText(/24H成交额\$\d/)
  await expect(page.locator('.ether-bar')).toContainText(/Gwei \(\$\d+\.\d{5}\)/)
  await expect(page.locator('.data-table')).toContainText('储备池')
  await page.locator('.goLink').click()
  await expect(page.getByRole('heading', { name: '什么是去中心化交易所（DEX）' })).toBeVisible()
})

test('creators come nine at a time, and only a team shows its projects', async ({ page }) => {
  await open(page, '/data/nft.html')
  // Slides out of view are inert, so leaving them out counts only the tiles of the slide on show.
  const tiles = page.locator('.el-carousel__item:not([inert]) button')
  const dialog = page.getByRole('dialog')
  await page.locator('.el-carousel__indicator').last().click()
  // With nine tiles to a slide, two on the last one are the remainder, as with 11 or 20 creators.
  await expect(tiles).toHaveCount(2)
  await tiles.first().click()
  await expect(dialog).toContainText('拾光Oro')
  // The list of projects belongs to teams, so a single creator's dialog must leave out even its
  // heading.
  await expect(dialog).not.toContainText('做过的项目')
  await page.keyboard.press('Escape')

  await tab(page, '热门团队').click()
  await expect(tiles).toHaveCount(9)
  await tiles.filter({ hasText: '4个项目' }).first().click()
  await expect(dialog).toContainText('做过的项目: 4')
  await expect(dialog.getByRole('link')).toHaveCount(4)
})

test('the strip of sales stops at its end, and starts anew with another period', async ({ page }) => {
  await open(page, '/data/nft.html')
  const on = page.getByRole('button', { name: '下一个' })
  // A click waits until the button is enabled, so this fails if the strip ends before the fourth
  // step; the next line fails if it goes further.
  for (let step = 0; step < 4; step++) await on.click()
  await expect(on).toBeDisabled()
  await expect(page.locator('.trade-card').last()).toBeInViewport({ ratio: 0.9 })
  const asked = page.waitForRequest(/top\/trades.*bar=7D/)
  await tab(page, '7天').click()
  await asked
  // The disabled back button shows that the strip returned to its start and didn't keep its old
  // offset.
  await expect(page.getByRole('button', { name: '上一个' })).toBeDisabled()
})

test('the news go on by scrolling, and the coins narrow to a kind', async ({ page }) => {
  await open(page, '/data/nft.html')
  for (const [title, item] of [['NFT动态', 'li'], ['NFT相关资讯', 'a']] as const) {
    const items = box(page, title).locator(item)
    await expect(items).toHaveCount(10)
    await box(page, title).locator('.scroll-area').evaluate(area => area.scrollTo(0, area.scrollHeight))
    // The sixteenth item lies beyond the first ten, so it can only exist once more have been
    // loaded. Being attached is enough, as it may lie outside the visible part.
    await expect(items.nth(15)).toBeAttached()
  }
  // Markup in the news must not reach the reader as plain text.
  await expect(box(page, 'NFT动态')).not.toContainText('<span')
  await tab(page, '虚拟世界').click()
  await expect(box(page, 'NFT概念币种').locator('tbody tr')).toHaveCount(2)
})

test('a channel is asked for from its start, ten more each time, and keeps its articles through a failure', async ({ page, misbehave }) => {
  await open(page, '/data/nft.html')
  await box(page, 'NFT教程').getByRole('link', { name: '查看更多' }).click()
  const articles = page.locator('.art_list')
  await expect(articles).toHaveCount(10)
  // The same button may be named for loading more or for trying again, so one locator serves
  // before and after the failure.
  const more = page.locator('.growing-rows').getByRole('button', { name: /查看更多|重试/ })
  for (const [mode, count] of [['nulls', 10], ['normal', 20]] as const) {
    await misbehave({ mode, match: 'v4/news/news' })
    // Both rounds ask for 20 from the start. The failed one leaves 10 articles on show, so the
    // retry asks for 20 again, not 30.
    const answered = page.waitForResponse(/channelid=104.*per_page=20/)
    await more.click()
    await answered
    // Ten articles are there before the reply as well, so the count means something only when the
    // list is no longer busy.
    await expect(page.locator('.growing-rows')).toHaveAttribute('aria-busy', 'false')
    await expect(articles).toHaveCount(count)
  }
})
