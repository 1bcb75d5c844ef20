import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'

async function windowState(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  return (await devtools.send('Browser.getWindowForTarget')).bounds.windowState
}

test('the page moves its window by the functions of the shell', async ({ client }) => {
  const page = await client.page()
  await page.evaluate(() => window.shell?.maximize())
  await expect.poll(() => windowState(page)).toBe('maximized')
  await page.evaluate(() => window.shell?.maximize())
  await expect.poll(() => windowState(page)).toBe('normal')
  await page.evaluate(() => window.shell?.closeWindow())
  expect(await client.exit).toBe(0)
})

test('a second launch brings the window back, and ends', async ({ client }) => {
  const page = await client.page()
  await page.evaluate(() => window.shell?.minimize())
  await expect.poll(() => windowState(page)).toBe('minimized')
  expect(await client.startAgain()).toMatchObject({ code: 0, errors: '' })
  await expect.poll(() => windowState(page)).toBe('normal')
})

test('a port that another program holds ends the start with a sentence', async ({ client }) => {
  const page = await client.page()
  const another = await client.startAgain({ PROFILE: `${client.folder}/another` })
  expect(another).toMatchObject({ code: 1, output: '', errors: expect.stringMatching(/^Port \d+ is in use by another program.*\n$/) })
  await expect(page.locator('.pageMain')).toBeAttached()
})

test('the window stays with the client: its own paths become routes, other sites open in the system’s browser', async ({ client }) => {
  const page = await client.page()
  await page.evaluate(() => { location.href = '/exchange/' })
  await expect(page).toHaveURL(`${client.origin}/index.html/#/exchange/`)
  await page.evaluate(() => { location.href = 'https://example.com/a?b=1' })
  await expect.poll(client.openedAddresses).toEqual(['https://example.com/a?b=1'])
  await page.evaluate(() => window.shell?.openAddress('file:///etc/passwd'))
  await page.locator('body').evaluate((body) => { body.innerHTML = '<a href="https://example.org/" target="_blank">elsewhere</a>' })
  await page.getByText('elsewhere').click()
  await expect.poll(client.openedAddresses).toEqual(['https://example.com/a?b=1', 'https://example.org/'])
  await expect(page).toHaveURL(`${client.origin}/index.html/#/exchange/`)
  expect(page.context().pages()).toHaveLength(1)
})

