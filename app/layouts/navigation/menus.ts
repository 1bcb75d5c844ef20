// The main menus and what their drawers list.

export interface DrawerItem {
  title: string
  /** A route; empty for plain text. */
  titleUrl: string
  badge?: 'new' | 'hot'
  /** A line under the title. It leads to `tipurl`, or opens the window that `model` names. */
  tip?: string
  tipurl?: string
  model?: 'defi'
}

export interface Menu {
  text: string
  to: string
  navType: number
  /** Without items of its own the drawer lists the hot concepts. */
  drawer?: DrawerItem[] | 'concepts'
}

const item = (title: string, titleUrl: string, more: Partial<DrawerItem> = {}): DrawerItem => ({ title, titleUrl, ...more })

export const menus: Menu[] = [
  { text: '行情', to: '/', navType: 1 },
  {
    text: '平台', to: '/exchange/', navType: 2,
    drawer: [
      item('交易平台排行', '/exchange/'),
      item('DEX', '/exchange/dex'),
      item('期货平台', '/exchange/futures'),
      item('期权平台', '/exchange/options'),
      item('OTC平台', '/exchange/otc'),
      item('NFT平台', '/exchange/nft', { badge: 'new' }),
      item('平台公告', '/exchange/notice'),
      item('平台动态', '/exchange/dynamic'),
    ],
  },
  {
    text: '钱包', to: '/wallet/', navType: 7,
    drawer: [
      item('全部钱包', '/wallet/'),
      item('手机钱包', '/wallet/app'),
      item('电脑钱包', '/wallet/pc'),
      item('硬件钱包', '/wallet/hardware'),
      item('交易钱包', '/wallet/trade'),
      item('理财钱包', '/wallet/financing'),
    ],
  },
  {
    text: '日历', to: '/calendar/', navType: 8,
    drawer: [
      item('币种日历', '/calendar/'),
      item('减半日历', '/2020halving'),
    ],
  },
  {
    text: '数据', to: '/data/', navType: 12,
    drawer: [
      item('数据中心', '/data/'),
      item('期货大数据', '/data/futures.html', { badge: 'hot' }),
      item('ETH数据', '/data/eth.html'),
      item('稳定币数据', '/data/stable.html'),
      item('DEX数据', '/data/dex'),
      item('NFT数据', '/data/nft.html', { badge: 'new' }),
      item('机构持仓', '/data/gray.html'),
      item('行情指标', '/charts'),
      item('定投计算器', '/data/calc.html'),
    ],
  },
  { text: '板块', to: '/concept/', navType: 4, drawer: 'concepts' },
  {
    text: '排行', to: '/hot/max.html', navType: 3,
    drawer: [
      item('涨幅榜', '/hot/rise.html'),
      item('跌幅榜', '/hot/drop.html'),
      item('成交额榜', '/hot/currencies.html'),
      item('换手率榜', '/hot/turnoverrate.html'),
      item('平台成交榜', '/hot/vol.html'),
      item('新币榜', '/hot/newcoin.html', { badge: 'new' }),
      item('持仓榜', '/hot/position.html'),
      item('社交媒体榜', '/hot/social.html'),
    ],
  },
  {
    text: 'DeFi', to: '/data/defi/', navType: 10,
    drawer: [
      item('DeFi数据', '/data/defi/', { badge: 'hot' }),
      item('DeFi币种', '/defi'),
      item('DeFi资讯', '/data/defi/news'),
      item('DeFi教程', '/data/defi/course'),
      item('DeFi项目', '', { tip: '添加项目', model: 'defi' }),
    ],
  },
  {
    text: '资讯', to: '/news?tab=0', navType: 9,
    drawer: [
      item('新闻', '/news?tab=0'),
      item('快讯', '/news/flash.html'),
      item('头条', '/headline'),
      item('周报', '/weekly'),
      item('公告', '/announcement'),
      item('百科', '/wiki'),
    ],
  },
  { text: '导航', to: '/daohang/', navType: 6 },
]

const [NONE, MARKET, EXCHANGES, RANKINGS, DATA] = [0, 1, 2, 3, 12]

/** Pages that no menu leads to, and those that belong elsewhere than the drawer that lists them. */
const others: Readonly<Record<string, number>> = {
  '/activetransaction': MARKET, '/assets': MARKET, '/ath': MARKET, '/currencies': MARKET, '/defi': MARKET, '/futures': MARKET, '/hotsearch': MARKET,
  '/mining': MARKET, '/newcoins': MARKET, '/norecorded': MARKET, '/recorded': MARKET, '/userticker': MARKET, '/2020halving': MARKET,
  '/userexchange': EXCHANGES, '/hot': RANKINGS, '/btccljbdjs.html': DATA,
  '/dapp': NONE, '/data/nft.html': NONE, '/search': NONE, '/user': NONE,
  '/aboutus': NONE, '/contact': NONE, '/declare': NONE, '/faq': NONE, '/joinus': NONE,
}

/** Where the menus lead, the longest path first. */
const branches = [
  ...Object.entries(others),
  ...menus.flatMap(({ to, drawer, navType }) => [to, ...Array.isArray(drawer) ? drawer.map(({ titleUrl }) => titleUrl) : []]
    .map(address => [address.replace(/\/?(\?.*)?$/, ''), navType] as const)),
].filter(([path]) => path).sort(([one], [other]) => other.length - one.length)

/** Number of the menu that a page belongs to; missing for one that keeps the mark of the page before it. */
export const menuOf = (path: string) =>
  /^\/(list_\d+\.html)?$/.test(path) ? MARKET : branches.find(([branch]) => `${path}/`.startsWith(`${branch}/`))?.[1]
