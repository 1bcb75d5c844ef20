/*
 * Opens articles, authors, tutorials and the boxes beside an article, and checks what readers get
 * to see. For the contents of articles, detail() builds an answer of the service, misbehave() puts
 * it in place, and only then is a page opened, which shows the given text. Tests of cleaning put
 * many cases into one article and compare what is left of them, in order, with a table of
 * expectations. The later tests deal with answers that fail once or come late, and with what stays
 * on the page meanwhile.
 */
import { expect, open, test } from './fixtures'

/** One that is filed under several coins. */
const ARTICLE = '/news/100480002.html'
/**
 * The author decides how the content is read, so userid is the part that tests vary along with the
 * text. It may be a number or a string.
 */
const detail = (userid: number | string, content: string) => ({
  match: 'v4/news/detail', mode: 'body', value: { code: 200, data: { newsdetail: { id: 1, title: '标题', issuetime: 1728000000, userid, content } } },
})

test('only the one author’s articles are Markdown, and neither kind runs anything or looks like the client', async ({ page, misbehave }) => {
  // One text for both kinds of article: Markdown, HTML with a handler and with class names of the
  // client's own, and a bare address after a line break.
  const text = '**粗** <i onclick="window.hurt=1" class="market-list fullScreen">斜</i>\nhttps://example.com/a'
  const body = page.locator('.content_text')
  await misbehave({ match: 'v3/news/hot', mode: 'dead' })
  await misbehave(detail('10000211', text))
  await open(page, '/news/1.html')
  // As Markdown, the stars become bold, the line break holds and the bare address becomes a link,
  // while the HTML makes no element.
  await expect(body.locator('strong')).toHaveText('粗')
  await expect(body.locator('br + a')).toHaveAttribute('href', 'https://example.com/a')
  await expect(body.locator('i')).toHaveCount(0)
  await misbehave(detail(7, text))
  await open(page, '/news/2.html')
  // As HTML, the element stays but loses its handler and its classes, and the stars are plain
  // characters.
  await expect(body.locator('i:not([onclick])')).toHaveText('斜')
  await expect(body).toContainText('**粗**')
  await expect(page.locator('.market-list')).toHaveCount(0)
})

test('an article keeps the styles that can do no harm, and no other', async ({ page, misbehave }) => {
  // Each case has a tag, the style it comes with and the style that must be left, where null means
  // no attribute at all. Shorthands are reduced to their harmless parts: of the font only weight
  // and slant stay, not 90px. Escapes count as what they stand for in CSS, so \78 is an x and \69
  // an i: the alignment is kept and the position dropped. Pictures may keep a width in percent or
  // em, but not in vw.
  const styles = [
    ['p', 'TEXT-ALIGN: center !important; position: fixed; inset: 0; z-index: 9999', 'text-align: center'],
    ['p', 'font: italic bold 90px/9 serif; color: red; --blue: red', 'font-weight: bold; font-style: italic'],
    ['b', 'text-decoration: underline 99px url(https://a.example); text-decoration: line-through 99px red', 'text-decoration-line: line-through'],
    ['p', 'background: url(https://a.example/seen); behavior: url(x); width: 9999px; transform: scale(99); margin: -999px', null],
    ['p', 'text-align: var(--x, center); font-weight: calc(1px); text-align: expression(alert(1)); font-style: oblique 90deg', null],
    ['p', 'te\\78t-align: r\\69ght; /*;*/ pos\\69tion: fixed', 'text-align: right'],
    ['img', 'width: 50%; height: 9999px; display: block', 'width: 50%'],
    ['img', 'width: 1.2em', 'width: 1.2em'],
    ['img', 'width: 100vw', null],
  ] as const
  await misbehave(detail(7, styles.map(([tag, style]) => `<${tag} style="${style}"></${tag}>`).join('')))
  await open(page, '/news/3.html')
  // This reads what is there without waiting, so it relies on open() to return only when the
  // article is shown.
  const kept = await page.locator('.content_text > *').evaluateAll(all => all.map(element => element.getAttribute('style')))
  expect(kept).toEqual(styles.map(([,, expected]) => expected))
})

test('old centring, sections and numbers of steps hold, a video or frame becomes a link out to the web, and nothing else comes in with them', async ({ page, misbehave }) => {
  const link = (address: string) => ` <a href="${address}">${address}</a> `
  // Pairs of what an article holds and what must be left. Numbers of steps stay only on their own
  // elements and within bounds: 3 is kept, 99999 and "8;x" are not. An address without a scheme
  // gets https, the first of several sources wins, and a quote in an address is encoded so that it
  // can't end the attribute. Script, data and file addresses leave nothing, nor do those within
  // the client itself.
  const texts = [
    ['<p align="CENTER">中</p>', '<p style="text-align: center">中</p>'],
    ['<p align="center;position:fixed" style="inset: 0">中</p>', '<p>中</p>'],
    ['<center style="position: fixed" onclick="hurt=1">中</center>', '<center>中</center>'],
    ['<section align="center" onclick="hurt=1">中</section>', '<section style="text-align: center">中</section>'],
    ['<ol start="3"><li value="7">七</li><li value="8;x">八</li></ol>', '<ol start="3"><li value="7">七</li><li>八</li></ol>'],
    ['<ol start="99999" value="3"><li start="2">一</li></ol><p start="2" value="2">二</p>', '<ol><li>一</li></ol><p>二</p>'],
    ['<video src="//a.example/v.mp4" poster="x:" onerror="hurt=1"><b>旧</b></video>', link('https://a.example/v.mp4')],
    ['<video><source src="http://a.example/1.mp4"><source src="http://a.example/2.mp4"></video>', link('http://a.example/1.mp4')],
    [`<iframe src='https://a.example/"><img src=x: onerror=hurt=1>' srcdoc="<script>hurt=1</script>"></iframe>`, link('https://a.example/%22%3E%3Cimg%20src=x:%20onerror=hurt=1%3E')],
    ['<iframe src=" java&#10;script:hurt=1"></iframe><iframe src="data:text/html,a"></iframe><iframe srcdoc="a"></iframe>', ''],
    ['<video src="/user/login"></video><iframe src="#/user/login"></iframe><iframe src="file:///etc/hosts"></iframe>', ''],
    ['<svg><video src="https://a.example/"></video></svg><object data="https://a.example/"></object><embed src="https://a.example/">', ''],
  ] as const
  // A div around each case keeps the cases apart, even where nothing is left of one.
  await misbehave(detail(7, texts.map(([text]) => `<div>${text}</div>`).join('')))
  await open(page, '/news/4.html')
  const kept = await page.locator('.content_text > div').evaluateAll(all => all.map(element => element.innerHTML))
  expect(kept).toEqual(texts.map(([, expected]) => expected))
  // The handlers and scripts above would set this global if one of them ran.
  expect(await page.evaluate(() => 'hurt' in window)).toBe(false)
})

test('an article’s tables keep figures whole and scroll, and pictures stay in their sentence or cell', async ({ page, misbehave }) => {
  const picture = (size: number) => `<img src="data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' width='${size}' height='${size}'/%3E">`
  // A row of short figures and one cell of 400 characters, which competes with them for the width.
  const table = (figures: number) => `<table><tr>${'<td><b>$182.4417</b></td>'.repeat(figures)}<td>${'说明'.repeat(200)}</td></tr></table>`
  await misbehave(detail(7, `<p>前${picture(20)}后</p><p>前${picture(200)}后</p>${table(2)}${table(20)}<table><tr><td>${picture(20)}</td><td>${picture(40)}名</td></tr></table>`))
  await open(page, '/news/5.html')
  const text = page.locator('.content_text')
  // In a sentence, the picture of 20 pixels stays in line and the one of 200 gets a line of its
  // own. In cells, both stay beside their words.
  await expect.poll(() => text.locator('img').evaluateAll(all => all.map(picture => getComputedStyle(picture).display))).toEqual(['inline', 'block', 'inline', 'inline'])
  // An inline element has one rectangle for each line it is on, so a single one means that the
  // figure isn't broken.
  const lines = await text.locator('b').evaluateAll(all => all.map(figure => figure.getClientRects().length))
  expect(new Set(lines)).toEqual(new Set([1]))
  // With two figures the long text wraps and the table fits; with twenty it has to scroll.
  expect(await text.locator('table').evaluateAll(all => all.map(table => table.scrollWidth > table.clientWidth))).toEqual([false, true, false])

  const long = '说明'.repeat(200)
  const dates = ['2026-12-28', '<p>12月28日</p>', '2026年12月28日 18:00', '-1,234.56%']
  await misbehave(detail(7, `<table><tr><td>${picture(300)}</td><td>${long}</td></tr></table><table><tr>${dates.map(date => `<td>${date}</td>`).join('')}<td>${long}</td></tr></table>`))
  await open(page, '/news/6.html')
  await expect.poll(() => text.locator('img').evaluateAll((all: HTMLImageElement[]) => all.map(({ width }) => width))).toEqual([300])
  // The cells of a row share one height, so the contents are measured instead, through a range.
  const heights = await text.locator('table').nth(1).locator('td').evaluateAll(all => all.map((cell) => {
    const words = document.createRange()
    words.selectNodeContents(cell)
    return words.getBoundingClientRect().height
  }))
  // Less than 40 pixels means a single line. The four dates and figures must keep to one, and the
  // long text must not, or the count would be five.
  expect(heights.filter(height => height < 40).length).toBe(dates.length)
})

test('a coin that doesn’t come leaves the former one and its tab', async ({ page, misbehave }) => {
  await open(page, ARTICLE)
  const box = page.locator('.quotation')
  const [first, second] = [box.getByRole('tab').nth(0), box.getByRole('tab').nth(1)]
  await expect(first).toHaveAttribute('aria-selected', 'true')
  await misbehave({ match: 'v4/news/news_markets', mode: 'code', times: 1 })
  // Waiting for the failed answer matters: the first tab is selected before it comes anyway, so an
  // earlier check would prove nothing.
  await Promise.all([page.waitForResponse(/news_markets/), second.click()])
  await expect(first).toHaveAttribute('aria-selected', 'true')
  await expect(box.locator('.name span')).toHaveText(await first.innerText())
  await second.click()
  await expect(box.locator('.name span')).toHaveText(await second.innerText())
})

test('linked articles open with and without their ending, an unpublished one only as a preview', async ({ page }) => {
  for (const [path, title] of [['/news/10243751', '什么是ETH Gas'], ['/news/9405519.html', '什么是无常损失'], ['/news/9448481.html?preview=1', '龙网']] as const) {
    await open(page, path)
    await expect(page.locator('h1')).toContainText(title)
  }
  await open(page, '/news/7.html')
  await expect(page.locator('main')).toContainText('404')
})

test('an author’s articles grow to their end, and a failed page is asked for again', async ({ page, misbehave }) => {
  await open(page, '/author/10000211')
  const more = page.getByRole('button', { name: '查看更多' })
  await expect(page.locator('.tag_header')).toContainText('Marli研究院34 文章')
  await misbehave({ match: 'v4/news/news_user', mode: 'code', times: 1 })
  await more.click()
  await page.getByRole('button', { name: '加载失败，重试' }).click()
  // The retry has brought the second ten, so counting starts at 20. The last step adds only four,
  // and there is no button left to press after it.
  for (const count of [20, 30, 34]) {
    await expect(page.locator('.art_list')).toHaveCount(count)
    if (count < 34) await more.click()
  }
  await expect(more).toBeHidden()
  const tag = page.locator('.art_list .tags').first()
  const name = await tag.innerText()
  await tag.click()
  await expect(page.locator('h1')).toHaveText(name)
})

test('a wallet’s tutorials go on from the last one, and lead to their articles', async ({ page }) => {
  await open(page, '/tutorial/101')
  await expect(page.locator('h1')).toHaveText('Amber Wallet 钱包教程')
  await page.getByRole('button', { name: '查看更多' }).click()
  await expect(page.locator('.entry')).toHaveCount(12)
  const last = page.locator('.entry h2').last()
  // The title is read before the press, which leaves this page.
  const title = await last.innerText()
  await last.click()
  await expect(page.locator('h1')).toHaveText(title)
  await expect(page.locator('.content_text h2')).toHaveText('操作步骤')
})

test('a box beside an article waits for those above it, so that none moves its links, but not for more than two seconds', async ({ page }) => {
  let answer = () => Promise.resolve()
  // The request is held back, and answer() lets it go on later.
  await page.route(/v4\/news\/news_markets/, (route) => { answer = () => route.continue() })
  await open(page, ARTICLE)
  const link = page.locator('.hotTags a').first()
  // The two seconds are an animation on the column. Pausing it and setting its time by hand tests
  // the limit without waiting and without depending on how fast the page loads.
  const patienceAt = (time: number) => page.locator('aside').evaluate((column, time) => {
    for (const animation of column.getAnimations()) {
      animation.pause()
      animation.currentTime = time
    }
  }, time)
  await expect(link).toBeAttached()
  await patienceAt(2000)
  await expect(link).toBeVisible()
  // Going back to 1900 hides the link again. As the animation stays paused there, it can only be
  // the answer that shows the link afterwards, not the time.
  await patienceAt(1900)
  await expect(link).toBeHidden()
  await answer()
  await expect(link).toBeVisible()
  await expect(page.locator('.quotation')).toBeVisible()
})
