import { defineConfig } from '@playwright/test'
import { ensureChromium } from './shell/host/find-chromium'

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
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
    launchOptions: { executablePath: ensureChromium() },
    screenshot: 'only-on-failure',
  },
})
