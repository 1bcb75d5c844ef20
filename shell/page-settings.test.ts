import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { settings, standInAddresses, type ServiceAddresses, type Settings } from '../settings'
import { fillSettings } from './page-server'
import { buildWarning, madeUpSettings, readPageSettings } from './page-settings'

/** Addresses as a real service has them. */
const service: ServiceAddresses = JSON.parse(JSON.stringify(standInAddresses(4100)).replace(/(http|ws):/g, '$1s:'))
const withService = (changes: Partial<ServiceAddresses>): Partial<Settings> => ({ service: { ...service, ...changes }, captchaSiteKey: 'key' })

test('the stand-in answers at the port that it was given', () => {
  expect(readPageSettings(5200).service).toMatchObject({
    lines: expect.arrayContaining(['http://localhost:5200', 'http://localhost:5205']),
    wsUrl: 'ws://localhost:5200/zuzavozizo',
  })
})

test.each<[name: string, changes: object]>([
  ['service', { service: 'standin' }],
  ['service.lines', withService({ lines: [] })],
  ['service.lines', withService({ lines: service.lines.map(line => `${line}/`) })],
  ['service.lines', withService({ lines: [...service.lines, 'http://api.example.com'] })],
  ...['https://api.example.com ', 'https://api.example.com?line=1', 'https://api.example.com/#', 'https://api.example.com/api'].map((line): [string, object] => ['service.lines', withService({ lines: [line] })]),
  ['service.community', withService({ community: 'https://news.example.com/#/' })],
  ['service.translation', withService({ translation: 'https://translation.example.com ' })],
  ['service.wsUrl', withService({ wsUrl: 'https://api.example.com/zuzavozizo' })],
  ['service.wsUrl', withService({ wsUrl: 'ws://api.example.com/zuzavozizo' })],
  ['service.wsUrl', withService({ wsUrl: 'wss://api.example.com/#/zuzavozizo' })],
  ['service.exchangeStream', withService({ exchangeStream: 'wss://exchange.example.com/?to=/stream' })],
  ['service.staticBaseUrl', withService({ staticBaseUrl: 'https://static.example.com' })],
  ['service.staticBaseUrl', withService({ staticBaseUrl: 'http://static.example.com/' })],
  ['service.website', withService({ website: 'https://www.example.com/' })],
  ['service.rating', withService({ rating: 'rating.example.com/' })],
  ['captchaSiteKey', { service, captchaSiteKey: '' }],
  ['captchaSiteKey', { service, captchaSiteKey: 'key\n' }],
  ['clientId', { clientId: ' client' }],
  ['translationAccounts', { translationAccounts: [{ id: '1', key: 'key ' }] }],
  ['quotePages', { quotePages: [['INX ', 'https://finance.example.com/INX']] }],
  ['lineLabels', { lineLabels: [['4', '节点04']] }],
  ['linesKey', { linesKey: 'short' }],
  ['linesKey', { linesKey: ` ${settings.linesKey.slice(1)}` }],
  ['analytics', { analytics: undefined }],
  ['analytics.script', { ...withService({}), analytics: { ...settings.analytics, script: 'http://count.example.com/count.js' } }],
  ['iconFont', { iconFont: 'font.css' }],
])('a %s that makes no sense is named', (name, changes) => {
  expect(() => readPageSettings(4100, Object.assign({}, settings, changes))).toThrow(`${name} in settings.ts must be `)
})

test('addresses may stay empty, but for the lines', () => {
  const empty = { logoUrl: '', staticBaseUrl: '', website: '', community: '', dapp: '', newsSite: '', rating: '', translation: '', wsUrl: '' }
  expect(readPageSettings(4100, { ...settings, ...withService(empty) }).service).toMatchObject(empty)
})

test('settings can’t end the element that holds them', () => {
  const html = fillSettings('<!--settings-->', { ...readPageSettings(4100), clientId: '</script><b>$&' })
  expect(html.match(/<\/?\w+/g)).toEqual(['<script', '</script'])
  expect(JSON.parse(html.replace(/<.*?>/g, '')).clientId).toBe('</script><b>$&')
})

test('made-up values are named, and the README tells of each', () => {
  const explorers = [['eos', 'https://eos.test/'], ['neo', 'https://neo.example.com/']]
  expect(madeUpSettings({ clientId: 'stand-in', linesVersion: '1.0.4', signingSuffix: 'outstanding', indicatorAuthor: 'longstanding', fund: { site: 'https://fund.example.com/' }, explorers })).toEqual(['clientId', 'fund.site', 'explorers'])
  const readme = readFileSync('README.md', 'utf8')
  expect(madeUpSettings({ ...settings, service }).filter(name => !readme.includes(`\`${name.split('.')[0]}\``))).toEqual([])
})

test('a build says in one line that it runs on the stand-in, and beside a real service what is made up', () => {
  expect(buildWarning(settings)).toMatch(/^This build runs on the stand-in service.+$/)
  expect(buildWarning({ ...settings, service })).toMatch(/^These in settings\.ts still hold a made-up value:\n {2}linesKey\n/)
})
