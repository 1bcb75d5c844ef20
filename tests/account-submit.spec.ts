/*
 * Submits coins through the listing form and compares messages, marked fields and the requests
 * sent; further tests fetch logos and the listing sheet. The helpers address a field by its
 * `data-field` key, and `fillIn` returns what it typed so that a test can compare the request with
 * it. The tests of the form start on its page through `startsAt`, while the others open theirs
 * themselves. A logo has to be chosen separately, since `fillIn` covers the text fields alone.
 */
import { randomUUID } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { strFromU8, unzipSync } from 'fflate'
import { demandCaptcha, serveCaptcha } from './captcha'
import { expect, leaveAndReturn, open, test } from './fixtures'

const field = (page: Page, key: string) => page.locator(`[data-field=${key}]`)
const input = (page: Page, key: string) => field(page, key).locator('input, textarea')
const toast = (page: Page, text: string) => page.locator('.el-message', { hasText: text })
/**
 * The name is matched in both languages, so the helper also works after a switch to English.
 */
const submit = (page: Page) => page.locator('.coinSubmit').getByRole('button', { name: /^(提交|SUBMIT)$/ }).click()

/** Chooses a picture; zeros behind its end bring the file to a size. */
async function chooseLogo(page: Page, { width = 200, height = 200, bytes = 0, mimeType = 'image/png' } = {}) {
  const address = await page.evaluate(size => Object.assign(document.createElement('canvas'), size).toDataURL(), { width, height })
  const picture = Buffer.from(address.split(',')[1] ?? '', 'base64')
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), field(page, 'fileBase').getByRole('button').click()])
  // `Buffer.concat` fills up to the given length with zeros. With `bytes` at 0 the picture's own
  // length is used and nothing is added; a number below that length would cut the picture off.
  await chooser.setFiles({ name: 'logo.png', mimeType, buffer: Buffer.concat([picture], bytes || picture.length) })
}

async function fillIn(page: Page, more: Record<string, string> = {}) {
  // A random site for each call, because the form refuses a link that was submitted before.
  const site = `https://${randomUUID()}.example.com`
  // `more` comes last, so it can replace a default as well as add a field.
  const typed = { officialpost: `${site}/post`, symbol: 'NEW', name: 'Newcoin', sitelink: site, submitteremail: 'team@example.com', ...more }
  for (const [key, value] of Object.entries(typed)) await input(page, key).fill(value)
  return typed
}

test.describe('the coin form', () => {
  test.use({ startsAt: '/submit/coin/' })

  test('outlasts a failure and a refusal, sends a supply digit for digit, and knows the coin afterwards', async ({ page, misbehave }) => {
    await chooseLogo(page)
    // Beyond 2^53 a JavaScript number can't hold each integer, so a conversion on the way would
    // change the last digits. The leading zero has to go, as JSON allows none.
    const typed = await fillIn(page, { totalsupply: '098765432109876543' })
    await input(page, 'onlinetime').click()
    // The first day of the month shown, here the current one.
    await page.locator('.el-date-table td.available').first().click()
    await page.getByText('如果供应量是无限').click()

    await misbehave({ match: 'sumit/coin/add', mode: 'dead' })
    await submit(page)
    await expect(toast(page, '网络错误')).toBeVisible()
    // The HTTP exchange and the code are fine, yet `success` is false: the form shows the
    // service's own message.
    await misbehave({ match: 'sumit/coin/add', mode: 'body', value: { code: 200, msg: '成功', data: { success: false, message: '暂停收录' } } })
    await submit(page)
    await expect(toast(page, '暂停收录')).toBeVisible()

    await misbehave({ mode: 'normal' })
    await misbehave({ match: 'sumit/coin/add', mode: 'slow', value: 3000 })
    const [request] = await Promise.all([page.waitForRequest(/coin\/add/), submit(page)])
    // The page is left while the request is under way. On return the panel must still be busy and
    // then report the success.
    await leaveAndReturn(page)
    await expect(page.locator('.submit-panel')).toHaveAttribute('aria-busy', 'true')
    await expect(page.getByRole('heading', { name: '提交成功' })).toBeInViewport()
    // Checked in the raw text, because parsing would round the supply. That is also why the
    // comparison of the parsed body accepts any number there.
    expect(request.postData()).toContain('"totalsupply":98765432109876543,"circulatingsupply":0,')
    // Worked out in the page, since the browser's time zone may differ from that of the test
    // process.
    const onlinetime = await page.evaluate(() => new Date(new Date().getFullYear(), new Date().getMonth()).toISOString())
    expect(request.postDataJSON()).toMatchObject({ ...typed, totalsupply: expect.any(Number), isinfinitysupply: 1, onlinetime })
    // A text field left empty is not sent at all, unlike the circulating supply, which goes out as
    // 0.
    expect(request.postDataJSON()).not.toHaveProperty('blockchainurl')

    await leaveAndReturn(page)
    await expect(input(page, 'sitelink')).toHaveValue('')
    await input(page, 'sitelink').fill(typed.sitelink)
    // Leaving the field starts the check, which now finds the link that was just submitted.
    await input(page, 'sitelink').blur()
    await expect(field(page, 'sitelink')).toContainText('已有人提交相同内容，无需再次提交')
  })

  test('marks what is missing, and what could not be checked', async ({ page, misbehave }) => {
    await submit(page)
    await expect(toast(page, '简称不能为空')).toBeVisible()
    // The list fixes the order and the number of the marks. The fourth has the text that the
    // message above shows.
    await expect(page.locator('.el-form-item__error')).toHaveText(['内容不能为空', '内容不能为空', '内容不能为空', '简称不能为空', '内容不能为空', '内容不能为空'])
    // The form starts further down; its head must be in view for the marks to be seen from the
    // top.
    await expect(page.getByText('免费的币种收录渠道')).toBeInViewport()

    await misbehave({ match: 'sumit/coin/check', mode: 'dead' })
    await chooseLogo(page)
    await fillIn(page)
    await submit(page)
    await expect(toast(page, '网络错误')).toBeVisible()
    // Two of the fields are checked with the service, and both are marked when it doesn't answer.
    await expect(page.locator('.coinSubmit .is-error')).toHaveCount(2)
    await misbehave({ mode: 'normal' })
    // Nothing is typed again: the second submission has to repeat the failed checks by itself.
    await submit(page)
    await expect(page.getByRole('heading', { name: '提交成功' })).toBeVisible()
  })

  test('keeps its logo after a wrong file, and loses it to one with too many pixels', async ({ page }) => {
    // Both limits are met exactly: 500 pixels each way and 2 × 1024 × 1024 = 2,097,152 bytes. The
    // next file is one byte larger and is refused.
    await chooseLogo(page, { width: 500, height: 500, bytes: 2_097_152 })
    await expect(page.locator('img.preview')).toBeVisible()
    await chooseLogo(page, { bytes: 2_097_153 })
    await expect(toast(page, '图片大小错误')).toBeVisible()
    await chooseLogo(page, { mimeType: 'image/gif' })
    await expect(toast(page, '图片格式错误')).toBeVisible()
    // Wrong size and wrong type are refused without touching the logo chosen before.
    await expect(page.locator('img.preview')).toBeVisible()
    // One pixel too many is a different case: the earlier logo is gone as well, so the submission
    // below asks for a picture.
    await chooseLogo(page, { width: 501, height: 501 })
    await expect(toast(page, '图片宽度过大')).toBeVisible()
    await expect(page.getByText('未选择文件')).toBeVisible()
    await fillIn(page)
    await submit(page)
    await expect(toast(page, '请选择一张图片')).toBeVisible()
  })

  test('is sent by its button alone, and keeps all but its messages in English', async ({ page, context }) => {
    // Needed for the page to write the text and for the test to read it back.
    await context.grantPermissions(['clipboard-read', 'clipboard-write'])
    await chooseLogo(page)
    await fillIn(page)
    // Enter in a field must not send the form; the steps below still need it open.
    await page.keyboard.press('Enter')
    await input(page, 'totalsupply').fill('many')
    await input(page, 'totalsupply').blur()
    await expect(page.locator('.coinSubmit .is-error')).toHaveCount(1)
    await page.getByRole('tab', { name: 'English' }).click()
    // The switch removes the messages, which were in the other language, while the wrong value
    // stays in its field.
    await expect(page.locator('.coinSubmit .is-error')).toHaveCount(0)
    await expect(input(page, 'totalsupply')).toHaveValue('many')
    await input(page, 'totalsupply').fill('21')
    await page.getByText('Click to copy post text').click()
    await expect(toast(page, 'copy succeed')).toBeVisible()
    expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/platform\. The project .*\nView more .* >> https:\S+\n\n@marlitovex$/)
    await submit(page)
    await expect(page.getByRole('heading', { name: 'Submitted Successfully' })).toBeVisible()
  })

  test('sends what is typed during the captcha, once it is checked, and nothing for who has left', async ({ page }) => {
    await demandCaptcha(page)
    // The script's promise stays open until the test calls `pass`, so things can be done while the
    // captcha is up. `pass` removes itself, and the next wait can't mistake an old captcha for a
    // new one.
    await serveCaptcha(page, '() => new Promise((resolve) => { window.pass = () => { resolve("stand-in"); delete window.pass } })')
    // The page was open before the captcha was set up and has to load again to meet it.
    await page.reload()
    const sent: unknown[] = []
    page.on('request', request => request.url().includes('coin/add') && sent.push(request.postDataJSON()))
    // Submits, waits for the captcha, acts while it is open and only then lets it pass.
    const submitAnd = async (meanwhile: () => Promise<unknown>) => {
      await submit(page)
      await page.waitForFunction('window.pass')
      await meanwhile()
      await page.evaluate('pass()')
    }
    await chooseLogo(page)
    const typed = await fillIn(page)

    // The user has gone to another page when the captcha passes, so nothing may be sent.
    await submitAnd(async () => {
      await page.getByText('下载LOGO').click()
      await page.locator('.logos').waitFor()
    })
    await page.goBack()
    // The input was valid at the click and is wrong when the captcha passes: it must be checked
    // once more before sending.
    await submitAnd(() => input(page, 'totalsupply').fill('many'))
    await expect(field(page, 'totalsupply')).toContainText('只能输入数字')
    await input(page, 'totalsupply').fill('21')
    await submitAnd(() => input(page, 'description').fill('A coin'))
    await expect(page.getByRole('heading', { name: '提交成功' })).toBeVisible()
    // The lengths of the lists are compared too, so the three submissions made exactly one
    // request, and it holds the description typed during the captcha.
    expect(sent).toMatchObject([{ ...typed, totalsupply: 21, description: 'A coin' }])
  })
})

test('a logo that can\'t be fetched frees the page again', async ({ page, misbehave }) => {
  await open(page, '/submit/coin/logo')
  await misbehave({ match: 'static/website', mode: 'status', value: 404 })
  await page.locator('.logos button').first().click()
  await expect(toast(page, '网络错误')).toBeVisible()
  // A failed download must release the panel, or no other logo could be fetched.
  await expect(page.locator('.submit-panel')).toHaveAttribute('aria-busy', 'false')
})

test('in the shell a logo is saved, and the listing form goes to the browser in the chosen language', async ({ client, openedAddresses, request }) => {
  const page = await client.page()
  // Waits until the client has drawn something, so that the navigation doesn't meet a page still
  // starting.
  await page.locator('main > *').first().waitFor({ state: 'attached' })
  await open(page, '/submit/coin/logo')
  // The fifth button, counted from zero, belongs to `LOGO5.png`, and the saved bytes must equal
  // those of the service's file.
  const [download] = await Promise.all([page.waitForEvent('download'), page.locator('.logos button').nth(4).click()])
  expect(download.suggestedFilename()).toBe('LOGO5.png')
  expect(await readFile(await download.path())).toEqual(await readFile('service/logos/5.png'))

  await open(page, '/submit/exchange/')
  await page.getByText('申请收录表格.xls').click()
  // The first address has to be there before the language changes, as the two are told apart by
  // their order.
  await expect.poll(openedAddresses).toHaveLength(1)
  await page.getByRole('tab', { name: 'English' }).click()
  await page.getByText('Listing Request Form.xls').click()
  await expect.poll(openedAddresses).toHaveLength(2)
  const [chinese = '', english = ''] = await openedAddresses()
  expect(chinese).toMatch(/\/static\/images\/exchange\/exchangelisting_cn\.xlsx\?v=\d+$/)
  // Apart from the language the addresses are the same, including the number behind `v=`.
  expect(english).toBe(chinese.replace('_cn', '_en'))
  // An xlsx file is a zip archive, and the text is looked for in the XML of its first sheet.
  const sheet = unzipSync(await (await request.get(english)).body())['xl/worksheets/sheet1.xml']
  expect(sheet && strFromU8(sheet)).toContain('Name of the exchange')
})
