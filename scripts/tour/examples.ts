import type { PageRoute } from '../../app/router/table'

/** Values that the stand-in knows, by "route:parameter", "family:parameter" or "parameter"; the first of these holds. */
const examples: Record<string, string> = {
  'subPage': 'list_2.html',
  'coinCode': 'bitcoin',
  'dappid': 'pebble-dice',
  'home:id': 'list_2.html',
  'boards:id': '35.html',
  // the events of an exchange
  'coin:type': '1',
  'coin:code': 'binance',
  'exchange:id': 'binance',
  'exchange:artid': '9000240000',
  'exchange-notice-id:id': '9000240000',
  'wallet-id:id': '101.html',
  'wallet-id-notice:id': '101',
  'software-id:id': 'binance',
  'software-id-index2:id': 'binance',
  'announcement-id:id': '3500034000.html',
  'news-id:id': '100480002.html',
  'author-id:id': '10000211',
  'tag-id:id': 'bitcoin',
  'tutorial-id:id': '101',
  'notice-noticeid:noticeid': '9000240000.html',
  'notice-type-code:type': 'wallet',
  'notice-type-code:code': '101',
  'kline:kline': 'binance_btc_usdt',
  'kline:id': 'binance_btc_usdt',
  'analyse-id:id': 'huobipro_btc_cq_usd',
  'wiki-id:id': '1.html',
  'wiki-noun-id:id': '1.html',
  'wiki-media-id:id': '1.html',
  'wiki-article-id:id': '1.html',
  'data-defi-code:code': 'uniswap',
  'data-defi-eth-code:code': 'maker',
  'data-defi-bsc-code:code': 'sushi',
  'data-defi-heco-code:code': 'sushi',
  'data-defi-oec-code:code': 'sushi',
  'proposal-coin-code:code': 'uniswap.html',
  'proposal-detail-id:id': 'uniswap-40.html',
}

/** Queries of the routes that show little without one. This word finds something in every tab. */
const queries: Record<string, string> = { 'search': '?word=e', 'data-more.html': '?type=nft-base' }

/** The path of a route with a value for each parameter, the optional ones too. */
export function examplePath({ path, name, family }: PageRoute): string {
  return path.replace(/:(\w+)(\(.*?\))?\??/g, (_, parameter: string) => {
    const value = examples[`${name}:${parameter}`] ?? examples[`${family}:${parameter}`] ?? examples[parameter]
    if (!value) throw new Error(`${path} needs an example: add '${family}:${parameter}' or '${name}:${parameter}' to scripts/tour/examples.ts`)
    return value
  }) + (queries[name] ?? '')
}

/** These two are meant to be the error page. */
export const isErrorPage = ({ name }: PageRoute) => name === 'currencies-coinCode-dynamic' || name === 'joinus_backup'

/** Links that are meant to end on the 404 page, by the route that shows them. */
export const deadEnds: Record<string, string[]> = {
  // the tabs 文章 and 快讯 name no category
  'wiki-article-id': ['/wiki/media', '/wiki/article'],
}

/** Pages for those who aren't logged in. All others are seen with a login, which shows more and asks for more. */
export const isForGuests = ({ path }: PageRoute) => /^\/user\/(login|signin|findpwd)/.test(path)
