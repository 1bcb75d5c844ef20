/*
 * Fixes the tabs of the histories and their order, with a tip where a figure needs explaining; a
 * value outside the Tab union does not compile.
 */
import type { Choice } from '@/components/controls/choice'

export type Tab = 'volume' | 'disclosure' | 'pool' | 'assets' | 'reserve'

export const tabs: readonly (Choice<Tab> & { tip?: string })[] = [
  { value: 'volume', text: '成交额' },
  {
    value: 'disclosure', text: '资产披露',
    tip: '统计展示了交易所披露的链上钱包地址资产，所有与第三⽅钱包地址持仓相关的信息和数据均基于公开的第三⽅信息。更多信息可浏览底部“更多说明”',
  },
  { value: 'pool', text: '流动池', tip: '质押到去中心化交易所内作为成交深度的资金，一般能收到手续费奖励和流动性挖矿奖励' },
  { value: 'assets', text: '交易所资产', tip: '统计交易所钱包中BTC、ETH、USDT、USDC、BUSD的价值' },
  { value: 'reserve', text: '风险准备金', tip: '一般指交易所为了应对合约穿仓风险设置的备用赔付金' },
]
