/*
 * Covers the announcement lists, single articles with sharing and voting, and the rating guide.
 * Canned answers replace the service's where a test needs exact content or a failure, and the
 * other data comes from the servers behind the fixtures. The list tests press the button until it
 * disappears, and the vote test runs as one sequence in which each press builds on the vote before
 * it.
 */
import { expect, open, test } from './fixtures'

const ARTICLE = '/exchange/notice/9000240000'
/**
 * The given fields are spread last and so override the defaults; an empty object yields an article
 * with 10 good and 3 bad votes.
 */
const article = (data: object) => ({ match: 'v3/news/detail', mode: 'body', value: { code: 200, data: { title: '标题', source: '币安', issuetime: 1728000000, goodhits: 10, badhits: 3, ...data } } })

test('an exchange’s announcements grow to their end, and a failed page is asked for again', async ({ page, misbehave }) => {
  await open(page, '/exchange/binance/dynamic/')
  const entries = page.locator('.entry')
  // The button is matched under either label, because a failed page may turn it from 查看更多 into 重试.
  const more = page.getByRole('button', { name: /查看更多|重试/ })
  await expect(page.locator('h1')).toHaveText('Binance 公告列表')
  await expect(entries).toHaveCount(10)
  // A successful code with empty data has to count as a failure. The press below consumes it, and
  // the loop's first press must fetch the same page again: skipping it would end at 24 entries,
  // not 34.
  await misbehave({ match: 'v3/exchange/news', mode: 'body', value: { code: 200, data: {} }, times: 1 })
  await more.click()
  for (const count of [20, 30, 34]) {
    await more.click()
    await expect(entries).toHaveCount(count)
  }
  await expect(more).toBeHidden()
  // Comparing sets shows that no entry names another source, and an empty list would fail as well.
  expect(new Set(await entries.locator('header span').allTextContents())).toEqual(new Set(['币安']))
})

test('the community’s lists end at their total', async ({ page }) => {
  await open(page, '/exchange/dynamic')
  await expect(page.locator('.entry')).toHaveCount(10)
  await open(page, '/exchange/hot')
  await expect(page.locator('h1')).toHaveText('最热')
  const more = page.getByRole('button', { name: '查看更多>' })
  for (const count of [20, 25]) {
    await more.click()
    await expect(page.locator('.entry')).toHaveCount(count)
  }
  await expect(more).toBeHidden()
})

test('an article loses its styles and scripts, and is shared whole', async ({ page, misbehave, servers }) => {
  await misbehave(article({ share_content: 'A&B #1', content: '<!-- x --><p style="color:red" onclick="1">正文</p><script>1</script>' }))
  await open(page, ARTICLE)
  // Comparing the whole innerHTML proves that the comment, the style, the handler and the script
  // with its text are gone, while the paragraph remains.
  await expect(page.locator('.content_text')).toHaveJSProperty('innerHTML', '<p>正文</p>')
  const { searchParams } = new URL(await page.getByTitle('分享到微博').getAttribute('href') ?? '')
  // The first parameter is skipped and the rest are compared in order. The & and # in the title
  // would cut the query short if they were not encoded, so reading A&B #1 back whole proves the
  // encoding.
  expect([...searchParams].slice(1)).toEqual([
    ['title', 'A&B #1（@Marlitovex的微博）'], ['url', `${servers.service}/mobile-site${ARTICLE}`], ['pic', ''], ['style', 'simple'],
  ])
  await page.getByLabel('分享到微信').hover()
  await expect(page.getByAltText('本页的二维码')).toBeVisible()
})

test('a vote needs a login, counts once the service agrees, and can be changed and taken back', async ({ page, logIn, misbehave }) => {
  await misbehave(article({}))
  await open(page, ARTICLE)
  const press = (name: string) => page.getByRole('button', { name }).click()
  const counts = page.locator('.art_action b')
  await press('利好')
  await expect(page).toHaveURL(/user\/login/)
  await logIn()
  await open(page, ARTICLE)
  // One failing answer: the message appears and both counts must stay where they were.
  await misbehave({ match: 'v3/news/action', mode: 'code', times: 1 })
  await press('利空')
  await expect(page.getByText('服务暂时不可用')).toBeVisible()
  await expect(counts).toHaveText(['10', '3'])
  // Starting from 10 and 3, a good vote gives 11 and 3, switching sides moves it to 10 and 4, and
  // pressing the same side again takes it back to 10 and 3.
  for (const [name, expected] of [['利好', ['11', '3']], ['利空', ['10', '4']], ['利空', ['10', '3']]] as const) {
    await press(name)
    await expect(counts).toHaveText([...expected])
  }
})

test('an unknown article is not found', async ({ page }) => {
  await open(page, '/exchange/binance/dynamic/7')
  await expect(page.locator('main')).toContainText('404')
})

test('the guide has its pictures, and its navigator leads through it', async ({ page }) => {
  await open(page, '/exchange/gradeguide')
  const navigator = page.locator('.guide_guide')
  await expect(navigator).toBeInViewport({ ratio: 1 })
  // naturalWidth stays 0 until an image has loaded, so polling for eleven non-zero widths also
  // catches broken pictures.
  await expect.poll(() => page.locator('.rating-guide img').evaluateAll(all => all.filter(one => one instanceof HTMLImageElement && one.naturalWidth).length)).toBe(11)
  for (const [text, reached] of [['评测指标', '#point1'], ['评级优势', '#point2'], ['联系方式', '#point3'], ['返回顶部', 'h1']] as const) {
    await navigator.getByText(text).click()
    await expect(page.locator(reached)).toBeInViewport()
  }
  // Routes live in the hash, so a plain jump to #point1 would have replaced the route; the address
  // must survive all four presses.
  await expect(page).toHaveURL(/#\/exchange\/gradeguide\/?$/)
})
