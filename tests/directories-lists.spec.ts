/*
 * Checks the directories of DApps and wallets. Most tests pick a filter and then compare three
 * things: the query sent to the service, the address of the page and the rows on show. The list of
 * queries fills while the page runs, so the newest entry is polled where the request may still be
 * on its way. The last test also changes data at the service directly and depends on being logged
 * in from its middle on.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { queriesTo } from './requests'

const rows = (page: Page) => page.locator('.directory tbody tr')

test('DApps are ranked over all pages; a platform loads its first page once, and another category forgets it', async ({ page }) => {
  await open(page, '/dapp/game/?page=2')
  // With 100 rows to a page, the second page starts at 100 + 1 = 101, so the rank isn't counted
  // per page.
  await expect(rows(page).first().locator('td').first()).toHaveText('101')

  // Recording starts after the first list has loaded, so just the requests caused by the choices
  // below are counted.
  const asked = queriesTo(page, 'dapp-list')
  await page.getByLabel('公链').selectOption('EOS-柚子')
  await expect(page).toHaveURL(/dapp\/game\/\?page=1&chain=eos$/)
  await expect(rows(page).first().locator('td').first()).toHaveText('1')
  await expect(page.getByLabel('分页')).toHaveCount(0)
  // Matching an array also compares its length: choosing a platform on page 2 leads to one
  // request, from offset 0, and not to a second for the old page.
  expect(asked).toMatchObject([{ category: 'games', platform: 'eos', offset: '0' }])

  await page.getByRole('link', { name: '最新', exact: true }).click()
  await expect(rows(page)).toHaveCount(100)
  // The platform is empty again, so the choice of EOS didn't follow into the other category.
  expect(asked.at(-1)).toMatchObject({ category: '', sortmethod: 'new', platform: '' })
})

test('a DApp shows its pictures and accounts, and leads to related ones; an unknown one is not found', async ({ page }) => {
  await open(page, '/dapp/pebble-dice/')
  await expect(page.getByRole('link', { name: '查看网站' })).toHaveAttribute('href', /pebble-dice\/home$/)
  await page.getByRole('img', { name: 'wechat' }).hover()
  await expect(page.getByRole('tooltip')).toHaveText('微信号：pebble-dice')
  await page.getByAltText('屏幕快照2').click()
  // The captions count from 1 and the picture files from 0, so the second screenshot ends in -1.
  await expect(page.locator('.picdetal img')).toHaveAttribute('src', /pebble-dice-1/)
  await page.locator('.picdetal').click()
  // Closing the large picture returns the focus to its thumbnail, so keyboard users go on where
  // they were.
  await expect(page.getByRole('button', { name: '屏幕快照2' })).toBeFocused()

  const related = page.locator('.relative_dapp a').first()
  // The name is read before the click, because afterwards the same locator finds the first related
  // DApp of the new page.
  const name = await related.innerText()
  await related.click()
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(name)
  // Related DApps must be on show first, or an empty box would pass the check for the missing
  // name.
  await expect(related).toBeVisible()
  await expect(page.locator('.relative_dapp')).not.toContainText(name)

  await open(page, '/dapp/no-such/')
  await expect(page.locator('main')).toContainText('404')
})

test('a chain of wallets lasts through paging, and "全部" brings all back', async ({ page }) => {
  const asked = queriesTo(page, 'wallet/page')
  await open(page, '/wallet')
  await expect(rows(page)).toHaveCount(100)
  await page.getByLabel('公链').selectOption('BTC')
  await page.getByLabel('下一页').first().click()
  // The chain stays in the query for the second page; choosing 全部 below clears it and returns to
  // page 1.
  await expect.poll(() => asked.at(-1)).toMatchObject({ page: '2', chain: 'bitcoin', sort: 'score', type: '-1' })

  await page.getByLabel('公链').selectOption('全部')
  await expect.poll(() => asked.at(-1)).toMatchObject({ page: '1', chain: '' })
  await expect(page.getByLabel('公链').locator('button')).toHaveText('支持公链')
})

test('followed wallets need a login that holds, and one leaves the list only when the service has agreed', async ({ page, logIn, misbehave, servers }) => {
  const asked = queriesTo(page, 'wallet/page')
  await open(page, '/wallet/focus/')
  await expect(page.getByText('需要登录才能使用该功能')).toBeVisible()
  // More than one option means the chains have loaded, so the page had its chance to ask for
  // wallets, and still didn't.
  await expect(page.getByLabel('公链').locator('option')).not.toHaveCount(1)
  expect(asked).toEqual([])
  const { token } = await logIn()
  await expect(page.getByText('暂无关注钱包')).toBeVisible()

  // The wallet is followed through the service itself, so the page learns of it only by the
  // reload.
  await page.request.post(`${servers.service}/api/v1/wallet/focus`, { headers: { Authorization: token }, data: { id: 101, type: 1 } })
  await page.reload()
  await misbehave({ match: 'v1/wallet/focus', mode: 'body', value: { code: 500, msg: '请稍后再试' }, times: 1 })
  // The reply to the refusal and then that of a fresh list are awaited from before the click. Only
  // after both does one remaining row prove that the wallet was kept.
  const reloaded = page.waitForResponse(/wallet\/focus$/).then(() => page.waitForResponse(/wallet\/page/))
  await page.getByLabel('取消关注').click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await reloaded
  await expect(rows(page)).toHaveCount(1)

  // The refusal was meant for a single request, so this second press succeeds and the row goes.
  await page.getByLabel('取消关注').click()
  await expect(page.getByText('暂无关注钱包')).toBeVisible()
  await expect(page).toHaveURL(/wallet\/focus\/$/)

  // A code of 13 for the list has to bring back the request to log in, although the login was made
  // earlier.
  await misbehave({ match: 'v1/wallet/page', mode: 'code', value: 13 })
  await page.reload()
  await expect(page.getByText('需要登录才能使用该功能')).toBeVisible()
})
