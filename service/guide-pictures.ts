// The pictures of the rating guide. Every word stands on a card of the picture's own, so it can be read on any ground.
import { range } from 'es-toolkit'
import { toString as qrCode } from 'qrcode'
import { settings } from '../settings'
import { chance } from './market/noise'

/** A picture learns the theme from the colour scheme of the page around it. */
const STYLE = `<style>svg{--card:#fff;--edge:#dcdfe6;--text:#0b1721;--note:#545c63;--blue:#0b69ef;--soft:#e8f1fe;font-family:Roboto,'PingFang SC','Microsoft YaHei',sans-serif}
@media(prefers-color-scheme:dark){svg{--card:#1d2834;--edge:#35424f;--text:#e7e8e9;--note:#a9b0b8;--blue:#4d94ff;--soft:#1f3653}}</style>`

/**
 * A part may be a text or a list of texts; `flat` opens one level, so a deeper list would end up
 * in the picture with commas. The parts are painted in the order given. `text-anchor` is inherited
 * by any text that sets none itself, as in `badge`.
 */
const svg = (width: number, height: number, ...parts: (string | string[])[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" text-anchor="middle">${STYLE}${parts.flat().join('')}</svg>`

/**
 * The half pixel puts the middle of the one-pixel edge between two pixel borders, so the line is
 * sharp and stays within the given width and height.
 */
const card = (x: number, y: number, width: number, height: number) =>
  `<rect x="${x + 0.5}" y="${y + 0.5}" width="${width - 1}" height="${height - 1}" rx="8" fill="var(--card)" stroke="var(--edge)"/>`
const heading = (text: string, x: number, y: number, anchor = 'middle') =>
  `<text x="${x}" y="${y}" text-anchor="${anchor}" font-size="17" font-weight="600" fill="var(--text)">${text}</text>`
const note = (text: string, x: number, y: number, anchor = 'middle') =>
  `<text x="${x}" y="${y}" text-anchor="${anchor}" font-size="14" fill="var(--note)">${text}</text>`
/**
 * `x` and `y` are the middle of the circle. The text's baseline lies 6 lower, which puts its signs
 * at about half height.
 */
const badge = (text: string, x: number, y: number, ground = 'var(--soft)', colour = 'var(--blue)') =>
  `<circle cx="${x}" cy="${y}" r="24" fill="${ground}"/><text x="${x}" y="${y + 6}" font-size="16" font-weight="600" fill="${colour}">${text}</text>`
/**
 * `share` runs from 0 to 1; above that the blue part would stick out of its track.
 */
const bar = (x: number, y: number, width: number, share: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="10" rx="5" fill="var(--soft)"/><rect x="${x}" y="${y}" width="${width * share}" height="10" rx="5" fill="var(--blue)"/>`

/** Cards side by side, each "sign|heading|line|line". Arrows make steps of them. */
function cards(width: number, texts: string[], areSteps = false): string {
  const GAP = 32
  // There is one gap fewer than there are cards, so one is added to the width before dividing.
  // Four cards in 1064 are (1064 + 32) / 4 - 32 = 242 wide each.
  const each = (width + GAP) / texts.length - GAP
  return svg(width, 190, ...texts.map((text, place) => {
    // Whatever follows the second "|" is a line of its own, and each is set 22 below the one
    // before.
    const [sign = '', title = '', ...lines] = text.split('|')
    const left = place * (each + GAP)
    const middle = left + each / 2
    // The arrow spans 20 to 12 left of its card, the middle of the gap, at half the card's height.
    // The first card has nothing before it and gets none.
    const arrow = areSteps && place ? `<path d="M${left - 20} 87l8 8-8 8" fill="none" stroke="var(--blue)" stroke-width="2"/>` : ''
    return [arrow, card(left, 0, each, 190), badge(sign, middle, 50), heading(title, middle, 108), ...lines.map((line, row) => note(line, middle, 138 + 22 * row))]
  }))
}

function banner(): string {
  // 25 points at steps of 80 run from 0 to 1920, the full width. The last term lifts the line by 2
  // at each point, 48 in the end, so it climbs whatever the draws are.
  const point = (place: number) => `${place * 80} ${Math.round(390 - 70 * chance(7, place) - place * 2)}`
  // The leading "M" is left out, because the line is used twice: closed along the bottom as a
  // surface, and open as a stroke.
  const line = range(25).map(point).join('L')
  const rings = range(1, 6).flatMap(ring => [330, 1590].map(x => `<circle cx="${x}" cy="120" r="${ring * 55}" fill="none" stroke="#4d94ff" stroke-opacity="${0.3 / ring}"/>`))
  return svg(1920, 400, rings, `<path d="M${line}V400H0Z" fill="#4d94ff" fill-opacity=".1"/><path d="M${line}" fill="none" stroke="#4d94ff" stroke-opacity=".5" stroke-width="2"/>`)
}

function network(): string {
  const sources = [['数据团队', '核对成交、深度与链上资产'], ['安全机构', '检查风控措施与历史事件'], ['真实用户', '反馈充提、客服与使用体验'], ['行业媒体', '追踪团队、合规与舆情']] as const
  const around = sources.flatMap(([title, line], place) => {
    // Odd places go to the right, the first two to the top. 764 + 300 and 140 + 100 reach exactly
    // to the picture's edges.
    const [x, y] = [place % 2 ? 764 : 0, place < 2 ? 0 : 140]
    // The dashed line runs from the middle of the picture to the middle of the card. It has to
    // come before the card, which hides its end; the circle, painted after all cards, hides its
    // beginning.
    return [`<path d="M532 120L${x + 150} ${y + 50}" stroke="var(--blue)" stroke-dasharray="4 5"/>`, card(x, y, 300, 100), heading(title, x + 150, y + 44), note(line, x + 150, y + 70)]
  })
  return svg(1064, 240, around, '<circle cx="532" cy="120" r="84" fill="var(--card)" stroke="var(--blue)" stroke-width="2"/>', heading('Marlitovex 评测', 532, 116), note('多方独立 交叉验证', 532, 142))
}

/**
 * Shares of 1, in an order that counts: the place decides the corner in `radar`, the cell in
 * `report` and the column in `movingFigures`. The radar's dashed average is a bare list in the
 * same order, and its corners are a sixth of a turn apart, so a seventh entry needs changes there
 * too.
 */
const dimensions = [['交易活跃', 0.9], ['信誉度', 0.8], ['用户热度', 0.85], ['资产实力', 0.7], ['基础实力', 0.75], ['安全性', 0.9]] as const

function radar(x: number, y: number): string[] {
  // Place 0 is at the top, and the minus before the sine makes the others follow anticlockwise. A
  // reach of 1 is 130 from the middle, so 0.9 at the top lies 117 above it.
  const corner = (place: number, reach: number) => [x - 130 * reach * Math.sin(place * Math.PI / 3), y - 130 * reach * Math.cos(place * Math.PI / 3)] as const
  const shape = (reaches: number[], paint: string) => `<polygon points="${reaches.map((reach, place) => corner(place, reach)).join(' ')}" ${paint}/>`
  // Five rings come first, then the scores, then the average on top. Names at the top and bottom
  // corners, places 0 and 3, need less distance than those at the sides, which would run into the
  // shape. `dy` lowers each name to centre it on its point.
  return [
    ...range(1, 6).map(ring => shape(dimensions.map(() => ring / 5), 'fill="none" stroke="var(--edge)"')),
    shape(dimensions.map(([, score]) => score), 'fill="var(--blue)" fill-opacity=".22" stroke="var(--blue)" stroke-width="2"'),
    shape([0.55, 0.6, 0.45, 0.4, 0.6, 0.55], 'fill="none" stroke="#e56651" stroke-width="2" stroke-dasharray="5 4"'),
    ...dimensions.map(([name], place) => note(name, ...corner(place, place % 3 ? 1.32 : 1.14)).replace('<text', '<text dy="5"')),
    note('实线：受评交易所（示例） · 虚线：行业平均值', x, y + 192),
  ]
}

function indicators(): string {
  const levels = [
    ['8-10', '#008555', '风险较低', '各维度表现均衡，长期稳定'], ['5-7', '#0b69ef', '风险适中', '整体可靠，个别维度有待提高'], ['0-4', '#b36200', '风险较高', '规模较小或资料不全，请谨慎使用'],
    ['!', '#d60f2a', '风险警示', '用户投诉较多，请留意资产安全'], ['×', '#6d7a84', '停止运营', '交易对已下架，请勿充值'],
  ] as const
  const rows = levels.flatMap(([sign, colour, title, line], place) =>
    [badge(sign, 110, 54 + 76 * place, colour, '#fff'), heading(title, 158, 49 + 76 * place, 'start'), note(line, 158, 72 + 76 * place, 'start')])
  // Two cards of 516 and a gap of 32 fill the width, and 806 is the middle of the right card.
  return svg(1064, 412, card(0, 0, 516, 412), rows, card(548, 0, 516, 412), radar(806, 190))
}

/** A sample report; the animation has its place at the lower right. */
function report(): string {
  const scores = dimensions.flatMap(([name, score], place) => {
    // Two columns, filled row by row: place 3 is on the right of the second row, at 555 and 226.
    const [x, y] = [55 + place % 2 * 500, 170 + 56 * Math.floor(place / 2)]
    return [note(name, x, y, 'start'), bar(x + 80, y - 10, 330, score), heading(String(Math.round(100 * score)), x + 454, y + 1, 'end')]
  })
  const places = ['交易所排行榜显示等级与名次', '交易所主页显示六个维度的雷达图', '币种的市场列表标出每家平台的等级', '出现风险时，页面顶部即时警示']
    .flatMap((line, place) => [badge(String(place + 1), 79, 437 + 62 * place), note(line, 122, 442 + 62 * place, 'start')])
  // Below the right heading the space is left empty: from 621, a width of 388 ends at 1009, where
  // the ruled lines end too.
  return svg(1064, 722, card(0, 0, 1064, 722), heading('交易所评测报告（示例）', 55, 66, 'start'), note('六个维度各以100分计，加权后得出Tarvolin等级', 55, 94, 'start'), badge('8', 985, 72, '#008555', '#fff'),
    scores, '<path d="M55 124H1009M55 326H1009" stroke="var(--edge)"/>', heading('收录之后', 55, 380, 'start'), heading('评分随数据更新', 621, 380, 'start'), places)
}

const movingFigures = () => svg(388, 242, card(0, 0, 388, 242), ...dimensions.map(([name, score], place) => {
  const x = 44 + 60 * place
  // Heights at the start, the middle and the end of a round. The first and last are equal, so the
  // loop has no jump. With draws between 0 and 1 even the lowest score, 0.7, dips no further than
  // 0.3, and no column turns upside down.
  const ways = [score, score - 0.3 * chance(3, place) - 0.1, score].map(share => `M${x} 200v${-180 * share}`)
  // `d` can only glide between paths with the same commands, which these are. The rounds last 4, 5
  // or 6 seconds, so that the columns do not move in step.
  return [`<path d="${ways[0]}" stroke="var(--blue)" stroke-width="26"><animate attributeName="d" values="${ways.join(';')}" dur="${4 + place % 3}s" repeatCount="indefinite"/></path>`, note(name.slice(0, 2), x, 224)]
}))

const scales = () => svg(113, 113, '<circle cx="56.5" cy="56.5" r="56" fill="var(--soft)"/>',
  '<path d="M56.5 28v56M42 84h29M33 38h47M33 38 22 62a11 8 0 0 0 22 0ZM80 38 69 62a11 8 0 0 0 22 0Z" fill="none" stroke="var(--blue)" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>')

async function contact(): Promise<string> {
  const { contactEmail } = settings.presentation
  // 152 and a margin of 14 on either side make up the card's width of 180. The code is an `svg`
  // text itself and is nested as it is.
  const code = await qrCode(`mailto:${contactEmail}`, { type: 'svg', margin: 2, width: 152 })
  return svg(180, 204, card(0, 0, 180, 204), `<g transform="translate(14 14)">${code}</g>`, note(contactEmail, 90, 190))
}

/**
 * Functions, so that a picture is drawn only when it is asked for. Whatever the ending of the
 * name, the result is SVG text, so the type to serve it as cannot be read from the ending.
 */
const pictures = new Map(Object.entries<() => string | Promise<string>>({
  'ic_web_1.jpg': banner,
  'ic_web_2.png': () => cards(1064, ['?|资产安全吗|平台是否足额持有|用户存入的资产', '?|成交真实吗|漂亮的成交额|可能只是刷出来的', '?|提现顺畅吗|行情剧烈的时候|能否及时取回资产', '?|团队可靠吗|由谁运营、受谁监管|往往无从查起']),
  'ic_web_3.jpg': () => cards(1024, ['用户|选得放心|用同一把尺子比较各家平台|在入金之前看清风险', '平台|证明实力|让真实的经营得到认可|及早发现自身的短板', '行业|更加透明|让虚假数据无处藏身|推动平台良性竞争']),
  'ic_web_4.png': network,
  'ic_web_5.png': indicators,
  'ic_web_6.png': () => cards(1064, ['1|首次评测|全面考察六个维度|给出初始等级', '2|持续监测|跟踪成交、资产|与用户的反馈', '3|定期复评|发布追踪报告|上调或下调等级', '4|风险预警|遇到重大事件|立即提示用户'], true),
  'ic_web_7.png': () => cards(1064, ['安全|排查隐患|钱包管理、账户保护|与应急预案', '交易|改善深度|盘口价差、撮合速度|与上币标准', '服务|提升体验|充提时效、客服响应|与信息披露']),
  'ic_web_8.png': report,
  '388x242数据变动.gif': movingFigures,
  'ic_web_9.png': () => cards(1064, ['1|提交申请|填写平台资料|提供行情接口', '2|核实资料|确认主体、团队|与钱包地址', '3|专业评测|多方独立打分|形成评测报告', '4|正式收录|公布等级|进入定期追踪'], true),
  'ic_web_10.jpg': scales,
  'ic_web_11.jpg': contact,
}))

/**
 * Gives `undefined` for an unknown file and a promise for the contact picture, so callers have to
 * await the result.
 */
export const guidePicture = (file: string) => pictures.get(file)?.()
