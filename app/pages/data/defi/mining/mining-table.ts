/*
 * Lays out the table of mining projects. Plain columns hand over a value, while those of kind
 * 'own' build their cell as Vue nodes from the whole row. The cell builders put '--' where a
 * symbol, a site or a contract is missing.
 */
import { h } from 'vue'
import { articlePath } from '@/components/articles/path'
import { logo } from '@/components/cells/logo'
import { coinPath } from '@/components/coins/coin'
import { inUnit } from '@/components/coins/columns'
import HoverTip from '@/components/HoverTip.vue'
import SvgIcon from '@/components/SvgIcon.vue'
import { rowLink } from '@/components/table/cells'
import { shownPlace, type Column } from '@/components/table/column'
import type { DefiMiningRow } from '@/core/api/defi-lists'
import { rowsOf } from '@/core/api/envelope'
import { tokenLink } from '@/core/explorers'
import { $formatAddress } from '@/core/text'
import { formatDateTimeMinute } from '@/core/time'
import { sortedFigure } from '../columns'

/**
 * Keyed by the service's code of a platform; one that isn't listed here shows as '其他'.
 */
const mainNets = new Map([['ethereum', 'Ethereum'], ['tron', 'TRON'], ['eos', 'EOS'], ['binance-coin', 'BNB'], ['iost', 'IOST']])

/**
 * An article of the site goes before an outside link. With neither, the coin's cell has no
 * tutorial tag.
 */
const tutorialOf = ({ newsid, linkurl }: DefiMiningRow) => newsid ? articlePath(newsid) : linkurl

function coinCell(row: DefiMiningRow) {
  const tutorial = tutorialOf(row)
  return h('div', { class: 'table-name' }, [
    logo(row.logo),
    h('span', [
      rowLink(coinPath(row.code), { class: 'coin', title: row.name }, [h('b', row.symbol || '--')]),
      tutorial && rowLink(tutorial, { class: 'tag' }, ['教程']),
      h('small', row.name),
    ]),
  ])
}

function sitesCell({ siteurl }: DefiMiningRow) {
  // Empty entries go first, so that a list of nothing but these shows '--' and not an empty box.
  const sites = rowsOf(siteurl).filter(Boolean)
  if (!sites.length) return '--'
  return h('div', { class: 'sites' }, sites.map(site => rowLink(site, { title: site }, [site.replace('https://', '').replace('http://', '')])))
}

function contractCell({ caddress, token_platform, not_public, audit }: DefiMiningRow) {
  // Without an address the warning and the audits are left out too, even if the row has them.
  if (!caddress) return '--'
  const reports = rowsOf(audit)
  return h('div', { class: 'contract' }, [
    rowLink(tokenLink(token_platform, caddress), { title: caddress }, [$formatAddress(caddress)]),
    not_public && h(SvgIcon, { class: 'secret', iconClass: 'ic_tips', title: '智能合约代码未公开，请注意风险!' }),
    reports.length > 0 && h(HoverTip, { 'class': 'audits', 'tabindex': 0, 'aria-label': '审计报告' }, {
      // Both slots are functions, as Vue wants them for a component: the icon is the default
      // content, the links to the reports go into the tip.
      default: () => h(SvgIcon, { iconClass: 'ic_pass' }),
      tip: () => reports.map(({ link, org }) => rowLink(link, {}, [org])),
    }),
  ])
}

export const miningColumns: Column<DefiMiningRow>[] = [
  shownPlace(),
  { title: '币种', width: 190, kind: 'own', value: coinCell },
  { title: '主网', width: 100, kind: 'text', value: row => mainNets.get(row.token_platform ?? '') ?? '其他' },
  { title: '网站', width: 190, kind: 'own', value: sitesCell },
  { title: '智能合约', width: 260, kind: 'own', value: contractCell },
  {
    title: '挖矿时间', width: 150, kind: 'text',
    // The service sends seconds and the formatter takes milliseconds. A missing or 0 time reads
    // '待定', but sorting goes by the raw seconds.
    value: ({ starttime }) => starttime ? formatDateTimeMinute(starttime * 1000) : '待定', sort: row => row.starttime,
  },
  sortedFigure(inUnit('全球指数'), 'amount', row => row.price),
  sortedFigure(inUnit('流通市值'), 'amount', row => row.maketcap),
]
