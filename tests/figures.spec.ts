/*
 * Checks how numbers are rounded and written, by replacing the whole answer of an endpoint and
 * reading the text on the page. The replacement is ordered before the page is opened, since the
 * page asks while it loads. Several values carry a factor of 1 + 1e-10, which imitates the tail
 * that floating-point arithmetic leaves and that must not reach the reader.
 */
import { expect, open, test } from './fixtures'

const ether = [4.8e9, 1.2, 2.1e10, -0.8, 0.0527 * (1 + 1e-10), 3421.3567, -2, 1520]

test.describe('prices and rates keep the digits that tell them apart', () => {
  // Makes a test of every row: the path to open, the endpoint to replace, its data, and the texts
  // that must be found.
  for (const [path, match, data, texts] of [
    ['/data/stable.html?tab=1', 'v1/coin/stable/preminum', { data: [], list: [{ platform_name: 'A', data: [7.2312, 7.2349, 7.2331, 0.1] }] }, ['7.2312', '7.2349', '7.2331']],
    ['/data/dex', 'v1/dex/statistics', { data: ether }, ['$3421.3567', '0.0527Gwei']],
    ['/btccljbdjs.html/index2', 'v4/reducehalf/yearindex', [[2009, 0.39, 1e9, 0.0025, 1e9, 0.3875]], ['$0.0025', '0.3875']],
    ['/exchange/okex/market.html?marketType=1', 'v3/futuresmarket/exchange/futures', { list: [{ symbol: 'BTC', price: 1, fundsrate: 0.003251, martkets: [] }] }, ['0.003251%']],
  ] as const) {
    test(path, async ({ page, misbehave }) => {
      await misbehave({ match, mode: 'body', value: { code: 200, data } })
      await open(page, path)
      // Attached is enough, as a figure may stand outside the visible part of the page.
      for (const text of texts) await expect(page.getByRole('main').getByText(text)).toBeAttached()
    })
  }
})

test('shares of pairs and the turnover of coins have two decimals, and a tiny one is not told as none', async ({ page, misbehave }) => {
  // `place` counts the cells of a row from 1, as `nth-child` does.
  const told = async (match: string, data: object, path: string, place: number, texts: string[]) => {
    await misbehave({ match, mode: 'body', value: { code: 200, data } })
    await open(page, path)
    await expect(page.locator(`tbody tr[data-key] td:nth-child(${place})`)).toHaveText(texts)
  }
  // Paired by position with the texts below: 12.3457 is rounded to 12.35%, while 0.004 would round
  // to 0.00% and is therefore told as <0.01%. A missing value gives "--", unlike a share of 0.
  const shares = [3.4, 12.3457, 0.004, 0, undefined]
  const texts = ['3.40%', '12.35%', '<0.01%', '0%', '--']
  await told('exchange/coinpair_list', { markets: shares.map((accounting, at) => ({ tickerid: `${at}`, accounting })) }, '/exchange/binance/market.html', 7, texts)
  // a turnover of 0 is one that the service doesn't know
  await told('coin/web-coinrank', shares.map((turnoverrate, at) => ({ code: `${at}`, turnoverrate })), '/', 7, texts.with(3, '--'))
})

test('the tooltip of a ring tells a share without the tail of its division', async ({ page, misbehave }) => {
  const data = [{ name: 'usdt', percent: 78.1 * (1 + 1e-10) }, { name: 'other', percent: 21.9 }]
  await misbehave({ match: 'coin/cointrades-web', mode: 'body', value: { code: 200, data } })
  await open(page, '/currencies/bitcoin')
  await page.getByRole('heading', { name: '交易对成交额占比' }).scrollIntoViewIfNeeded()
  const ring = page.getByRole('img', { name: '交易对成交额占比' })
  await expect(ring).toHaveAttribute('aria-busy', 'false')
  // The box is null while the ring isn't visible, hence the defaults.
  const { width = 0, height = 0 } = await ring.boundingBox() ?? {}
  // what loads above it may push it from under the pointer
  await expect(async () => {
    // Points to the right of the centre by 0.36 of the height, onto the ring and not into its
    // hole: 108 pixels for a height of 300. The short timeout below lets a missed hover be
    // repeated soon.
    await ring.hover({ position: { x: width / 2 + height * 0.36, y: height / 2 } })
    await expect(ring).toContainText('USDT 78.10 (78.10%)', { timeout: 500 })
  }).toPass()
})
