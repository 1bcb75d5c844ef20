/*
 * Defines the small ranking boxes of the hub, each tied to the path of its full board. The chosen
 * tab goes through `params` to the service, the answer through `read` into rows, and `columns`
 * lays them out, often differently for each tab. `box` wraps a definition in a render function, so
 * tab, endpoint and row are checked against each other in each entry, while the finished boxes
 * share one plain list. The turnover box alone keeps state outside itself: its answer goes into
 * the frame store and is shown from there on a later visit.
 */
import { h, type Component } from 'vue'
import { inUnit } from '@/components/coins/columns'
import { coinsOf, dayColumns as day } from '@/components/rankings/coins'
import { listingColumns as listing } from '@/components/rankings/listings'
import { placeColumn, type Ranked } from '@/components/rankings/ranking'
import { sectorName, sectorsOf } from '@/components/rankings/sectors'
import type { ApiKey } from '@/core/api'
import { rowsOf } from '@/core/api/envelope'
import { shortPercentText } from '@/core/format'
import { useFrame } from '@/store'
import { gainColumn, turnoverColumn } from '../columns'
import { FACEBOOK, weekFollowers } from '../followers'
import { single, type Ranking } from '../frame/ranking'
import { shortTime } from '../texts'
import RankingBox from './RankingBox.vue'

/** A box with the first ten of a ranking. */
const box = <Tab extends string | number, Source extends ApiKey, Row extends Ranked>(more: string, ranking: Ranking<Tab, Source, Row>) =>
  () => h(RankingBox<Tab, Source, Row>, { more, ranking })

/**
 * Keyed by the tab's value, which is also what is sent. It makes the first half of a heading: 3
 * with the direction 涨幅 gives 7D涨幅. A new tab in `movers` needs an entry here too.
 */
const periods = { 4: '今日', 2: '24H', 3: '7D', 1: '1H' }

/**
 * Two boxes come of this, which differ in `isup`: 1 asks for the coins that rose, 0 for those that
 * fell. `direction` only ends the heading of the change.
 */
const movers = (title: string, more: string, isup: 0 | 1, direction: string) => box(more, {
  title,
  tabs: [{ value: 4, text: '今日' }, { value: 2, text: '24小时' }, { value: 3, text: '最近7天' }, { value: 1, text: '1小时' }],
  endpoint: 'coinMaxchange',
  params: sort_type => ({ isup, filtertype: 0, sort_type }),
  read: rows => coinsOf(rows),
  columns: (c, period) => [c.place, c.symbol, c.price, { ...c.change, title: periods[period] + direction }],
})

/**
 * For each value that can be sent as `sort`, the heading and the field of the coin that holds the
 * figure. `as const` keeps the field names literal, without which `coin[figure]` would not pass
 * the type check.
 */
const volumes = { '': ['24H额', 'volume'], 'vol_w': ['7D额', 'volume_week'], 'vol_m': ['30D额', 'volume_month'] } as const

/**
 * The list is built as the module loads. The store is therefore asked for only inside `read` and
 * `remembered`, which run once a box is in use.
 */
export const boxes: readonly Component[] = [
  movers('涨幅排行榜', '/hot/rise.html', 1, '涨幅'),
  movers('跌幅排行榜', '/hot/drop.html', 0, '跌幅'),

  box('/hot/currencies.html', {
    title: '成交排行榜',
    tabs: [{ value: '', text: '24小时' }, { value: 'vol_w', text: '最近7天' }, { value: 'vol_m', text: '最近30天' }],
    endpoint: 'rankingCoinvol',
    // The annotation ties the tabs to the keys of `volumes`, so the lookup in `columns` can't
    // miss.
    params: (sort: keyof typeof volumes) => ({ page: 1, per_page: 10, sort }),
    read: ({ list }) => coinsOf(list),
    // For vol_m the heading becomes 30D额 and the figure `volume_month`. Both must follow the
    // spread of `day.volume`, or its own heading and value would win; the rest of that column is
    // kept.
    columns: (c, period) => {
      const [title, figure] = volumes[period]
      return [c.place, c.symbol, c.price, { ...day.volume, title: inUnit(title), value: coin => coin[figure] }]
    },
  }),

  box('/hot/turnoverrate.html', {
    title: '换手排行榜',
    tabs: single('24小时'),
    endpoint: 'sideChangeHandList',
    params: () => ({ pagesize: 10 }),
    // Besides giving the rows, this stores them for the next visit. They are stored as the service
    // sent them, before `coinsOf`, because `remembered` puts them through `coinsOf` itself.
    read(rows) {
      useFrame().setsideChangeHandList(rowsOf(rows))
      return coinsOf(rowsOf(rows))
    },
    // Used only while there is no answer yet. An empty answer counts as one, so old rows don't
    // return in its place.
    remembered: () => coinsOf(useFrame().sideChangeHandList),
    // The value is replaced because this endpoint gives the turnover as `turnover_percent`.
    columns: c => [c.place, c.symbol, c.price, { ...turnoverColumn, value: coin => shortPercentText(coin.turnover_percent) }],
  }),

  box('/hot/ieonewscoin.html', {
    title: '新币上市',
    tabs: [{ value: 0, text: '全部' }, { value: 1, text: 'IEO首发' }],
    endpoint: 'coinNewcoinrank_top',
    // The tab's value serves twice: it is sent as `isieo`, and `columns` takes it as a flag. With
    // 0 the spread there adds nothing and the mark stays as it was; with 1 `isFirst` is
    // overwritten with false.
    params: isieo => ({ page: 1, per_page: 10, isieo }),
    read: ({ list }) => coinsOf(list),
    // among coins that exchanges sold first, the mark would say nothing
    columns: (c, onlySold) => [
      c.place, c.symbol,
      { ...listing.platform, value: coin => ({ ...listing.platform.value(coin), ...onlySold && { isFirst: false } }) },
      listing.day,
    ],
  }),

  box('/hot/exnum.html', {
    title: '币种上所榜',
    tabs: [{ value: 0, text: '所有' }, { value: 1, text: '前10平台' }, { value: 2, text: '前30平台' }],
    endpoint: 'rankingCoinonexchange',
    // The tab narrows which exchanges count for the order, yet the column shows `platformcount` on
    // each tab.
    params: type => ({ islist: 1, per_page: 10, page: 1, type }),
    read: ({ list }) => coinsOf(list),
    columns: c => [
      c.place, c.symbol, c.price, { title: '上架平台(家)', width: 100, align: 'right', kind: 'count', value: coin => coin.platformcount },
    ],
  }),

  box('/hot/ico.html', {
    title: '众筹收益排行榜',
    tabs: [{ value: 1, text: '收益' }, { value: 2, text: '破发' }],
    endpoint: 'rankingIcorank',
    // No number of rows is asked for and `read` doesn't cut them, so a longer answer is handed on
    // whole.
    params: sortfield => ({ sortfield }),
    read: rows => coinsOf(rows),
    columns: c => [c.place, c.symbol, c.price, { ...gainColumn, value: coin => coin.changeRate_sinceico }],
  }),

  box('/hot/concept.html', {
    title: '概念涨幅排行榜',
    tabs: [{ value: 'change', text: '24小时' }, { value: 'change_w', text: '最近7天' }],
    endpoint: 'rankingConcept',
    params: sort => ({ page: 1, per_page: 10, sort }),
    // These rows are sectors, not coins.
    read: ({ list }) => sectorsOf(list),
    // The ready-made coin columns don't fit sectors, so they are passed over and `placeColumn` is
    // taken directly.
    columns: (_, period) => [
      placeColumn, { ...sectorName, title: '概念板块' },
      period === 'change'
        ? { title: '24H涨幅', width: 100, align: 'right', kind: 'change', value: row => row.change_percent }
        : { title: '7D涨幅', width: 100, align: 'right', kind: 'change', value: row => row.change_week_percent },
    ],
  }),

  box('/hot/social.html', {
    title: '社交媒体订阅排行榜',
    tabs: [{ value: FACEBOOK, text: 'Facebook' }, { value: 2, text: 'Twitter' }, { value: 1, text: 'Reddit' }],
    endpoint: 'rankingSocial',
    // The tabs' values are the service's numbers for the networks, the same as on the full board.
    params: socialtype => ({ page: 1, per_page: 10, socialtype }),
    read: ({ list }) => coinsOf(list),
    // For Facebook the spread adds an empty list, which leaves the week's growth out instead of
    // showing a column without figures.
    columns: (c, network) => [
      c.place, c.symbol,
      { title: '订阅数', width: 100, align: 'right', kind: 'count', value: coin => coin.allfocus },
      ...network === FACEBOOK ? [] : [weekFollowers],
    ],
  }),

  box('/hot/github.html', {
    title: 'GitHub代码提交排行榜',
    tabs: [{ value: 'submit', text: '提交频率' }, { value: 'devote', text: '贡献者人数' }],
    endpoint: 'githubHot',
    params: sort => ({ page: 1, pagesize: 10, sort }),
    read: rows => coinsOf(rows),
    // Each tab shows the figure it ranks by first: commits with those of the last 30 days, or
    // contributors with the time of the last commit. The full board has room for all four at once.
    columns: (c, sort) => sort === 'submit'
      ? [
          c.place, c.symbol,
          { title: '提交次数', width: 90, align: 'right', kind: 'count', value: coin => coin.allsubmit },
          { title: '最近30天', width: 90, align: 'right', kind: 'text', value: coin => coin.monthsubmit },
        ]
      : [
          c.place, c.symbol,
          { title: '贡献者人数', width: 90, align: 'right', kind: 'count', value: coin => coin.people },
          { title: '最后提交时间', width: 115, align: 'right', kind: 'text', value: coin => shortTime(coin.updatetime) },
        ],
  }),

  box('/hot/position.html', {
    title: '大户持仓变化排行榜',
    tabs: [{ value: 1, text: '大户增仓榜' }, { value: 0, text: '大户减仓榜' }],
    endpoint: 'largePosition',
    params: type => ({ page: 1, pre_page: 10, type }),
    // The answer's `change` is that of the holdings. The full board has to rename it because it
    // also shows the price's change; here no such column stands, so the rows can stay as they are.
    read: ({ list }) => coinsOf(list),
    columns: c => [
      c.place, c.symbol,
      { title: '一周持仓变化', width: 110, align: 'right', kind: 'change', value: coin => coin.change_week },
      { title: '筹码集中度', width: 90, align: 'right', kind: 'text', value: coin => coin.chip_concentration },
    ],
  }),

  box('/hot/holder.html', {
    title: '持币地址变化排行榜',
    tabs: [{ value: 1, text: '地址增加榜' }, { value: 0, text: '地址减少榜' }],
    endpoint: 'addressRank',
    // The order comes from the service; the column shows the week's change, while the full board
    // has the day's and the month's too.
    params: type => ({ per_page: 10, type }),
    read: rows => coinsOf(rows),
    columns: c => [
      c.place, c.symbol,
      { title: '一周地址数变化', width: 110, align: 'right', kind: 'change', value: coin => coin.address_week },
      { title: '持币地址数', width: 90, align: 'right', kind: 'count', value: coin => coin.address_count },
    ],
  }),
]
