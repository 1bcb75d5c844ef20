/*
 * Puts together the directory of outside sites: first a group of trading platforms from the
 * exchange list, then the fixed groups below. Each site becomes a link and a logo under the
 * service's own origin. The result depends only on these constants, the exchanges and the context.
 */
import { exchangeLogo, type Context, type Endpoints } from '../endpoint'
import { exchanges } from '../market/exchanges'

/** Group → its sites, each as "name description". */
const groups = {
  区块浏览器: [
    '比特浏览器 查询比特币区块、交易与地址', '以太扫描 以太坊交易、代币与合约源码查询', '多链通 一个搜索框查遍三十条公链', '内存池观察 未确认交易与手续费估算',
    '波场探索 波场账户与资源查询', '二层视界 以太坊二层网络浏览器', '莱特之窗 莱特币区块与算力', '跨链追踪 跟踪跨链桥上的每一笔转账，从发起到到账全程可查', '节点地图 全球公开节点分布',
  ],
  数据分析: [
    '链上数据观察 活跃地址与资金流向', '巨鲸提醒 大额转账实时播报', '锁仓榜 DeFi协议锁仓量排行', '期权看板 隐含波动率与持仓分布',
    '燃料站 以太坊Gas价格预测', '稳定币周报 发行、销毁与储备', '解锁日历 代币解锁时间表', '情绪指数 市场恐惧与贪婪程度',
  ],
  资讯媒体: ['行业周报 每周一封的行业回顾', '区块早知道 早间要闻与快讯', '加密经济研究院 深度研究报告', '链上访谈 开发者与创始人的播客', '政策观察 各地监管动态'],
  挖矿: ['矿工之家 矿机评测与交流', '矿池排行 各矿池算力占比', '收益计算器 按电价估算挖矿收益', '质押之家 权益证明节点收益对比'],
  开发者: ['开发者文档站 主流公链的中文文档', '合约学院 从零学习智能合约', '测试网水龙头 领取测试代币', '审计档案 公开的合约审计报告', '提案追踪 协议改进提案的进展', '开源周刊 值得关注的代码仓库'],
  学习与社区: ['数字资产百科 术语与概念详解', '白皮书图书馆 经典白皮书中译本', '量化交易社区 策略研究与回测'],
}

/**
 * The name is encoded once and used in both paths, since Chinese characters cannot stand in a URL
 * as they are.
 */
function outsideSite(linkname: string, linkdesc: string, { origin }: Context) {
  const name = encodeURIComponent(linkname)
  return { linkname, linkdesc, linkurl: `${origin}/news-site/sites/${name}`, linklogo: `${origin}/static/avatar/${name}.svg` }
}

function directory(context: Context) {
  // The exchange's own logo must come after the spread to replace the picture made from the name.
  const platforms = exchanges().slice(0, 18)
    .map(({ name, logo }) => ({ ...outsideSite(name, `${name}官方网站`, context), linklogo: exchangeLogo(context, logo) }))
  // Only the first two pieces of the split are used, so neither a name nor a description may
  // contain a space.
  const others = Object.entries(groups).map(([groupname, sites]) => ({
    groupname,
    links: sites.map(site => site.split(' ')).map(([name = '', description = '']) => outsideSite(name, description, context)),
  }))
  // Ids follow the position: 11 for the platforms, then 14, 17 and so on up to 29. A group
  // inserted in the middle shifts the ids of those after it.
  return [{ groupname: '交易平台', links: platforms }, ...others].map((group, place) => ({ groupid: 11 + 3 * place, ...group }))
}

export const siteDirectory: Endpoints = {
  daohang: (_params, context) => directory(context),
}
