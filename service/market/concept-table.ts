/**
 * Sectors: id, name, codes of coins that lead it, its sub-types (each with coins of its own) and what it means.
 * Coins that no sector names join one or two by chance.
 */
export type ConceptRow = [id: string, name: string, leaders: string, meaning: string, kinds?: Record<string, string>]

/**
 * The order of rows matters: a coin that no row names is placed by index, so adding, removing or
 * moving a row reshuffles such coins. With 36 rows a draw of 0.9 gives index 32, and a ranked coin
 * also joins (32 + 7) % 36 = 3. Some names are compared literally in concepts.ts, such as 矿币, 分叉币
 * and 稳定币, so renaming those changes who belongs. Codes are parted by single spaces, and one that
 * matches no coin is dropped silently. Coins of a sub-type count for the sector too, which is why
 * leaders may be empty. Sub-types are numbered by their order here.
 */
export const conceptTable: ConceptRow[] = [
  ['35', 'DeFi', '', 'DeFi是去中心化金融的简称&mdash;&mdash;不依赖银行等中介、由智能合约自动执行的借贷、交易和理财服务。', {
    去中心化交易所: 'uniswap sushi curve 1inchtoken balancer bancor kyber-network loopring 0x raydium',
    借贷: 'aave-new maker compound nexo',
    预言机: 'chainlink bandprotocol uma',
    衍生品: 'synthetix-network-token serum yearnfinance republic-protocol',
  }],
  ['50', '2020减半', 'bitcoin bitcoin-cash bitcoin-cash-sv dash zcash ethereum-classic zcoin beam', '2020年区块奖励减半的币种。减半后新币产出变慢，历史上常伴随较大的行情波动。'],
  ['10', '公链', 'ethereum solana cardano avalanche tron polkadot100 nearprotocol algorand eos fantom harmony-one icp elrond', '公链是任何人都可以读取、发送交易并参与共识的区块链，是各类应用运行的底层网络。'],
  ['11', '平台币', 'binance-coin leo okb ht kcs gatechaintoken', '平台币由交易平台发行，可抵扣手续费、参与新币认购，价值与平台业务相关。'],
  ['12', '稳定币', 'tether usd-coin dai true-usd pax huobi-usd gemini-dollar', '稳定币与法定货币保持固定兑换比例，常用作交易中介和避险工具。'],
  ['13', '预言机', 'chainlink bandprotocol uma augur', '预言机把价格、天气、赛果等链外数据可信地送入智能合约。'],
  ['14', '隐私匿名', 'monero zcash dash zcoin grin beam verge zencash aeon masari', '隐私币通过环签名、零知识证明等技术隐藏交易双方和金额。'],
  ['15', '分布式存储', 'filecoinnew siacoin storj bittorrent maidsafecoin', '分布式存储把文件加密后分散存放在众多节点上，由节点出租空间换取奖励。'],
  ['41', 'NFT', '', 'NFT是不可分割、独一无二的数字资产凭证，用于艺术品、收藏品和游戏道具。', {
    收藏品: 'apecoin chiliz',
    游戏: 'enjin-coin wax stepn star-atlas',
    虚拟世界: 'sandbox decentraland',
    基础设施: 'thetatoken flux',
  }],
  ['17', '元宇宙', 'sandbox decentraland star-atlas', '元宇宙项目构建可以拥有土地、物品和身份的虚拟世界。'],
  ['18', '链游', 'stepn wax sandbox star-atlas enjin-coin', '链游把道具和收益写在链上，玩家可以自由交易游戏内资产。'],
  ['19', '人工智能', 'fetchai singularitynet graph numeraire cortex deepbrain', '人工智能与区块链结合的项目，提供算力、模型或数据的交易市场。'],
  ['20', '跨链', 'polkadot100 cosmos quant wanchain icon republic-protocol', '跨链技术让资产和信息在不同区块链之间安全流转。'],
  ['21', '波卡生态', 'polkadot100 kusama chainlink ankr-network', '基于波卡网络平行链开发或与其互通的项目。'],
  ['22', '以太坊生态', 'ethereum uniswap aave-new maker matictoken', '在以太坊上发行或为以太坊提供服务的项目。'],
  ['23', '智能链生态', 'binance-coin safepal safemoon swipe', '部署在币安智能链上的应用和代币。'],
  ['24', 'Solana生态', 'solana raydium serum bonfida oxygen', '部署在Solana上的应用和代币，特点是速度快、手续费低。'],
  ['25', 'Layer2', 'matictoken loopring omisego skale', '二层网络在主链之外处理交易，再把结果提交回主链，以降低费用、提高速度。'],
  ['26', '分叉币', 'bitcoin-cash bitcoin-cash-sv bitcoin-gold ethereum-classic ravencoin', '由另一条区块链分裂产生的币种，分叉时原链持有者通常获得同等数量的新币。'],
  ['28', '跨境支付', 'ripple stellar litecoin raiblocks request omisego', '专注于快速、低成本转账和跨境结算的项目。'],
  ['29', '物联网', 'iota iotex waltonchain vechaincom', '让设备之间可以自主交换数据和价值的项目。'],
  ['30', '社交媒体', 'steem status basic-attention-token yoyow', '把内容创作、关注和打赏的收益交还给用户的社交平台。'],
  ['31', 'Dapp去中心化', 'tron eos neo ont iost', '支持去中心化应用运行的平台和热门应用。'],
  ['34', '质押挖矿', 'cosmos tezos cardano elrond algorand', '持有者通过质押代币参与网络共识并获得奖励。'],
  ['36', '国产概念', 'neo vechaincom ont qtum bytom nuls aelf nebulas elastos gxchain', '由华人团队发起或主要社区在国内的项目。'],
  ['37', 'Meme', 'dogecoin safemoon', '源于网络文化、主要靠社区热度推动的币种，波动极大。'],
  ['38', 'Web3.0', 'graph handshake flux livepeer ocean', '下一代互联网：数据归用户所有，服务由协议而不是公司提供。'],
  ['39', '灰度概念', 'bitcoin ethereum solana ripple chainlink bitcoin-cash litecoin ethereum-classic filecoinnew stellar decentraland livepeer zcash basic-attention-token zencash', '被灰度信托基金持有或曾经持有的币种。'],
  ['40', '身份认证', 'civic ont metal', '提供可验证、由用户自己掌控的数字身份。'],
  ['16', '溯源防伪', 'vechaincom waltonchain', '把商品的生产、流通信息上链，便于查询真伪。'],
  ['42', '云计算', 'golem iexec-rlc ankr-network deepbrain', '把闲置算力汇集起来按需出租。'],
  ['43', '医疗健康', 'medibloc', '保护并共享医疗数据的区块链项目。'],
  ['44', '能源环保', 'power-ledger', '用于能源交易、碳排放登记的区块链项目。'],
  ['45', '体育粉丝', 'chiliz', '球队和俱乐部发行的粉丝代币及其平台。'],
  ['46', '黄金锚定', 'paxg', '每一枚代币对应一定重量的实物黄金。'],
  ['49', '矿币', 'bitcoin dogecoin litecoin monero', '通过工作量证明产生新币的币种。'],
]
