import type { Page, Request } from '@playwright/test'
import type { PageRoute } from '../../app/router/table'
import { remember } from '../../scripts/staging'
import { deadEnds, examplePath, isErrorPage } from '../../scripts/tour/examples'
import { open } from '../fixtures'
import { leadsNowhere } from './links'
import { installProbe } from './probe'

/** Milliseconds after which a spinner counts as endless. Only a faulty page waits so long. */
export const PATIENCE = 20_000

/** Goes from page to page in one window, and tells what is wrong with each. */
export class Tourist {
  private readonly underWay = new Set<Request>()
  private requests = 0
  private heard: string[] = []

  constructor(private readonly page: Page, private readonly isServiceNormal: boolean) {
    page.on('pageerror', error => this.heard.push(`page error: ${error.stack?.split('\n', 2).join('') || error.message}`))
    page.on('request', (request) => {
      if (!['fetch', 'script', 'stylesheet'].includes(request.resourceType())) return
      this.underWay.add(request)
      this.requests++
    })
    page.on('requestfinished', request => this.underWay.delete(request))
    page.on('requestfailed', request => this.underWay.delete(request))
    page.on('response', (response) => {
      if (response.status() !== 404 || response.request().resourceType() !== 'fetch') return
      // nobody reads its body, so it may never finish
      this.underWay.delete(response.request())
      if (isServiceNormal) this.heard.push(`the stand-in doesn't know ${new URL(response.url()).pathname}`)
    })
  }

  /** Starts the client on a page that asks for nothing of its own. */
  async start() {
    // else the error page reloads the window at its first showing
    await remember(this.page, { hasflesh: '1' })
    await this.page.addInitScript(installProbe)
    await open(this.page, '/privacy.html')
  }

  /** The faults of a route's page and of what lies behind its tabs, each with the place where it was first seen. */
  async visit(route: PageRoute): Promise<string[]> {
    const path = examplePath(route)
    const faults = new Map<string, string>()
    await this.page.evaluate(path => window.probe.go(path), path)
    if (!await this.isAt(route)) return [`${path}: leads to another route, at ${this.page.url()}`]

    for (let tab: string | undefined = ''; tab !== undefined; tab = await this.page.evaluate(() => window.probe.pressNextTab())) {
      const endless = await this.lookAround()
      const seen = await this.page.evaluate(() => window.probe.takeFaults())
      if (this.isServiceNormal && await this.page.locator('.errorPage').isVisible() !== isErrorPage(route)) seen.push(isErrorPage(route) ? 'no error page' : 'the error page')
      if (this.isServiceNormal) seen.push(...await this.deadLinks(route))
      for (const fault of [...endless, ...seen, ...this.heard.splice(0)]) {
        if (!faults.has(fault)) faults.set(fault, `${path}${tab && `, tab ${tab}`}: ${fault}`)
      }
      if (endless.length) break
      // a tab may be a link to another route, which has its own visit
      if (!await this.isAt(route)) await this.page.evaluate(path => window.probe.go(path, true), path).then(() => this.settle())
    }
    return [...faults.values()]
  }

  private async isAt({ name }: PageRoute) {
    return await this.page.evaluate(() => window.probe.routeName()) === name
  }

  private async deadLinks({ name }: PageRoute) {
    const links = await this.page.evaluate(() => window.probe.takeNewLinks())
    return links
      .filter(({ address }) => !deadEnds[name]?.includes(address) && leadsNowhere(address))
      .map(({ address, place }) => `${address} in ${place} leads to the 404 page`)
  }

  private async lookAround() {
    const endless = await this.settle()
    if (endless.length || !await this.page.evaluate(() => window.probe.scrollToEnd())) return endless
    return this.settle()
  }

  /** Waits for a frame in which nothing is asked, under way or busy. Tells what never ends. */
  private async settle(): Promise<string[]> {
    const end = Date.now() + PATIENCE
    for (;;) {
      const wasQuiet = !this.underWay.size
      const before = this.requests
      const busy = await this.page.evaluate(() => window.probe.busyWith())
      if (wasQuiet && before === this.requests && !busy.length) return []
      if (Date.now() < end) continue
      const asked = [...this.underWay].map(request => new URL(request.url()).pathname)
      this.underWay.clear()
      return [`loading never ends: ${[...busy, ...asked].join(', ') || 'it asks again and again'}`]
    }
  }
}
