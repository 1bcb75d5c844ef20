/*
 * Supplies the notes shown beside a coin: a label that explains its kind, and community
 * announcements. Both handlers resolve the coin first and answer with links built on the context's
 * origin. A coin with nothing to say gets empty texts from the one and null from the other.
 */
import { spotPairsOf } from '../market/coin-facts'
import { findCoin } from '../market/coins'
import { chance } from '../market/noise'
import { askedQuote } from '../rows'
import type { Endpoints } from '../endpoint'
import type { Coin } from '../market/coins'

const announcements = ({ symbol, name }: Coin) => [
  `${name}网络将于下周进行节点升级，期间部分交易所会暂停${symbol}的充值与提现，交易不受影响。`,
  `近期出现冒用${symbol}名义的空投活动，请勿向任何人透露私钥或助记词。`,
  `${name}社区发布季度进展报告，公布了下一阶段的开发计划。`,
]

export const coinNotices: Endpoints = {
  'coinExplain': (params, context) => {
    const coin = askedQuote(params.required('coincode'), context)
    const more = { skiptype: 1, skipurl: `${context.origin}/news-site/projects/${coin.code}`, skipwriting: '查看说明' }
    const original = findCoin(coin.standsFor ?? '')
    // The order of the tests decides: a pegged coin is labelled as such even if it has no spot
    // pairs, and a fork without pairs counts as delisted.
    if (original) {
      const detail = [{ skiptype: 0, skipurl: original.code, skipwriting: `查看${original.symbol}` }, more]
      return { identy: '锚定币', explain: `${coin.symbol}按1:1锚定${original.symbol}，由托管方发行与赎回。`, detail }
    }
    if (!spotPairsOf(coin).length) return { identy: '已下架', explain: `${coin.symbol}已从所有收录的交易所下架，价格仅供参考。`, detail: null }
    return coin.isForked ? { identy: '分叉币', explain: `${coin.symbol}由其他公链分叉而来，转账前请确认所用的网络。`, detail: [more] } : { identy: '', explain: '', detail: null }
  },
  'coinAnnounce/coin/*': (_params, context) => {
    const coin = askedQuote(context.tail, context)
    // Ethereum always has announcements and bitcoin never; another coin needs a draw of 0.1 or
    // less.
    if (coin.code !== 'ethereum' && (coin.code === 'bitcoin' || chance(coin.seed, 260) > 0.1)) return null
    return announcements(coin).map((content, place) => ({ content, link: place === 1 ? '' : `${context.origin}/news-site/notices/${coin.code}/${place + 1}` }))
  },
}
