// Every address, key and id that the client needs and that is not part of its code.
// An operator edits this file and builds again; nothing else has to change. Made-up values say "standin" or "stand-in", or name
// a domain of examples: by these words `npm run build` tells what a real service still lacks.

/**
 * Where the market-data service and its neighbours answer: "https://", for the streams "wss://".
 * An address may stay empty: then nothing is loaded from it.
 */
export interface ServiceAddresses {
  /** Base addresses of the six network lines, without "/api/" and without a closing "/". The first one is used until a user chooses another. */
  lines: string[]
  /** The stream of live prices, ending in "/zuzavozizo". */
  wsUrl: string
  /** The public combined stream of the exchange Binance, ending in "/stream". While it is empty, our own stream serves its order books. */
  exchangeStream: string
  /** Base of logos, ending in "/": "logo/1/" and the file follow for a coin, "logo/2/" and the file for an exchange. */
  logoUrl: string
  /** The static server, ending in "/": update feed, avatars, pictures. */
  staticBaseUrl: string
  /** Origin of the service's web site; every request carries it as its `Origin`. */
  website: string
  /** Origin of the mobile web site: phones are sent there, and shared pages are read there. */
  mobileSite: string
  /** Base of the community (news-service) API, ending in "/". */
  community: string
  /** Base of the DApp directory service, ending in "/". While it is empty the DApp pages don't exist. */
  dapp: string
  /** Address that takes the DApp submission form. Its requests are signed. */
  dappSubmit: string
  /** The news web site that articles and announcements link to, without a closing "/". */
  newsSite: string
  /** The rating firm's widget interface, ending in "/". */
  rating: string
  /** English-to-Chinese translation. */
  translation: string
}

/** The addresses of the stand-in service: its first port, and the five after it for the other lines. */
export function standInAddresses(port: number): ServiceAddresses {
  const origin = `http://localhost:${port}`
  return {
    lines: Array.from({ length: 6 }, (_, line) => `http://localhost:${port + line}`),
    wsUrl: `ws://localhost:${port}/zuzavozizo`,
    exchangeStream: `ws://localhost:${port}/stream`,
    logoUrl: `${origin}/static/`,
    staticBaseUrl: `${origin}/static/`,
    website: origin,
    mobileSite: `${origin}/mobile-site`,
    community: `${origin}/community/`,
    dapp: `${origin}/dapp-service/`,
    dappSubmit: `${origin}/second/dapp/submit`,
    newsSite: `${origin}/news-site`,
    rating: `${origin}/wapiv2/api/widget/`,
    translation: `${origin}/api/trans/vip/translate`,
  }
}

/** How the service presents itself: footer, official-domain notice and contact texts. */
interface Presentation {
  /** Who runs the service and what for; the footer's first paragraph. */
  introduction: string
  /** The maker's line below it. */
  smallPrint: string
  /** Takes questions, and projects that are to be added. */
  contactEmail: string
  /** Takes applications for the open posts. */
  jobsEmail: string
  /** The roadshow's two WeChat accounts, each with the address that its QR code holds. */
  roadshow: Record<'signUp' | 'business', { account: string, address: string }>
  /** The one web site that users may trust, and its spare; both end in "/". */
  officialSite: string
  backupSite: string
  /** The service's account in a social network and its channel in a messenger. */
  socialAccount: string
  messengerChannel: string
  /** The name by which posts mention that account, without "@". */
  socialHandle: string
  /** Shown in the coin form: a project's post about its submission, and a token in a block explorer. */
  examplePost: string
  exampleExplorer: string
  /** Page of the web site that offers the installers. */
  downloadPage: string
  /** Where authors sign up to publish in the news. */
  mediaPlatform: string
  /** The current Android package. */
  androidPackage: string
  /** Official pages that the risk warning leads to: the notice on illegal fund-raising, and the registry of services. */
  fundRaisingNotice: string
  serviceRegistry: string
}

/** Accounts of one region's app store that every user may borrow: the install guide shows them with their passwords. */
export interface StoreAccounts {
  /** Such as "香港账号：" or "美国账号：". */
  heading: string
  accounts: { address: string, password: string }[]
}

/** What the page needs to know; the page server writes it into `index.html`. */
export interface PageSettings {
  service: ServiceAddresses
  /** Labels of the network lines, in the order of `service.lines`. */
  lineLabels: [id: string, label: string, labelEn: string][]
  /** Version of the built-in line list; the service sends a newer list under another version. */
  linesVersion: string
  /** Key (32 characters) and initialisation vector (16 characters) of the line list that the service sends. */
  linesKey: string
  linesVector: string
  /** First label of the API's host names: turns a bare domain of that list into an address. */
  linesSubdomain: string
  /** How signed requests prove where they come from: the client's id and the text behind the signed one. */
  clientId: string
  signingSuffix: string
  /** Accounts of the translation service; one is taken at random. */
  translationAccounts: { id: string, key: string }[]
  /** How the rating firm knows us: in its widget interface, and as the source of a visit to its page of prices. */
  ratingFirm: { exchangeCode: string, source: string, pricingPage: string }
  /** The microblog's page that shares an address, and the app key (ten digits) that it has issued. Without the page there is no button for it. */
  microblog: { shareAddress: string, appKey: string }
  /** Site key of the captcha that logins and codes need. Only with the stand-in may it stay empty. */
  captchaSiteKey: string
  /** Web analytics: script address and id of the page-view counter and of the two trackers. Empty: not loaded. */
  analytics: { script: string, id: string, baiduScript: string, baiduId: string, cnzzScript: string, cnzzId: string }
  /** Style sheet of an outside icon font. */
  iconFont: string
  /** Old host of pictures; its addresses are sent to the static server. */
  legacyImageHost: string
  /** The web site's domain as old announcements name it, and as it is now. While one is empty, their texts stay as they are. */
  siteDomains: { former: string, current: string }
  /** For each chain, what stands before a contract's or an account's address to make its page in a block explorer. "… token" is the page of a token, where that is another. */
  explorers: [chain: string, prefix: string][]
  /** For each outside market (share index, gold, oil), its quote page on a finance portal. A card without one is no link. */
  quotePages: [code: string, address: string][]
  /** Who devised the indicator of BTC's gain in 60 days: stands before its name, in the data centre's menu and on its page. */
  indicatorAuthor: string
  /** The block explorers that the gas cards of the DeFi page lead to. */
  gasExplorers: { eth: string, bsc: string, heco: string }
  /** Address of the picture at the top of that page, 150 px high. While it is empty the client draws its own. */
  defiPicture: string
  /** The fund manager's web site, the news release on the end of its XRP trust, and its reports by their ids. A report without an address is no link. */
  fund: { site: string, xrpRelease: string, reports: [id: string, address: string][] }
  /** The outside sites among the DeFi page's resources. One without a logo gets a drawing. */
  defiSites: { title: string, content: string, src: string, logo?: string }[]
  /** While the list is empty, the install guide offers none. */
  storeAccounts: StoreAccounts[]
  presentation: Presentation
}

export interface Settings extends Omit<PageSettings, 'service'> {
  /** `'stand-in'` starts the generated market beside the client; an object names a real service. */
  service: 'stand-in' | ServiceAddresses
}

export const settings: Settings = {
  service: 'stand-in',

  lineLabels: [
    ['4', '节点04', 'Node-04'],
    ['7', '节点05', 'Node-05'],
    ['8', '节点06', 'Node-06'],
    ['9', '节点07', 'Node-07'],
    ['10', '节点08', 'Node-08'],
    ['11', '节点09', 'Node-09'],
  ],
  linesVersion: '1.0.4',
  linesKey: 'stand-in-key-of-thirty-two-chars',
  linesVector: 'stand-in-vec-016',
  linesSubdomain: 'standin',

  clientId: 'standin',
  signingSuffix: 'standin',

  translationAccounts: [{ id: '20260101000000001', key: 'stand-in-translation' }],
  ratingFirm: { exchangeCode: 'marlitovex', source: 'marlitovex', pricingPage: 'https://rating.example.com/pricing' },
  microblog: { shareAddress: 'https://microblog.example.com/share', appKey: 'stand-in' },
  captchaSiteKey: '',
  analytics: { script: '', id: '', baiduScript: '', baiduId: '', cnzzScript: '', cnzzId: '' },
  iconFont: '',
  legacyImageHost: '',
  siteDomains: { former: 'old.example.net', current: 'www.example.com' },

  explorers: [
    ['tron', 'https://tron.explorer.example.com/#/token20/'],
    ['eos', 'https://eos.explorer.example.com/account/'],
    ['ethereum', 'https://ethereum.explorer.example.com/address/'],
    ['ethereum token', 'https://ethereum.explorer.example.com/token/'],
    ['binance-coin', 'https://bsc.explorer.example.com/token/'],
    ['iost', 'https://iost.explorer.example.com/en/address/'],
    ['hecochain', 'https://heco.explorer.example.com/token/'],
    ['bscscan', 'https://bsc.explorer.example.com/token/'],
    ['neo', 'https://neo.explorer.example.com/asset/'],
    ['zilliqa', 'https://zilliqa.explorer.example.com/zilliqa/address/'],
    ['icon', 'https://icon.explorer.example.com/token/'],
    ['qtum', 'https://qtum.explorer.example.com/qrc20/'],
    ['bytom', 'https://bytom.explorer.example.com/asset/'],
    ['wanchain', 'https://wanchain.explorer.example.com/token/'],
    ['waykichain', 'https://waykichain.explorer.example.com/#/address/'],
    ['vsystems', 'https://vsystems.explorer.example.com/token/'],
    ['hpbscan', 'https://hpb.explorer.example.com/HRC20/'],
    ['neblio', 'https://neblio.explorer.example.com/token/'],
    ['omni', 'https://omni.explorer.example.com/asset/'],
    ['algorand', 'https://algorand.explorer.example.com/asset/'],
    ['solana', 'https://solana.explorer.example.com/token/'],
    ['polygon', 'https://polygon.explorer.example.com/token/'],
    ['polygonscan', 'https://polygon.explorer.example.com/token/'],
    ['bitcoin', 'https://explorer.example.com/btc/address/'],
    ['bitcoin-cash', 'https://explorer.example.com/bch/address/'],
  ],

  quotePages: [
    ['INX', 'https://finance.example.com/usstock/INX'],
    ['IXIC', 'https://finance.example.com/usstock/IXIC'],
    ['DJI', 'https://finance.example.com/usstock/DJI'],
    ['XAU', 'https://finance.example.com/futures/XAU'],
    ['BRENT', 'https://finance.example.com/futures/BRENT'],
    ['WTI', 'https://finance.example.com/futures/WTI'],
    ['SH000001', 'https://finance.example.com/mainland/sh000001'],
    ['SH000300', 'https://finance.example.com/mainland/sh000300'],
    ['HKHSI', 'https://finance.example.com/hongkong/HSI'],
    ['N225', 'https://markets.example.org/global/N225'],
  ],
  indicatorAuthor: '研究院',

  gasExplorers: { eth: 'https://ethereum.explorer.example.com/', bsc: 'https://bsc.explorer.example.com/', heco: 'https://heco.explorer.example.com/' },
  defiPicture: '',
  defiSites: [
    { title: 'DeFi数据总览', content: '综合性的DeFi数据网站', src: 'https://overview.defi.example.com/' },
    { title: '借贷数据分析', content: 'DeFi借贷数据与分析平台', src: 'https://lending.defi.example.com/' },
    { title: '借贷利率统计', content: 'DeFi借贷利率统计网站', src: 'https://rates.defi.example.com/' },
    { title: '借贷利率分析', content: 'DeFi借贷利率分析网站', src: 'https://rate-analysis.defi.example.com/' },
    { title: 'Uniswap数据', content: 'Uniswap项目的数据网站', src: 'https://uniswap.defi.example.com/' },
    { title: 'SushiSwap数据', content: 'SushiSwap项目的数据网站', src: 'https://sushiswap.defi.example.com/' },
    { title: 'AAVE数据', content: 'AAVE项目的数据网站', src: 'https://aave.defi.example.com/' },
    { title: 'DEX数据分析', content: '去中心化交易所的数据与分析网站', src: 'https://dex.defi.example.com/' },
    { title: 'Kyber Network数据', content: 'Kyber Network项目的数据网站', src: 'https://kyber.defi.example.com/' },
    { title: 'DAI数据', content: '稳定币DAI的数据网站', src: 'https://dai.defi.example.com/' },
    { title: 'Maker DAO数据', content: 'Maker DAO项目的数据网站', src: 'https://maker.defi.example.com/' },
    { title: '债仓查询', content: '多抵押债仓的查询工具', src: 'https://vaults.defi.example.com/' },
  ],

  fund: {
    site: 'https://fund.example.com/',
    xrpRelease: 'https://newswire.example.com/xrp-trust',
    reports: [
      ['2020-q4', 'https://fund.example.com/reports/2020-q4'],
      ['2020-q3', 'https://fund.example.com/reports/2020-q3'],
      ['2020-q2', 'https://fund.example.com/reports/2020-q2'],
      ['2020-q1', 'https://fund.example.com/reports/2020-q1'],
      ['monitor-1', 'https://fund.example.com/reports/monitor-1'],
      ['monitor-2', 'https://fund.example.com/reports/monitor-2'],
      ['monitor-3', 'https://fund.example.com/reports/monitor-3'],
      ['monitor-4', 'https://fund.example.com/reports/monitor-4'],
      ['2019', 'https://fund.example.com/reports/2019'],
      ['2019-q3', 'https://fund.example.com/reports/2019-q3'],
      ['2019-q2', 'https://fund.example.com/reports/2019-q2'],
      ['2019-q1', 'https://fund.example.com/reports/2019-q1'],
      ['2018', 'https://fund.example.com/reports/2018'],
      ['2018-q3', 'https://fund.example.com/reports/2018-q3'],
      ['2018-h1', 'https://fund.example.com/reports/2018-h1'],
    ],
  },

  storeAccounts: [
    {
      heading: '香港账号：',
      accounts: [{ address: 'hongkong-1@example.com', password: 'XX000000' }, { address: 'hongkong-2@example.com', password: 'XX000000' }],
    },
    {
      heading: '美国账号：',
      accounts: [{ address: 'usa-1@example.com', password: 'YY000000' }, { address: 'usa-2@example.com', password: 'XX000000' }],
    },
  ],

  presentation: {
    introduction: 'Marlitovex成立于2017年8月，是最早的区块链数据与资讯平台之一。我们的使命是让每个人都能看清数字资产市场，始终坚持中立、准确、用户第一。',
    smallPrint: '© 2017-2026 Marlitovex 版权所有',
    contactEmail: 'support@example.com',
    jobsEmail: 'hr@example.com',
    roadshow: {
      signUp: { account: 'marlitovex-kf', address: 'https://chat.example.com/marlitovex-kf' },
      business: { account: 'marlitovex-bd', address: 'https://chat.example.com/marlitovex-bd' },
    },
    officialSite: 'https://www.example.com/',
    backupSite: 'https://www.example.org/',
    socialAccount: 'https://social.example.com/marlitovex',
    messengerChannel: 'https://messenger.example.com/marlitovex',
    socialHandle: 'marlitovex',
    examplePost: 'https://social.example.com/project/status/1722501234567890123',
    exampleExplorer: 'https://explorer.example.com/token/0x1234567890abcdef1234567890abcdef12345678',
    downloadPage: 'https://www.example.com/app',
    mediaPlatform: 'https://media.example.com/',
    androidPackage: 'https://download.example.com/app/download/marlitovex_latest.apk',
    fundRaisingNotice: 'https://www.nfra.gov.cn/',
    serviceRegistry: 'https://bcbeian.ifcert.cn/',
  },
}
