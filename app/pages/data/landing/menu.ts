/*
 * Holds the cards of the data menu as one fixed list, each with its texts, address, icon and
 * perhaps a badge. The one thing taken from outside is the author's name in the settings, which
 * becomes part of a title.
 */
import { pageSettings } from '@/core/settings'

interface MenuCard {
  title: string
  description: string
  to: string
  icon: string
  badge?: 'hot' | 'new'
}

/**
 * The list is built once, when the module loads, so a title made from the settings keeps the name
 * it found then. Addresses are written from the root, and not all of them lie under /data/.
 */
export const menu: readonly MenuCard[] = [
  { title: '灰度基金数据', description: '合规的加密资产信托基金', to: '/data/gray.html', icon: 'ic_menu_fund', badge: 'hot' },
  { title: '币理财', description: '汇总市场热门理财币种数据', to: '/data/financing.html', icon: 'ic_menu_wealth' },
  { title: 'ETH数据专项', description: '汇总以太坊价值数据', to: '/data/eth.html', icon: 'ic_menu_eth', badge: 'hot' },
  { title: '稳定币数据专项', description: 'USDT及其他稳定币的汇总数据', to: '/data/stable.html', icon: 'ic_menu_stable' },
  { title: 'BTC持仓机构', description: '全球机构BTC持仓数据', to: '/data/btcholding.html', icon: 'ic_menu_holders' },
  { title: 'AHR999囤币指标', description: '该指标为BTC的囤币时机提供参考', to: '/data/ahrdata.html', icon: 'ic_menu_hoarding', badge: 'new' },
  { title: `${pageSettings.indicatorAuthor}60日累计BTC涨幅`, description: '反映一定时间段内的币价涨幅趋势', to: '/data/wvqdata.html', icon: 'ic_menu_gain' },
  { title: 'BTC减半周期与行情走势', description: '记录了BTC每次减半时间及行情走势', to: '/btccljbdjs.html', icon: 'ic_menu_halving', badge: 'new' },
  { title: '交易所现货溢价指标', description: '美国买盘和中国买盘的对比', to: '/data/spread.html', icon: 'ic_menu_premium' },
  { title: '门头沟(MtGox)冷钱包监控', description: '实时地址监控和全面事件始末', to: '/data/mtgox.html', icon: 'ic_menu_cold_wallet' },
  { title: '央行数字货币', description: 'DCEP央行数字货币历程', to: '/dcep.html', icon: 'ic_menu_dcep' },
  { title: '定投收益计算器', description: '支持计算全网币种的定投收益', to: '/data/calc.html', icon: 'ic_menu_calculator' },
  { title: '币种阶段涨跌幅对比', description: '自定义对比币种不同时间段涨跌幅', to: '/data/coin-trend.html', icon: 'ic_menu_compare', badge: 'new' },
]
