import { coinsOf } from '@/components/rankings/coins'
import { rowsOf } from '@/core/api/envelope'
import { boardPage } from './frame/board'

export default boardPage({
  title: '大户持仓变化排行榜',
  headCode: 'hot_holder',
  tabs: [{ value: 1, text: '大户增仓榜' }, { value: 0, text: '大户减仓榜' }],
  endpoint: 'largePosition',
  params: type => ({ page: 1, pre_page: 30, type }),
  // `change` is that of the holdings here: it must not stand in for a missing change of the price
  read: ({ list }) => coinsOf(rowsOf(list).map(({ change, ...row }) => ({ ...row, change_day: change }))),
  columns: c => [
    c.place, c.name, c.price, c.change,
    { title: '24H持仓占比', width: 124, align: 'right', kind: 'change', value: coin => coin.change_day },
    { title: '周持仓占比', width: 125, align: 'right', kind: 'change', value: coin => coin.change_week },
    { title: '月持仓占比', width: 125, align: 'right', kind: 'change', value: coin => coin.change_month },
    { title: '筹码集中度', width: 125, align: 'right', kind: 'text', value: coin => coin.chip_concentration },
  ],
})
