import { defineConfig } from '@playwright/test'
import { ensureHeadlessChromium } from './shell/host/find-chromium'

// workers read this file too, and must not try to install again
process.env.JOURNEYS_BROWSER ??= ensureHeadlessChromium()

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  // other programs may keep the machine busy
  timeout: 90_000,
  // a journey that passes only when run again is named in the output, to be mended
  retries: process.env.CI ? 2 : 0,
  expect: { timeout: 10_000 },
  reporter: process.env.CI ? 'dot' : 'list',
  use: {
    viewport: { width: 1366, height: 780 },
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    launchOptions: { executablePath: process.env.JOURNEYS_BROWSER },
    screenshot: 'only-on-failure',
  },
})
