/*
 * Checks that a list comes back as it was left, after visiting another page and after a reload. A
 * table pairs paths with the choices to make there and the query that has to follow, and a test is
 * made of each row. The proof lies in what the page asks the service for, not in how its controls
 * look. Order and length, which need no such query, are tested on the page itself at the end.
 */
import type { Page } from '@playwright/test'
import { expect, leaveAndReturn, open, test } from './fixtures'
import { queriesTo } from './requests'

/**
 * The result isn't used, so clicks, selections and filled fields all fit.
 */
type Step = (page: Page) => Promise<unknown>
const press = (name: string): Step => page => page.getByRole('tab', { name, exact: true }).first().click()
const pick = (menu: string, option: string): Step => page => page.getByLabel(menu, { exact: true }).first().selectOption(option)
const turnPage: Step = page => page.getByLabel('下一页').first().click()
const search = (word: string): Step => page => page.getByPlaceholder('输入内容').fill(word)

/** What is chosen on a page, and what its list then asks the service for. */
const lists: [path: string, choices: Step[], endpoint: RegExp, asks: Record<string, string>][] = [
  ['/wallet/', [pick('公链', 'BTC'), turnPage], /wallet\/page/, { chain: 'bitcoin', page: '2' }],
  ['/dapp/game/', [pick('公链', 'EOS-柚子')], /dapp-list/, { platform: 'eos' }],
  ['/exchange/', [pick('排行方式', 'pairs'), turnPage], /web-exchange/, { sort_type: 'pairs', page: '2' }],
  ['/exchange/nft', [turnPage], /nft\/plat/, { page: '2' }],
  ['/hot/rise.html', [press('最近7天')], /maxchange/, { sort_type: '3' }],
  ['/data/defi?tab=4', [press('EOS')], /defi\/mining/, { platform: 'eos' }],
  ['/currencies/bitcoin/', [press('钱包')], /wallet\/page/, { chain: 'bitcoin' }],
  ['/data/financing.html', [press('定期理财')], /funds\/manage\/list/, { type: '3' }],
  ['/data/futures.html', [press('合约持仓'), press('ETH')], /openinterset/, { symbol: 'ETH' }],
  ['/calendar/', [press('月历'), press('销毁')], /v3\/events/, { filter: '30', type: '6' }],
  ['/news/?tab=7', [press('钱包')], /v4\/news\/news/, { channelid: '48' }],
  ['/wiki/', [search('链')], /search\/baike/, { filter: '链' }],
]

for (const [path, choices, endpoint, asks] of lists) {
  test(`back and a reload bring the list that was left on ${path}`, async ({ page }) => {
    const asked = queriesTo(page, endpoint)
    // `splice(0)` empties the list at every look, so a query that has been seen can't satisfy the
    // next call. For the exchanges, a query for page 1 is dropped and polling goes on until one
    // has both "pairs" and page 2. Further parameters in the query don't matter.
    const isAsked = () => expect.poll(() => asked.splice(0)).toContainEqual(expect.objectContaining(asks))
    await open(page, path)
    for (const choose of choices) await choose(page)
    await isAsked()

    // The address of the list is left and returned to without any choice being made again, so the
    // query must come from what was remembered.
    await leaveAndReturn(page)
    await isAsked()
    await page.reload()
    await isAsked()
  })
}

test('back brings a list in the order and at the length in which it was left', async ({ page }) => {
  await open(page, '/exchange/')
  await page.getByRole('columnheader', { name: '交易对' }).getByRole('button').click()
  await leaveAndReturn(page)
  // A single click has sorted the column downwards.
  await expect(page.getByRole('columnheader', { name: '交易对' })).toHaveAttribute('aria-sort', 'descending')

  await open(page, '/news/')
  const articles = page.locator('.news_tabbox .art_list')
  await expect(articles).toHaveCount(20)
  await page.getByRole('button', { name: '查看更多' }).click()
  await expect(articles).toHaveCount(40)
  await leaveAndReturn(page)
  // Both portions of 20 must be there without another click on the button.
  await expect(articles).toHaveCount(40)
})
