/*
 * Checks the 简况 tab of a coin page, and the full description and history pages that it links to.
 * Tests of the tab go through openProfile, which opens the coin, picks the tab and waits for it to
 * load; small locators then find a section by its id, a fact by its title, or the navigator.
 * Replies that a test wants to fail or to replace are set up ahead of the load or click that asks
 * for them.
 */
import type { Page } from '@playwright/test'
import { expect, open, test } from './fixtures'

async function openProfile(page: Page, code: string) {
  await open(page, `/currencies/${code}/`)
  await page.getByRole('tab', { name: '简况' }).click()
  // Until the tab stops being busy, a check that something is absent could pass merely because
  // nothing has arrived yet.
  await expect(page.locator('.intro-tab')).toHaveAttribute('aria-busy', 'false')
}

const section = (page: Page, id: string) => page.locator(`[id="${id}"]`)
const fact = (page: Page, title: string) => page.locator('.intro-tab dl > div').filter({ has: page.getByText(title, { exact: true }) }).locator('dd')
const navigator = (page: Page) => page.getByRole('navigation', { name: '页内导航' })
const answer = (data: unknown, code = 200) => ({ mode: 'body', value: { code, data } })

test('the navigator stands whichever request fails, and follows the sections as they are now', async ({ page, misbehave }) => {
  // Fails once only, so leaving the tab and coming back further down loads the history, and the
  // navigator gains its entry.
  await misbehave({ match: 'v2/coin/bigevent', mode: 'status', times: 1 })
  await openProfile(page, 'uniswap')
  await expect(navigator(page)).toContainText('团队信息')
  await expect(navigator(page)).not.toContainText('发展历程和路线')
  await page.getByRole('tab', { name: '钱包', exact: true }).click()
  await page.getByRole('tab', { name: '简况' }).click()
  await expect(navigator(page)).toContainText('发展历程和路线')

  const shares = section(page, '代币分配').locator('tbody td:nth-child(3)')
  await expect(shares).toHaveCount(10)
  await section(page, '代币分配').getByRole('button', { name: '展开' }).click()
  await expect(shares).toHaveCount(12)
  // parseFloat reads the leading number and drops what follows, so 12.5% gives 12.5; the index
  // that map passes along is ignored.
  const percents = (await shares.allTextContents()).map(parseFloat)
  // toSorted returns a copy; sorting in place would compare the list with itself.
  expect(percents).toEqual(percents.toSorted((one, other) => other - one))

  await section(page, '销毁记录').evaluate(element => element.scrollIntoView())
  await expect(navigator(page).locator('.active')).toHaveText('销毁记录')
  await navigator(page).getByRole('button', { name: '创始人/项目Q&A' }).click()
  await expect(section(page, '创始人QA').getByRole('heading')).toBeInViewport()
  await expect(navigator(page)).toBeInViewport()

  await page.getByRole('button', { name: '查看简介' }).first().click()
  await expect(page.getByRole('dialog')).toContainText('主导了协议')
})

test('a thin record tells only what is true', async ({ page, misbehave }) => {
  const contracts = [{ platform: 'ETH', address: '0xa' }, { platform: 'NONE', address: '0xb', isnotpublic: true }]
  // A maximum of -1 times the price of 2 must not show up as a market value of -2, and the sale
  // price of 1 has to give way to icoprice_status 2, which reads 未公开.
  const record = { symbol: 'BTC', name: 'Bitcoin', price: 2, maxsupply: -1, is_infinity_supply: true, online_time: '1990-01-01', icoprice_usd: 1, icoprice_status: 2 }
  await misbehave({ match: 'coin/web-coininfo', ...answer({ ...record, contracts, founders: [{ name: 'Ada' }] }) })
  await openProfile(page, 'bitcoin')
  await expect(fact(page, '最大供应量')).toHaveText('无上限(无限供应)')
  await expect(fact(page, '最大供应市值')).toHaveText('--(无限供应)')
  await expect(fact(page, '众筹价格')).toHaveText('未公开')
  await expect(fact(page, '持币地址数')).toHaveText('数据待采集')
  await expect(fact(page, '首日开盘价')).toHaveCount(0)
  // The platform is in lower case within the link. The locator is strict, so this also proves that
  // the unpublished contract has no link.
  await expect(fact(page, '智能合约').getByRole('link')).toHaveAttribute('href', /explorer\/eth\/0xa$/)
  await expect(fact(page, '智能合约')).toContainText('智能合约代码未公开')
  await expect(navigator(page).getByRole('button')).toHaveText(['币种简介', '核心要点', '发展历程和路线', '团队信息'])
  await expect(section(page, '团队信息')).toContainText('Ada')
})

test('a coin that isn’t traded yet has no gain, and one without a crowd sale says so', async ({ page }) => {
  await openProfile(page, 'novaswap')
  await expect(fact(page, '投资回报')).toHaveText('--')
  await expect(fact(page, '众筹价格')).toHaveText('未众筹')
  await expect(page.locator('.coinInfoHeader')).toContainText('投资回报--')
})

test('a long core point is folded, anew for each topic', async ({ page }) => {
  await openProfile(page, 'bitcoin')
  const points = section(page, '核心要点')
  await points.getByRole('tab', { name: '技术特点' }).click()
  await points.getByRole('button', { name: '展开全部' }).click()
  await points.getByRole('tab', { name: '风险提示' }).click()
  await expect(points.getByRole('button')).toHaveCount(0)
  await points.getByRole('tab', { name: '技术特点' }).click()
  // The topic was unfolded before and is folded again: that state doesn’t outlive a change of
  // topic.
  await expect(points.getByRole('button')).toHaveText('展开全部')
})

test('the rating keeps its chart and period when the firm is silent, and says when it has no scores', async ({ page, misbehave }) => {
  const match = 'wapiv2/api/widget/selectEcologyScoreHistory'
  await openProfile(page, 'bitcoin')
  const rating = section(page, '项目评级')
  const asked = page.waitForResponse(/selectEcologyScoreHistory\?exchangeCode=marlitovex&tokenCode=bitcoin&dayType=3$/)
  await rating.getByRole('tab', { name: '近3月' }).click()
  // This reply has to be in before the next failure is set up, which is meant for the 近1月 request.
  await asked

  await misbehave({ match, mode: 'status', times: 1 })
  await rating.getByRole('tab', { name: '近1月' }).click()
  // The selection goes back to the period whose chart is still drawn, so that label and chart
  // agree.
  await expect(rating.getByRole('tab', { selected: true })).toHaveText('近3月')
  await expect(rating.locator('canvas')).toBeVisible()

  // The body’s code is 30 here instead of 200, and the score still shows. A change of -2 is
  // written -2.00%, right behind 61.5.
  await misbehave({ match, ...answer({ score: 61.5, changed: -2, ecologyHistory: [] }, 30) })
  await rating.getByRole('tab', { name: '近1月' }).click()
  await expect(rating).toContainText('未有表现得分数据')
  await expect(rating).toContainText('61.5-2.00%')
})

test('the whole description and the whole history lead back to their subject', async ({ page }) => {
  const way = page.getByRole('navigation', { name: '当前位置' })
  await openProfile(page, 'bitcoin')
  await page.getByRole('link', { name: '阅读完整内容' }).click()
  await expect(page.getByRole('heading', { name: 'BTC-比特币 简介详情' })).toBeVisible()
  await expect(page.getByRole('link', { name: '开发文档' })).toBeVisible()
  await way.getByRole('link', { name: 'BTC-Bitcoin 比特币' }).click()
  await page.getByRole('tab', { name: '简况' }).click()
  await page.getByRole('link', { name: '查看完整列表' }).click()
  await expect(way).toContainText('BTC-Bitcoin比特币发展历程和路线')
  await expect(page.locator('.eventList li').last()).toHaveText(/2009-01-03.*Bitcoin 正式上线/)

  await open(page, '/event/2/101/')
  // After /event/ come a kind and an id: 2 with 101 leads back to wallet 101, while 1 with binance
  // leaves the way empty.
  await expect(way.getByRole('link', { name: 'Amber Wallet' })).toHaveAttribute('href', '#/wallet/101.html')
  await open(page, '/event/1/binance')
  await expect(page.locator('.eventList li').last()).toContainText('Binance 正式上线')
  await expect(way).toHaveText('')
})

test('where there is no such coin, its description says so', async ({ page }) => {
  await open(page, '/coindetails/nosuch')
  await expect(page.locator('main')).toContainText('币种不存在')
})
