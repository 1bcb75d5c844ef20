/*
 * Holds the story templates that the news channels draw from, one list for each kind of news. The
 * channel code takes a row by the item's place, then replaces the braces in title and content from
 * one seed, so both name the same coin and the same numbers. The subject narrows which coins a row
 * may be told of. Some lists borrow rows from others by looking for braces in the titles, so
 * wording also decides where a row appears.
 */
import type { Subject } from './story'

/**
 * What the news say. In braces: {coin} name, {symbol}, {price}, {change} without its sign, {moves} rises or falls,
 * {exchange}, {amount} a large sum in dollars, {coins} as many coins, {n} a small number, {tenths} 1 to 9, {gas} the fee of the day.
 */
export type Story = readonly [title: string, content: string, subject?: Subject]

/**
 * Rows are chosen by place modulo the length of the list, so adding, removing or moving one
 * changes what existing item ids say. The type demands at least one row, because the first is the
 * fallback.
 */
export const flashes: readonly [Story, ...Story[]] = [
  ['{symbol}现报{price}美元，24小时{moves}{change}', '行情显示，{coin}（{symbol}）现报{price}美元，24小时{moves}{change}。市场波动较大，请做好风险控制。', 'moving'],
  ['{exchange}将于今日上线{symbol}永续合约', '据官方公告，{exchange}将于今日18:00上线{symbol}/USDT永续合约，支持最高{n}倍杠杆，充提服务已同步开放。', 'small'],
  ['{coins}枚{symbol}从未知钱包转入{exchange}', '链上监测显示，{coins}枚{symbol}于数分钟前从未知钱包转入{exchange}。大额转账不一定意味着抛售，请结合市场深度判断。'],
  ['{coin}节点软件发布新版本，同步时间缩短{n}%', '{coin}的节点软件发布新版本，首次同步所需的时间平均缩短{n}%，并修复了若干已知问题，建议节点运营者尽快更新。', 'chain'],
  ['过去一小时全网爆仓{amount}美元', '合约数据显示，过去一小时全网爆仓{amount}美元，其中多单占{tenths}成，BTC爆仓金额最高。'],
  ['{exchange}公布本季度储备证明', '{exchange}公布本季度储备证明，BTC储备率为10{tenths}%，用户可以自行核对自己的资产是否被计入。'],
  ['数据：{symbol}持币地址数本周增加0.{tenths}%', '链上数据显示，{coin}持币地址数本周增加0.{tenths}%，持有超过一千枚的地址占比基本不变。'],
  ['比特币全网算力再创新高', '矿池数据显示，比特币七日平均算力较上月上涨{tenths}%，下一次难度调整预计在五天后进行。'],
  ['{coin}基金会公布生态资助名单', '{coin}基金会公布新一期生态资助名单，共有{n}个项目入选，涉及开发工具、钱包和支付方向。', 'project'],
  ['以太坊Gas降至{gas}Gwei', '链上数据显示，以太坊当前Gas降至{gas}Gwei，为近一个月较低水平，转账与合约交互成本明显下降。'],
  ['{exchange}：系统维护已提前完成', '{exchange}发布公告称，原定两小时的系统维护已提前完成，现货、合约与充提服务均已恢复。'],
  ['稳定币总供应量周环比增加{amount}美元', '数据显示，主要稳定币总供应量过去七日增加{amount}美元，增量主要来自交易平台的热钱包。'],
]

/**
 * Channel ids without an entry of their own fall back to these too.
 */
export const articles: readonly [Story, ...Story[]] = [
  ['{coin}一周复盘：价格{moves}背后的三条主线', '本周{coin}围绕关键价位反复争夺。我们从资金流向、链上活跃度和衍生品持仓三个角度，梳理这一轮行情的主要推动力。', 'moving'],
  ['从零读懂{coin}：它解决了什么问题', '{coin}并不是一夜走红的项目。本文回顾它的设计初衷、共识机制和发行规则，帮助读者形成自己的判断。', 'chain'],
  ['减半之后，矿工靠什么生存', '区块奖励减半直接压缩了矿工收入。电价、机型和手续费占比，正在重新划分这个行业的利润。'],
  ['去中心化金融锁仓量回升，谁是最大赢家', '借贷与流动性质押协议贡献了主要增量。收益率看似诱人，但合约风险与清算机制同样值得关注。'],
  ['监管观察：多国明确数字资产托管规则', '多个司法辖区在过去一个月公布了托管与信息披露要求，交易平台的合规成本将上升{n}%左右。'],
  ['稳定币的下一战场：跨境结算', '手续费低、到账快，让稳定币在贸易结算中获得越来越多的使用场景，但储备透明度仍是核心问题。'],
  ['二层网络费用大降，应用生态迎来拐点？', '升级之后，二层网络的平均手续费下降超过{n}%。开发者开始把高频应用迁移到成本更低的环境。'],
  ['{exchange}发布储备证明，用户如何自行验证', '储备证明用默克尔树让用户核对自己的资产是否被计入。本文用图解说明验证步骤和它的局限。'],
  ['链上侦探：一笔{amount}美元资金的完整路径', '我们追踪了一笔经过{n}个地址的资金，看看常见的混淆手法，以及普通用户该如何保护自己。'],
  ['新手必读：如何安全保管助记词', '助记词就是资产本身。离线抄写、分开保存、绝不拍照，是最简单也最有效的做法。'],
]

/**
 * The titles steer the layout: their endings make them announcements, and the openings 关于, 新增 and
 * 客户端 select the remarks on software instead of those on deposits.
 */
export const notices: readonly [Story, ...Story[]] = [
  ['关于部分币种更换合约地址的说明', '因项目方升级，部分币种已更换合约地址，行情与链上数据将在切换后自动更新。'],
  ['关于{coin}（{symbol}）流通量数据更新的公告', '经与项目方核实，{coin}的流通量数据已更新，流通市值与排名将随之调整。', 'project'],
  ['新增收录{n}个币种的公告', '本次共新增收录{n}个币种，感谢各项目方提交资料。收录不代表投资建议。'],
  ['关于行情数据源调整的公告', '为提高价格准确性，我们调整了全球指数的平台权重，个别小市值币种的价格可能出现变化。'],
  ['客户端新版本上线公告', '新版本优化了行情刷新速度，并支持全屏查看排行，建议尽快更新。'],
]

export const warnings: readonly [Story, ...Story[]] = [
  ['关于不法分子冒充Marlitovex客服的声明', '官方客服不会索要密码、验证码或私钥。如有疑问，请通过官方验证通道核实对方身份。'],
  ['警惕以“付费上币”为名的诈骗', '近期有人冒用Marlitovex名义向项目方收取费用。请勿向任何个人地址转账。'],
  ['谨防假冒{symbol}空投的钓鱼网站', 'Marlitovex从未发起{coin}空投活动，请勿在来历不明的网站连接钱包。'],
]

/**
 * Each title opens with the exchange, which is also the item's author: in the shared channel both
 * are drawn from the same seed.
 */
export const exchangeNotices: readonly [Story, ...Story[]] = [
  ['{exchange}关于上线{symbol}新交易对的公告', '{exchange}将于今日开放{coin}（{symbol}）的新交易对，充值通道现已开启，请注意交易风险。', 'small'],
  ['{exchange}关于暂停{symbol}充提的公告', '因{coin}网络升级，{exchange}将暂停{symbol}的充值与提现约{n}小时，期间交易不受影响。', 'chain'],
  ['{exchange}关于调整{symbol}提现手续费的公告', '根据{coin}网络的拥堵情况，{symbol}的提现手续费将下调{n}%，即日起生效。', 'chain'],
]

/**
 * With two rows the weeks alternate: even places take the first, odd ones the second.
 */
export const weeklies: readonly [Story, ...Story[]] = [
  ['Marli周报：主流币{moves}，衍生品持仓回升', '本周重点：主流币走势分化，合约持仓回升，稳定币供应继续增加。'],
  ['Marli周报：板块轮动加快，{coin}领跑', '本周重点：{coin}所在板块表现突出，新币上线数量环比增加{n}%。'],
]

/**
 * Rows whose subject doesn't suit the channel's coin are dropped before the choice. If none is
 * left, the index is NaN and the first row is used, so that one has to read well for any coin. The
 * spread runs on loading, so the articles must be declared above.
 */
export const coinArticles: readonly [Story, ...Story[]] = [
  ['{coin}衍生品持仓回升，多空分歧仍在', '{symbol}现报{price}美元，24小时{moves}{change}。永续合约的资金费率回到中性，期权市场却在为更大的波动定价。我们比较了主要交易平台的持仓结构，发现杠杆集中在少数几个价位附近，一旦被触及，行情可能被迅速放大。', 'moving'],
  ['专访{coin}核心开发者：下一次升级会带来什么', '从路线图到社区治理，开发者回答了用户最关心的{n}个问题。', 'chain'],
  ['{exchange}研究院：{symbol}的长期持有者在做什么', '超过一年未移动的{symbol}占到{tenths}成。报告认为，供应的变化比短期价格更值得关注。', 'moving'],
  ['{symbol}的储备报告该怎么读', '储备由什么构成、多久公布一次、由谁核对，是判断一种锚定资产是否可靠的三个问题。', 'pegged'],
  ['价格短暂脱锚时，{symbol}会发生什么', '市场价低于锚定价时，套利者买入并赎回，价差随之收窄。前提是赎回的通道畅通。', 'pegged'],
  ['{symbol}为什么存在于多条公链', '同一种资产可以在不同的公链上发行。转账前请确认双方所用的网络一致，否则资产可能无法找回。', 'pegged'],
  ...articles.filter(([title]) => title.includes('{coin}')),
]

/**
 * The closing brace in the pattern matters: {coins} alone doesn't match {coin}. Flashes that name
 * no coin in the title, such as the one on liquidations, stay out.
 */
export const intelligence: readonly [Story, ...Story[]] = [
  ['{coin}社区发起新一轮治理讨论', '{coin}社区就手续费分配方案展开讨论，提案建议把{n}%的收入用于资助开发者。支持者认为此举有利于生态的长期发展，反对者则担心资金使用缺少监督。讨论期为两周，之后将进入正式投票。', 'project'],
  ...flashes.filter(([title]) => /{coin}|{symbol}/.test(title)),
]

/**
 * These are written about an exchange, so the author is drawn from the writers. The channel number
 * is added to the place: at place 5 the first exchange gets row 1 and the second row 2, counted
 * from 0.
 */
export const exchangeArticles: readonly [Story, ...Story[]] = [
  ['{exchange}月报：{symbol}成交额环比增长{n}%', '{exchange}公布了上月的运营数据，{coin}的成交额环比增长{n}%，新增用户多来自移动端。'],
  ['专访{exchange}：安全是交易平台的底线', '{exchange}的安全团队介绍了冷热钱包分离与多重签名的做法，并称年内已完成{tenths}次外部审计。'],
  ['{exchange}的{symbol}深度为何明显改善', '过去{n}天里，{coin}在{exchange}的买卖价差持续收窄，做市商的加入被认为是主要原因。'],
  ['{exchange}设立{amount}美元生态基金', '该基金将在{tenths}年内投向基础设施与开发者工具，首批{n}个项目已进入评审。'],
]
