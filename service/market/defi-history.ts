/*
 * Turns a table of dated events into the records of the DeFi history, once, when the module loads.
 * The flag of importance becomes type 1 or 0, and times are in whole seconds, not milliseconds.
 */
import type { DefiHistoryEvent } from '../../app/core/api/defi'

/**
 * Nothing sorts these rows later, so a new one must go in at its place by date. Days need
 * zero-padded months and days to form a valid ISO time: 2020-03-12 becomes 1584014400.
 */
const table: [day: string, isImportant: boolean, title: string, content: string][] = [
  ['2022-09-15', true, '以太坊完成合并', '以太坊由工作量证明转为权益证明。'],
  ['2022-05-09', true, 'UST脱锚', '算法稳定币UST大幅偏离1美元，锁仓量随之急跌。'],
  ['2022-03-16', false, 'Aave V3上线', '新版本加入高效模式与隔离模式。'],
  ['2021-08-10', false, 'Poly Network遭攻击', '约6亿美元资产被转走，其后陆续归还。'],
  ['2021-08-05', true, '以太坊伦敦升级', 'EIP-1559生效，基础手续费开始销毁。'],
  ['2021-05-05', true, 'Uniswap V3上线', '做市者可以把流动性集中在选定的价格区间。'],
  ['2020-12-01', false, '信标链启动', '以太坊的权益证明链产生第一个区块。'],
  ['2020-09-17', true, 'Uniswap发行UNI', '每个曾使用该协议的地址可领取400枚UNI。'],
  ['2020-08-28', false, 'SushiSwap开始挖矿', '以代币奖励吸引其他协议的流动性。'],
  ['2020-06-15', true, 'Compound开始分发COMP', '借贷即挖矿，带动了流动性挖矿的热潮。'],
  ['2020-05-18', false, 'Uniswap V2上线', '任意两种ERC-20代币可以直接组成资金池。'],
  ['2020-03-12', true, '312暴跌', '以太坊价格单日大跌，借贷协议出现大量清算。'],
  ['2019-11-18', true, '多抵押DAI上线', 'Maker开始接受ETH以外的抵押品。'],
  ['2019-01-30', false, 'WBTC上线', '比特币以ERC-20代币的形式进入以太坊。'],
  ['2018-11-02', true, 'Uniswap上线', '以恒定乘积公式自动做市的交易协议部署到主网。'],
  ['2018-09-27', false, 'Compound上线', '按资金池供需决定利率的借贷协议部署到主网。'],
  ['2017-12-18', true, 'DAI上线', 'Maker推出以ETH为抵押的稳定币。'],
]

/** Newest first; each at noon in Greenwich. */
export const defiHistory: DefiHistoryEvent[] = table.map(([day, isImportant, title, content]) =>
  ({ time: Date.parse(`${day}T12:00Z`) / 1000, type: Number(isImportant), title, content }))
