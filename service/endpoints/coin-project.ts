/*
 * Describes the project behind a coin: its backers, an outline of its design, wallets that support
 * it, and the known main nets. Texts are assembled from the fixed lists here, and the coin's seed
 * or rank decides which parts it gets.
 */
import { entries, mainNets, tells } from '../market/profiles'
import { walletsOf } from '../market/wallets'
import { askedQuote } from '../rows'
import type { Context, Endpoints } from '../endpoint'

export const investors = ['Northgate Capital', '远山资本', 'Bluefin Ventures', '启澜创投', 'Lantern Labs', '星桥基金', 'Harrow Digital']

/**
 * Names contain spaces and Chinese characters, so they are encoded for the path; those ending in
 * 基金 get an empty logo.
 */
export const investorRow = (name: string, { origin }: Context) =>
  ({ name, logo: name.endsWith('基金') ? '' : `${origin}/static/avatar/${encodeURIComponent(name)}.svg` })

const topics = {
  项目概况: ['定位', '发展阶段'],
  技术特点: ['共识机制', '扩容方案', '智能合约', '隐私保护', '跨链', '节点要求', '升级方式', '安全审计'],
  经济模型: ['用途', '发行', '激励'],
  风险提示: ['市场风险', '技术风险'],
}

export const coinProject: Endpoints = {
  coinTeam: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    // The seed shifts the starting point in the list: seed 12 and place 3 give 15 % 7 = 1, the
    // second name. Mineable coins pass a likelihood of 0.
    const names = entries(quote, 430, quote.isMineable ? 0 : 0.8, investors.length).flatMap(place => investors.at((quote.seed + place) % investors.length) ?? [])
    return { agency: names.map(name => investorRow(name, context)) }
  },
  coin_coreMain: (params, context) => {
    const quote = askedQuote(params.required('code'), context)
    const paragraph = (second_title: string) => ({
      second_title,
      subContent: `${quote.name} 的${second_title}在白皮书中有专门说明，并随历次升级不断调整。\n相关变动须先经社区公开讨论，再由节点表决生效。`,
    })
    // The first ten ranks always get the outline; others depend on tells, and an empty array
    // stands for none.
    return quote.rank <= 10 || tells(quote, 440, 0.5) ? Object.entries(topics).map(([title, headings]) => ({ title, subtitle: headings.map(paragraph) })) : []
  },
  coinSupportwallets: (params, context) =>
    walletsOf(askedQuote(params.required('code'), context)).slice(0, 6).map(({ id, name, nameZh }) => ({ wallet_id: String(id), wallet_name: name, native_name: nameZh })),
  platformMainnet: (_, { origin }) => mainNets.map(mainnet => ({ mainnet, urlprefix: `${origin}/news-site/explorer/${mainnet.toLowerCase()}/` })),
}
