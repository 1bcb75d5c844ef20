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

/** Reading an address forgives blanks around it; what is put behind them doesn't. */
function isAddress(value: unknown, protocols = ['http:', 'https:']): value is string {
  return isText(value) && value === value.trim() && URL.canParse(value) && protocols.includes(new URL(value).protocol)
}
const areLogins = (value: unknown) => Array.isArray(value) && value.every(login => isText(login?.address) && isText(login.password))
const areNamedAddresses = (value: unknown) => Array.isArray(value) && value.every(pair => Array.isArray(pair) && isText(pair[0]) && isAddress(pair[1]))
/** Whether paths can follow it: a query or a fragment would swallow them. */
const isBase = (value: unknown): value is string => isAddress(value) && !/[?#]/.test(value)
const hasOpenEnd = (value: unknown) => isBase(value) && !value.endsWith('/')

const orEmpty = ({ needs, isFine }: Rule) => new Rule(`${needs}, or empty`, value => value === '' || isFine(value))
const characters = (count: number) => new Rule(`${count} characters long`, value => isText(value) && value.length === count)

const text = new Rule('a text', isText)
const address = orEmpty(new Rule('an http or https address without a blank', value => isAddress(value)))
const page = orEmpty(new Rule('an http or https address without "?", "#" or a blank', isBase))
const openEnd = orEmpty(new Rule('an http or https address without "?", "#", a closing "/" or a blank', hasOpenEnd))
const folder = orEmpty(new Rule('an http or https address that ends in "/", without "?", "#" or a blank', value => isBase(value) && value.endsWith('/')))
const origin = orEmpty(new Rule('an http or https address without a path or a closing "/"', value => isAddress(value) && new URL(value).origin === value))

const rules: Rules<PageSettings> = {
  service: {
    lines: new Rule('a list of http or https addresses without "?", "#", a closing "/" or a blank', value => Array.isArray(value) && value.length > 0 && value.every(hasOpenEnd)),
    wsUrl: orEmpty(new Rule('a ws or wss address that ends in "/zuzavozizo"', value => isAddress(value, ['ws:', 'wss:']) && value.endsWith('/zuzavozizo'))),
    exchangeStream: orEmpty(new Rule('a ws or wss address that ends in "/stream"', value => isAddress(value, ['ws:', 'wss:']) && value.endsWith('/stream'))),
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
  lineLabels: new Rule('a list of an id and two labels for each line', value =>
    Array.isArray(value) && value.every(label => Array.isArray(label) && label.length === 3 && label.every(isText))),
  linesVersion: text,
  linesKey: characters(32),
  linesVector: characters(16),
  linesSubdomain: text,
  clientId: text,
  signingSuffix: text,
  translationAccounts: new Rule('a list of accounts, each with id and key', value =>
    Array.isArray(value) && value.every(account => isText(account?.id) && isText(account.key))),
  ratingFirm: { exchangeCode: text, source: text, pricingPage: page },
  microblog: { shareAddress: address, appKey: text },
  captchaSiteKey: text,
  analytics: { script: address, id: text, baiduScript: address, baiduId: text, cnzzScript: address, cnzzId: text },
  iconFont: address,
  legacyImageHost: text,
  siteDomains: { former: text, current: text },
  explorers: new Rule('a list of chains, each with an http or https address', areNamedAddresses),
  quotePages: new Rule('a list of codes, each with an http or https address', areNamedAddresses),
  indicatorAuthor: text,
  gasExplorers: { eth: address, bsc: address, heco: address },
  defiPicture: address,
  fund: { site: address, xrpRelease: address, reports: new Rule('a list of ids, each with an http or https address', areNamedAddresses) },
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
  return /stand-?in|\bexample\.(com|net|org)\b/.test(JSON.stringify(value)) ? [name] : []
}
