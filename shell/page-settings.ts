import { mapValues } from 'es-toolkit'
import { settings, standInAddresses, type PageSettings, type Settings } from '../settings'
import { UserError } from './user-error'

/** What a setting must be. */
class Rule {
  constructor(readonly needs: string, readonly isFine: (value: unknown) => boolean) {}
}

/** A rule for each setting; new ones can't be forgotten. */
type Rules<T> = { [Name in keyof T]: T[Name] extends string | unknown[] ? Rule : Rules<T[Name]> }
type RuleTree = Rule | { [name: string]: RuleTree }

const isText = (value: unknown): value is string => typeof value === 'string'
/** Keys and ids come by copying, which easily takes a blank with them. */
const isTrimmed = (value: unknown): value is string => isText(value) && value === value.trim()

/** Reading an address forgives blanks around it; what is put behind them doesn't. */
function isAddress(value: unknown, protocols = ['http:', 'https:']): value is string {
  return isTrimmed(value) && URL.canParse(value) && protocols.includes(new URL(value).protocol)
}
const areLogins = (value: unknown) => Array.isArray(value) && value.every(login => isText(login?.address) && isText(login.password))
const areNamedAddresses = (value: unknown) => Array.isArray(value) && value.every(pair => Array.isArray(pair) && isTrimmed(pair[0]) && isAddress(pair[1]))
/** Whether paths can follow it: a query or a fragment would swallow them. */
const isBase = (value: unknown, protocols?: string[]): value is string => isAddress(value, protocols) && !/[?#]/.test(value)
const hasOpenEnd = (value: unknown): value is string => isBase(value) && !value.endsWith('/')
/** Requests put "/api/" behind it themselves. */
const isLine = (value: unknown) => hasOpenEnd(value) && !new URL(value).pathname.endsWith('/api')

const orEmpty = ({ needs, isFine }: Rule) => new Rule(`${needs}, or empty`, value => value === '' || isFine(value))
const characters = (count: number) => new Rule(`${count} characters long, without a blank at either end`, value => isTrimmed(value) && value.length === count)

const text = new Rule('a text', isText)
const key = new Rule('a text without a blank at either end', isTrimmed)
const address = orEmpty(new Rule('an http or https address without a blank', value => isAddress(value)))
const page = orEmpty(new Rule('an http or https address without "?", "#" or a blank', isBase))
const openEnd = orEmpty(new Rule('an http or https address without "?", "#", a closing "/" or a blank', hasOpenEnd))
const folder = orEmpty(new Rule('an http or https address that ends in "/", without "?", "#" or a blank', value => isBase(value) && value.endsWith('/')))
const origin = orEmpty(new Rule('an http or https address without a path or a closing "/"', value => isAddress(value) && new URL(value).origin === value))
const stream = (end: string) =>
  orEmpty(new Rule(`a ws or wss address that ends in "${end}", without "?", "#" or a blank`, value => isBase(value, ['ws:', 'wss:']) && value.endsWith(end)))

const rules: Rules<PageSettings> = {
  service: {
    lines: new Rule('a list of http or https addresses without "?", "#", a closing "/" or "/api", or a blank', value => Array.isArray(value) && value.length > 0 && value.every(isLine)),
    wsUrl: stream('/zuzavozizo'),
    exchangeStream: stream('/stream'),
    logoUrl: folder,
    staticBaseUrl: folder,
    website: origin,
    mobileSite: openEnd,
    community: folder,
    dapp: folder,
    dappSubmit: address,
    newsSite: openEnd,
    rating: folder,
    translation: address,
  },
  lineLabels: new Rule('a list of an id without a blank at either end and two labels for each line', value =>
    Array.isArray(value) && value.every(label => Array.isArray(label) && label.length === 3 && label.every(isText) && isTrimmed(label[0]))),
  linesVersion: text,
  linesKey: characters(32),
  linesVector: characters(16),
  linesSubdomain: key,
  clientId: key,
  signingSuffix: key,
  translationAccounts: new Rule('a list of accounts, each with id and key without a blank at either end', value =>
    Array.isArray(value) && value.every(account => isTrimmed(account?.id) && isTrimmed(account.key))),
  ratingFirm: { exchangeCode: key, source: key, pricingPage: page },
  microblog: { shareAddress: address, appKey: key },
  captchaSiteKey: key,
  analytics: { script: address, id: key, baiduScript: address, baiduId: key, cnzzScript: address, cnzzId: key },
  iconFont: address,
  legacyImageHost: text,
  siteDomains: { former: text, current: text },
  explorers: new Rule('a list of chains, each with an http or https address, without a blank at either end', areNamedAddresses),
  quotePages: new Rule('a list of codes, each with an http or https address, without a blank at either end', areNamedAddresses),
  indicatorAuthor: text,
  gasExplorers: { eth: address, bsc: address, heco: address },
  defiPicture: address,
  fund: { site: address, xrpRelease: address, reports: new Rule('a list of ids, each with an http or https address, without a blank at either end', areNamedAddresses) },
  defiSites: new Rule('a list of sites, each with a title, a content and an http or https address as its src', value =>
    Array.isArray(value) && value.every(site => isText(site?.title) && isText(site.content) && isAddress(site.src))),
  storeAccounts: new Rule('a list of regions, each with a heading and accounts of address and password', value =>
    Array.isArray(value) && value.every(region => isText(region?.heading) && areLogins(region.accounts))),
  presentation: {
    introduction: text,
    smallPrint: text,
    contactEmail: text,
    jobsEmail: text,
    roadshow: { signUp: { account: text, address }, business: { account: text, address } },
    officialSite: address,
    backupSite: address,
    socialAccount: address,
    messengerChannel: address,
    socialHandle: text,
    examplePost: address,
    exampleExplorer: address,
    downloadPage: address,
    mediaPlatform: address,
    androidPackage: address,
    fundRaisingNotice: address,
    serviceRegistry: address,
  },
}

/** Names the first setting that makes no sense, and says what it must be. Its value may be a secret. */
function findFault(value: unknown, rule: RuleTree, name = ''): string | undefined {
  if (rule instanceof Rule) return rule.isFine(value) ? undefined : `${name} in settings.ts must be ${rule.needs}.`
  if (typeof value !== 'object' || value === null) return `${name} in settings.ts must be what its description says.`
  const faults = Object.entries(rule).map(([key, inner]) => findFault(Reflect.get(value, key), inner, name ? `${name}.${key}` : key))
  return faults.find(Boolean)
}

/** On its way over an open connection, anybody can read a login, and change prices, scripts and installers. */
const encrypted = new Rule('encrypted for a real service: "https://", for a stream "wss://"', value =>
  [value].flat().every(one => one === '' || isAddress(one, ['https:', 'wss:'])))

/** What the stand-in, which never leaves this machine, can do without. */
const realServiceRules = {
  service: mapValues(rules.service, () => encrypted),
  analytics: { script: encrypted, baiduScript: encrypted, cnzzScript: encrypted },
  captchaSiteKey: new Rule('set for a real service: without it every login fails', value => isText(value) && value.trim() !== ''),
}

/** What the page gets to know. The stand-in's addresses follow the port that it listens on. */
export function readPageSettings(servicePort: number, { service, ...others }: Settings = settings): PageSettings {
  const pageSettings = { ...others, service: service === 'stand-in' ? standInAddresses(servicePort) : service }
  const fault = findFault(pageSettings, rules) ?? (service !== 'stand-in' && findFault(pageSettings, realServiceRules))
  if (fault) throw new UserError(fault)
  return pageSettings
}

/** Names each setting that still holds a made-up value, which nothing but the stand-in knows. */
export function madeUpSettings(value: unknown, name = ''): string[] {
  if (typeof value === 'object' && value !== null && !Array.isArray(value)) {
    return Object.entries(value).flatMap(([key, inner]) => madeUpSettings(inner, name ? `${name}.${key}` : key))
  }
  return /stand-?in(?!g)|\bexample\.(com|net|org)\b/.test(JSON.stringify(value)) ? [name] : []
}

/** What must be known before a build goes to users; empty when nothing in it is made up. */
export function buildWarning(chosen: Settings): string {
  if (chosen.service === 'stand-in') return 'This build runs on the stand-in service: every figure in it is made up.'
  const names = madeUpSettings(chosen)
  return names.length > 0 ? ['These in settings.ts still hold a made-up value:', ...names].join('\n  ') : ''
}
