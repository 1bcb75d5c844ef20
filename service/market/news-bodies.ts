/*
 * Wraps the short text of a news item in a full body, as HTML or as Markdown, and deals out its
 * tags. The HTML path picks one of three layouts by the finished title alone: tutorial,
 * announcement or essay. Nothing is stored or drawn at random, so the same item, picture and
 * origin give the same text again.
 */
import { tutorialSteps } from './wallet-texts'
import type { NewsItem } from './news'

/**
 * A tag's id is its place here plus one, so a new order would rename tags. Item id 18 leaves 5 and
 * 3 and gets tags 6 and 4; id 2 leaves 2 twice, which the Set makes one tag.
 */
export const tagNames = ['行情', '公链', '监管', '合约', '挖矿', 'DeFi', '稳定币', '交易所', '钱包', '安全', '二层网络', 'NFT', '减半', '链上数据']

/** One tag or two; the last of all tags has no articles. */
export const tagsOf = ({ id }: NewsItem) => [...new Set([id % 13, id % 5])].map(place => ({ tagid: place + 1, title: tagNames[place] ?? '' }))

const remarks = {
  exchange: '<li>已有的挂单与持仓<strong>不受影响</strong>。</li><li>充值前请核对币种与网络，转错的资产可能无法找回。</li>',
  software: '<li>已保存的数据与设置<strong>不受影响</strong>。</li><li>请只从官方网站下载安装包。</li>',
}

const announcement = (lead: string, site: string, from: keyof typeof remarks) => `<p>尊敬的用户：</p><p style="color:#000;font-size:12px">${lead}</p>
<h2>具体安排</h2>
<table><tr><th>阶段</th><th>时间</th><th>说明</th></tr><tr><td>准备</td><td>公告发布后</td><td>各项服务照常</td></tr>
<tr><td>执行</td><td>当日 18:00</td><td>相关页面可能短暂无法访问</td></tr><tr><td>完成</td><td>另行通知</td><td>无需任何操作</td></tr></table>
<h2>请您留意</h2>
<ol>${remarks[from]}<li>如有疑问，请查阅<a href="${site}/help">帮助中心</a>。</li></ol>
<blockquote>风险提示：数字资产价格波动较大，请根据自身的承受能力谨慎参与。</blockquote><p style="text-align:right">感谢您的理解与支持！</p>`

/**
 * An empty picture makes this part an empty string, so image and caption vanish together.
 */
const essay = (lead: string, picture: string, site: string) => `<p style="color:#000;font-size:12px">${lead}</p>${picture && `<img src="${picture}" width="900" alt="">
<p style="text-align:center;color:#888;position:relative;top:-12px"><span style="font-style:italic">图片来源：网络</span></p>`}
<h2 style="text-align:center">数据说了什么</h2><p>单看一天的涨跌很难得出结论。把成交量、持仓和链上转账放在一起比较，才能分清哪些是情绪，哪些是趋势。</p>
<ul><li>现货成交<span style="font-weight:bold;background:#ff0">集中在少数几家平台</span>。</li><li>长期持有者的仓位变化不大。</li></ul><p>完整的数据见<a href="${site}/reports">研究报告</a>。</p>`

const tutorial = (lead: string, steps: readonly string[], site: string) => `<p style="color:#000;font-size:12px">${lead}</p>
<h2>操作步骤</h2><ol>${steps.map(step => `<li>${step}</li>`).join('')}</ol>
<blockquote>安全提示：得到助记词或私钥的人就能转走资产，请不要把它们告诉任何人，包括客服。</blockquote>
<p>仍有疑问，请查阅<a href="${site}/help">帮助中心</a>。</p>`

/** The text of an item as an editor's program leaves it: with comments and styles of its own. */
export function articleMarkup({ title, content }: NewsItem, picture: string, origin: string): string {
  const site = `${origin}/news-site`
  // Tutorials come first and are found by their exact title; one that differs by a character gets
  // a layout below.
  const steps = tutorialSteps[title]
  if (steps) return tutorial(content, steps, site)
  // The ending decides: a title in 公告 or 说明 becomes an announcement, while a warning that ends in
  // 声明 is laid out as an essay.
  if (!/(公告|说明)$/.test(title)) return `<!-- editor -->${essay(content, picture, site)}`
  // an exchange begins with its own name
  return `<!-- editor -->${announcement(content, site, /^(关于|新增|客户端)/.test(title) ? 'software' : 'exchange')}`
}

/** The same from the author who writes Markdown. */
export const articleMarkdown = ({ content }: NewsItem, picture: string, origin: string) => `${content}

${picture && `![](${picture})`}

## 我们怎么看
1. **先看成交**：没有成交量配合的涨跌很难持续。
2. **再看持仓**：持仓与 \`资金费率\` 同时走高，说明杠杆在累积。

> 数据只说明已经发生的事。
> 它不是对未来的承诺。

完整的数据见 ${origin}/news-site/reports`
