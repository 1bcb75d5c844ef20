/*
 * Defines the columns of the fund page's two tables, one of trust positions and one of
 * shareholders. Both are put together from `quantity` for plain amounts and `movement` for
 * changes, which take a function that picks the number from a row. Both write it with
 * `quantityText`, so an amount and its change read alike.
 */
import { h } from 'vue'
import { directionColour } from '@/components/cells/figures'
import SvgIcon from '@/components/SvgIcon.vue'
import type { Column } from '@/components/table/column'
import type { Shareholder } from '@/core/api/fund'
import { fractionText } from '@/core/format'
import { stampText } from '@/core/time'
import { quantityText } from './figures'
import { tips } from './tips'
import TrustName from './TrustName.vue'
import type { Position } from './trusts'

const quantity = <Row>(title: string, of: (row: Row) => number | undefined, tip?: string): Column<Row> =>
  ({ title, tip, width: 130, align: 'right', kind: 'own', value: row => quantityText(of(row)) })

const movement = <Row>(title: string, of: (row: Row) => number | undefined): Column<Row> => ({
  title, width: 110, align: 'right', kind: 'own',
  value(row) {
    const change = of(row)
    // An unknown change counts as 0 here and so gets neither a plus nor a colour.
    const sign = Math.sign(change ?? 0)
    // A sign of 0 is passed on as the class, which Vue renders as none. Only the plus is added
    // here: a change of 5 has one put before its text, a change of -5 has nothing added.
    return h('span', { class: sign && directionColour(sign) }, `${sign > 0 ? '+' : ''}${quantityText(change)}`)
  },
})

/**
 * The two price columns spread a `quantity` and then set 150 over its width of 130.
 */
export const positionColumns: Column<Position>[] = [
  { title: '基金(TRUST)/灰度名称', width: 190, kind: 'own', value: position => h(TrustName, { position }) },
  quantity('持币数量', row => row.contractamount, `当前持仓的币数量，${tips.held}`),
  quantity('持仓价值($)', row => row.contractvalue),
  quantity('预估成本', row => row.lastcost, tips.cost),
  { ...quantity('灰度价格/每股($)', row => row.price, '灰度价格是指基金认购的价格（可理解为传统的一级市场）'), width: 150 },
  { ...quantity('二级市场/每股($)', row => row.secprice, tips.secondaryMarket), width: 150 },
  { title: '溢价率', tip: '(二级市场价格-灰度价格)/灰度价格*100', width: 100, align: 'right', kind: 'own', value: row => fractionText(row.rate) },
  movement('1天持仓变化', row => row.change_24h),
  movement('7天持仓变化', row => row.change_week),
  movement('30天持仓变化', row => row.change_30day),
]

/**
 * A function, since Vue needs a fresh vnode for each row that shows the badge.
 */
const newcomer = () => h('span', { class: 'newcomer' }, [
  h('small', '新增机构'),
  h(SvgIcon, { iconClass: 'ic_question', title: '指此前从未购买过灰度的信托产品，该条记录为此机构首次参与灰度基金私募。' }),
])

export const shareholderColumns: Column<Shareholder>[] = [
  { title: '更新时间', width: 90, kind: 'text', value: row => stampText(row.orgdate) },
  { title: '机构名称', width: 240, kind: 'own', value: ({ name, isnew }) => [name || '--', isnew && newcomer()] },
  quantity('持仓量(份额)', row => row.amount),
  quantity('持仓价值($)', row => row.value, '持仓价值=该机构当日持有量*当日的GBTC价格'),
  movement('持仓量变化(份额)', row => row.amountchange),
  movement('持仓价值变化($)', row => row.valuechange),
]
