/*
 * Follows a reader through the wiki: searching, leafing through categories and opening a term.
 * Lists grow by a button, and the tests press it until the expected total is reached and the
 * button is gone, with a failure in between. Requests are waited for from before the press that
 * sends them, and show which word is searched for and that an opened term is counted.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

const entries = (page: Page) => page.locator('.wiki-entry')
/**
 * The button has another label after a failure, and this finds it under either.
 */
const more = (page: Page) => page.locator('.wiki').getByRole('button', { name: /查看更多|重试/ })

test('a search is remembered as it was typed, and more follows the word whose results show', async ({ page }) => {
  await open(page, '/wiki')
  const field = page.getByPlaceholder('输入内容')
  const past = page.locator('.wiki .past .word')
  await expect(entries(page)).toHaveCount(20)
  // The slash, the hash and the ampersand all have a meaning in addresses, so the word is cut or
  // changed if it isn't encoded. It is remembered without Enter, once its search has been
  // answered.
  await field.fill('a/b#1&c')
  await expect(page.getByText('很抱歉，未能找到相关搜索结果！')).toBeVisible()
  await field.fill('的')
  await field.press('Enter')
  await expect(entries(page).first().locator('.foreign-keyword').first()).toHaveText('的')

  await page.reload()
  await expect(field).toHaveValue('的')
  await field.clear()
  await expect(past).toHaveText(['的', 'a/b#1&c'])
  await expect(page.locator('.wiki .hot a')).toHaveCount(10)
  // With this one deleted a single word is left, which the press below needs, as a locator that
  // matches two elements is refused.
  await page.getByRole('button', { name: '删除a/b#1&c' }).click()
  await past.click()
  await expect(entries(page).first().locator('.foreign-keyword').first()).toBeAttached()
  await expect(field).toHaveValue('')
  // More rows are asked for as one longer list, 40 instead of 20. The field is empty by now, so
  // the word can only come from the results that show.
  const asked = page.waitForRequest(/search\/baike.*per_page=40/)
  await more(page).click()
  expect(new URL((await asked).url()).searchParams.get('filter')).toBe('的')
})

test('a category’s lists grow to their end, and a failed step keeps the rows', async ({ page, misbehave }) => {
  await open(page, '/wiki/noun/1.html?name=基础概念')
  await more(page).click()
  await expect(page.locator('.catalogue a')).toHaveCount(23)
  await expect(more(page)).toBeHidden()

  await page.locator('.category-tabs').getByRole('link', { name: '文章' }).click()
  await expect(entries(page).first()).toHaveAttribute('href', /^#\/news\/\d+\.html$/)
  // The answer arrives properly but carries an error code, and only once, so the same button
  // succeeds at the next press.
  await misbehave({ match: 'v3/Agency/baike-tagrank', mode: 'body', value: { code: 500 }, times: 1 })
  await more(page).click()
  await expect(more(page)).toBeEnabled()
  await expect(entries(page)).toHaveCount(20)
  // The full step gives 40 and the last one only five more, after which the button goes.
  for (const count of [40, 45]) {
    await more(page).click()
    await expect(entries(page)).toHaveCount(count)
  }
  await expect(more(page)).toBeHidden()
})

test('more categories come on demand, and their names survive the address', async ({ page }) => {
  await open(page, '/wiki/1.html')
  const side = page.locator('.wiki-side')
  await expect(side.locator('.category-links a')).toHaveCount(10)
  await side.getByRole('button', { name: '查看更多' }).click()
  await side.getByRole('link', { name: 'NFT&游戏' }).click()
  // An unencoded ampersand would end the name after NFT.
  await expect(page.locator('h1')).toHaveText('NFT&游戏')
  await expect(entries(page)).toHaveCount(1)
  // This category has no tab for articles, unlike the one above.
  await expect(page.locator('.category-tabs > *')).toHaveText(['名词'])
})

test('a term found by the site’s search opens, is counted and takes feedback; an unknown one has no page', async ({ page }) => {
  await open(page, '/search/?word=锚定&tabs=5')
  const counted = page.waitForRequest(/baike-tap\?.*unonid=12/)
  await page.locator('.found').click()
  await counted
  await expect(page.locator('h1')).toHaveText('稳定币')
  await expect(page.locator('.subjects a')).toHaveText(['tether', 'binance', 'okex'])
  await expect(page.locator('.related p')).toHaveText('查看其它相关词条：www.example.com/wiki')

  await page.getByRole('button', { name: '问题提交' }).click()
  await page.getByRole('dialog').locator('textarea').fill('有错字')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('你的反馈已经提交至Marlitovex')).toBeVisible()

  await open(page, '/wiki/9999.html')
  await expect(page.locator('.wiki')).toBeHidden()
})
