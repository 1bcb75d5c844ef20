/*
 * Uses the search box as a reader would, mostly by keyboard, and checks the panel below it and the
 * address it leads to. The helpers find the first box and whatever panel is drawn. Where timing or
 * content matters, a test holds back or replaces an answer of the service before it touches the
 * field.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'
import { tabTo } from './keyboard'

test.use({ startsAt: '/' })

const field = (page: Page) => page.getByRole('combobox', { name: '搜索' }).first()
const panel = (page: Page) => page.locator('.searchForm .autoComplete')

/** The keyboard stands at or just behind a field that was left: forwards, that is a whole long page away. */
async function returnToField(page: Page) {
  for (let presses = 0; presses < 3; presses++) await page.keyboard.press('Shift+Tab')
  await tabTo(field(page))
}

test('a search by keyboard alone: to a coin, to a word, and to that word again', async ({ page }) => {
  // the keyboard begins at the page's own content, below the bar
  await tabTo(field(page), 'Shift+Tab')
  await page.keyboard.type('bitcoin')
  await expect(panel(page).getByRole('link', { name: 'BTC Bitcoin' })).toBeVisible()
  await page.keyboard.press('ArrowDown')
  // The wait has to stand before Enter, which sends the log and leaves the page at once.
  const logged = page.waitForRequest(/userlog/)
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL(/#\/currencies\/bitcoin\/$/)
  expect((await logged).postDataJSON()).toMatchObject({ data: { keyword: 'bitcoin', code: 'bitcoin', lastkeyword: '' }, type: 2 })
  await expect(panel(page)).toBeHidden()

  await returnToField(page)
  await page.keyboard.press('ControlOrMeta+A')
  // The word holds characters with a meaning in an address. They must come out encoded, "/" as
  // %2F, "#" as %23, "&" as %26 and "=" as %3D, or the route would be cut short.
  await page.keyboard.type('a/b#1&c=2')
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL(/#\/search\/\?word=a%2Fb%231%26c%3D2(&tabs=0)?$/)

  await page.goBack()
  await returnToField(page)
  await page.keyboard.press('ControlOrMeta+A')
  await page.keyboard.press('Delete')
  // With the field empty the panel offers earlier words, and this one must lead to the same
  // address as when it was typed.
  await tabTo(panel(page).getByRole('link', { name: 'a/b#1&c=2' }))
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL(/#\/search\/\?word=a%2Fb%231%26c%3D2(&tabs=0)?$/)
})

test('what is typed before the list of coins has come finds them as soon as it is there', async ({ page }) => {
  let deliver = () => {}
  await page.route(/coin\/data_list/, async (route) => {
    // The request hangs here until the test calls deliver, which the handler has set to the
    // resolver of this promise.
    await new Promise<void>((resolve) => { deliver = resolve })
    await route.continue()
  })
  await field(page).fill('ethereum')
  // The panel is open without the coins, so the later link can only come from the delivered list,
  // with no further typing.
  await expect(panel(page).getByText('热门搜索')).toBeVisible()
  deliver()
  await expect(panel(page).getByRole('link', { name: 'ETH Ethereum' })).toBeVisible()
})

test('the arrow keys go through coins, exchanges and both searches, and round again', async ({ page }) => {
  await field(page).fill('o')
  const links = panel(page).getByRole('link')
  await expect(links.first()).toBeVisible()
  // Gives the place of the marked link, or -1 if none is marked.
  const marked = () => links.evaluateAll(all => all.findIndex(link => link.getAttribute('aria-selected') === 'true'))
  const count = await links.count()
  const way: number[] = []
  // With 5 links, seven presses down give 0 to 4, then -1 and 0 again. Two presses up lead back
  // over -1 to 4, the last link.
  for (const key of [...Array(count + 2).fill('ArrowDown'), 'ArrowUp', 'ArrowUp']) {
    await page.keyboard.press(key)
    way.push(await marked())
  }
  // after the last link nothing is marked: there Enter searches for the typed text
  expect(way).toEqual([...Array(count).keys(), -1, 0, -1, count - 1])
})

test('of two boxes on a page only the one in use shows its panel', async ({ page }) => {
  await open(page, '/currencies/bitcoin/')
  await page.getByText('BTC行情').first().waitFor()
  await page.locator('.app_container').evaluate(container => container.scrollTo({ top: 900 }))
  const boxes = page.getByRole('combobox', { name: '搜索' })
  await boxes.nth(1).fill('eth')
  // Counts over the whole page, so a panel left open at the other box would make it two.
  await expect(panel(page)).toHaveCount(1)
  await expect(panel(page).getByRole('link', { name: 'ETH Ethereum' })).toBeVisible()
  // the other one lies above: reaching it must not scroll the second away
  await boxes.first().evaluate((box: HTMLElement) => box.focus({ preventScroll: true }))
  await expect(panel(page)).toHaveCount(1)
  await expect(panel(page).getByText('热门搜索')).toBeVisible()
})

test('an advert on the service’s web site leads to the same page here, any other outside', async ({ page, misbehave, servers }) => {
  // Each address stands with the link expected for it. A known path on the service's own site
  // becomes a route and loses its query; the same path on another host stays as it is.
  const adverts = {
    [`${servers.service}/newcoins/?from=advert`]: '#/newcoins/',
    [`${servers.service}/promo`]: `${servers.service}/promo`,
    'https://partner.example/promo': 'https://partner.example/promo',
    'https://partner.example/newcoins/': 'https://partner.example/newcoins/',
  }
  // The address serves as the title too, so that each link can be found by its name.
  await misbehave({ match: 'v3/config/ad_text', mode: 'body', value: { code: 200, data: Object.keys(adverts).map(linkurl => ({ title: linkurl, linkurl })) } })
  await page.reload()
  for (const [title, href] of Object.entries(adverts)) await expect(page.getByRole('link', { name: title, exact: true })).toHaveAttribute('href', href)
})
