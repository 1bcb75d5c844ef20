/*
 * Opens the company texts, the job postings, the roadshow and the site directory in a browser and
 * compares what they show with fixed texts, counts and positions. The tests share no state, but
 * the steps within one build on each other. In the first, `misbehave` changes the service's
 * answers between clicks, so each change has to stand before the click whose request it should
 * meet.
 */
import { expect, open, test } from './fixtures'

test('the footer leads to the company texts, each tab shows its own, and no answer is the error page', async ({ page, misbehave }) => {
  await open(page, '/apply_guide/')
  await expect(page.getByRole('button', { name: '我要入驻' })).toBeVisible()
  await page.locator('footer').getByRole('link', { name: '广告合作' }).click()
  await expect(page.locator('.foreign-cell-box', { hasText: '广告合作' })).toBeVisible()
  await expect(page.locator('.foreign-new-sub-text')).toBeHidden()
  await expect(page.locator('.webInroduce')).toContainText('总部')

  const tabs = page.getByRole('navigation', { name: '公司信息' })
  await expect(tabs.getByRole('link')).toHaveText(['关于我们', '常见问题', '免责声明'])
  // The tab has to show its text even while this request gets no answer.
  await misbehave({ match: 'v2/tool/seo', mode: 'dead' })
  await tabs.getByText('免责声明').click()
  await expect(page.getByRole('heading', { name: '免责和版权声明' })).toBeVisible()
  await expect(page.locator('.company-text')).toContainText('不构成任何投资建议')
  await expect(page.locator('.webInroduce')).not.toContainText('总部')

  // An empty answer is not a failure: the tab stays and says that there is no data. Only the dead
  // service further down brings the error page.
  await misbehave({ match: 'home/footer', mode: 'empty' })
  await tabs.getByText('关于我们').click()
  await expect(page.locator('.about-textBox')).toHaveText('关于我们暂无数据')

  await misbehave({ match: 'home/footer', mode: 'dead' })
  await tabs.getByText('常见问题').click()
  // The address has already moved to the chosen tab when the error page appears.
  await expect(page).toHaveURL(/#\/faq\/$/)
  await expect(page.getByRole('button', { name: '刷新页面' })).toBeVisible()
})

test('one posting at most is open', async ({ page }) => {
  await open(page, '/joinus')
  // This matches whatever is visible at the moment. The checks on it demand a single element, so a
  // second open posting would make them fail.
  const shown = page.locator('.collapse-content:visible')
  await page.getByRole('button', { name: '展开首席技术官' }).click()
  await expect(shown).toHaveCSS('height', '500px')
  await page.getByRole('button', { name: '展开运维工程师' }).click()
  await expect(shown.getByRole('heading')).toHaveText(['岗位职责', '主要工作', '任职要求'])
  await page.getByRole('button', { name: '收起运维工程师' }).click()
  await expect(shown).toHaveCount(0)
})

test('the roadshow lists its events from the first on, and only an open one takes sign-ups', async ({ page }) => {
  await open(page, '/event/speech')
  const rows = page.locator('.globalgo tbody tr')
  await expect(rows.first().locator('td')).toHaveText(['第1场', '深圳', /南山区/, '2019-01-12', '活动回顾 >', '已结束'])
  // One entry for each row, in order, which also fixes the number of rows at seven.
  await expect(rows.locator('td:last-child')).toHaveText(['已结束', '已结束', '已结束', '名额已满', '马上报名', '马上报名', ''])
  await expect(rows.nth(3).getByRole('link')).toHaveCount(0)
  // `nth` counts from zero: this is the fifth row, and its link ends in 5.
  await expect(rows.nth(4).getByRole('link')).toHaveAttribute('href', /sign-up\/5$/)
})

test('the site directory folds groups of more than eight, and its index stays in view', async ({ page }) => {
  await open(page, '/privacy.html')
  await page.getByRole('link', { name: '导航', exact: true }).click()
  // Nine and eight links lie on both sides of the limit: the first group shows eight and a button,
  // the second shows all and has none.
  const [ofNine, ofEight] = [page.locator('#type1'), page.locator('#type2')]
  await expect(ofNine.getByRole('link')).toHaveCount(8)
  await expect(ofEight.getByRole('button')).toHaveCount(0)
  await ofNine.getByRole('button', { name: '展开' }).click()
  await expect(ofNine.getByRole('link')).toHaveCount(9)

  const index = page.getByRole('navigation', { name: '网站分类' })
  await index.getByText('资讯媒体').click()
  await expect(index.locator('[aria-current=true]')).toHaveText('资讯媒体')
  // With -1 digits the tolerance is 5 pixels, so anything between 95 and 105 passes once scrolling
  // has come to rest.
  await expect.poll(async () => (await page.locator('#type3').boundingBox())?.y).toBeCloseTo(100, -1)
  // The page has scrolled, yet the index stands 70 pixels below the upper edge of the window.
  expect((await index.boundingBox())?.y).toBe(70)
})
