import { settings, standInAddresses, type PageSettings, type Settings } from '../settings'
import { UserError } from './user-error'

interface Rule {
  isFine(value: unknown): boolean
  needs: string
}

const isText = (value: unknown): value is string => typeof value === 'string'

function isAddress(value: unknown, protocols = ['http:', 'https:']): value is string {
  return isText(value) && URL.canParse(value) && protocols.includes(new URL(value).protocol)
}

const orEmpty = ({ isFine, needs }: Rule): Rule => ({
  isFine: value => value === '' || isFine(value),
  needs: `${needs}, or empty`,
})

const address: Rule = { isFine: value => isAddress(value), needs: 'an http or https address' }
const origin: Rule = {
  isFine: value => isAddress(value) && new URL(value).origin === value,
  needs: 'an http or https address without a path or a closing "/"',
}
const folder: Rule = {
  isFine: value => isAddress(value) && value.endsWith('/'),
  needs: 'an http or https address that ends in "/"',
}
const openEnd: Rule = {
  isFine: value => isAddress(value) && !value.endsWith('/'),
  needs: 'an http or https address without a closing "/"',
}
const stream: Rule = {
  isFine: value => isAddress(value, ['ws:', 'wss:']) && value.endsWith('/zuzavozizo'),
  needs: 'a ws or wss address that ends in "/zuzavozizo"',
}
const characters = (count: number): Rule => ({
  isFine: value => isText(value) && value.length === count,
  needs: `${count} characters long`,
})

type Row = [name: string, value: unknown, rule: Rule]

/** Entries of `presentation` that are no addresses. */
const texts = ['introduction', 'smallPrint', 'contactEmail']

/** Names the first setting that makes no sense, and says what it must be. */
export function findFault({ service, ...others }: PageSettings): string | undefined {
  const lines: Rule = {
    isFine: value => Array.isArray(value) && value.length === others.lineLabels.length && value.every(openEnd.isFine),
    needs: `a list of ${others.lineLabels.length} http or https addresses without a closing "/", one for each of lineLabels`,
  }
  const rows: Row[] = [
    ['service.lines', service.lines, lines],
    ['service.stream', service.stream, orEmpty(stream)],
    ['service.logos', service.logos, orEmpty(folder)],
    ['service.static', service.static, orEmpty(folder)],
    ['service.website', service.website, orEmpty(origin)],
    ['service.mobileSite', service.mobileSite, orEmpty(address)],
    ['service.community', service.community, orEmpty(folder)],
    ['service.dapp', service.dapp, orEmpty(folder)],
    ['service.dappSubmit', service.dappSubmit, orEmpty(address)],
    ['service.newsSite', service.newsSite, orEmpty(openEnd)],
    ['service.rating', service.rating, orEmpty(folder)],
    ['service.translation', service.translation, orEmpty(address)],
    ['linesKey', others.linesKey, characters(32)],
    ['linesVector', others.linesVector, characters(16)],
    ['analytics.script', others.analytics.script, orEmpty(address)],
    ['analytics.baiduScript', others.analytics.baiduScript, orEmpty(address)],
    ['analytics.cnzzScript', others.analytics.cnzzScript, orEmpty(address)],
    ['iconFont', others.iconFont, orEmpty(address)],
    ...Object.entries(others.explorers).map(([chain, value]): Row => [`explorers.${chain}`, value, address]),
    ...Object.entries(others.presentation)
      .filter(([name]) => !texts.includes(name))
      .map(([name, value]): Row => [`presentation.${name}`, value, orEmpty(address)]),
  ]
  const fault = rows.find(([, value, rule]) => !rule.isFine(value))
  return fault && `${fault[0]} in settings.ts is ${JSON.stringify(fault[1])}, but must be ${fault[2].needs}.`
}

/** What the page gets to know. The stand-in's addresses follow the port that it listens on. */
export function readPageSettings(servicePort: number, { service, ...others }: Settings = settings): PageSettings {
  const pageSettings = { ...others, service: service === 'stand-in' ? standInAddresses(servicePort) : service }
  const fault = findFault(pageSettings)
  if (fault) throw new UserError(fault)
  return pageSettings
}
