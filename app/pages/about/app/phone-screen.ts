// The top of a phone's screen as a picture, with a red frame around what the reader is to press.

interface SettingsList { rows: string[], caption?: string }
interface Question { question: string, answers: [string, string] }
interface WebPage { buttons: string[] }

/**
 * The keys `rows`, `question` and `buttons` tell the three kinds apart. `press` has to repeat one
 * of the rows, answers or buttons exactly, since the frame is placed by comparing the texts.
 */
export type Screen = { title: string, back?: string, press: string } & (SettingsList | Question | WebPage)

/** A picture learns the theme from the colour scheme of the page around it. */
const STYLE = `<style>svg{--ground:#f4f6fa;--card:#fff;--edge:#dcdfe6;--text:#0b1721;--note:#70767d;--blue:#0b69ef;--red:#d60f2a;font:15px Roboto,'PingFang SC','Microsoft YaHei',sans-serif}
@media(prefers-color-scheme:dark){svg{--ground:#0c1623;--card:#1d2834;--edge:#35424f;--text:#e7e8e9;--note:#959ca5;--blue:#4d94ff;--red:#f0596a}}</style>`

type Box = [x: number, y: number, width: number, height: number]

const rect = ([x, y, width, height]: Box, paint: string) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" ${paint}/>`
/**
 * `y` is the baseline of the words, not their top; `anchor` decides whether `x` is their middle or
 * their start.
 */
const text = (words: string, x: number, y: number, colour = 'var(--text)', anchor = 'middle') =>
  `<text x="${x}" y="${y}" text-anchor="${anchor}" fill="${colour}">${words}</text>`
const line = (path: string, colour = 'var(--edge)') => `<path d="${path}" fill="none" stroke="${colour}"/>`
/**
 * What isn't pressed yields an empty string, which vanishes when the parts are joined.
 */
const frame = (box: Box, isPressed: boolean) => isPressed ? rect(box, 'rx="8" fill="none" stroke="var(--red)" stroke-width="2.5"') : ''

function settingsList({ rows, caption }: SettingsList, press: string): string[] {
  // A caption has its baseline at 104, so the card under it starts lower.
  const top = caption ? 116 : 88
  const drawn = rows.flatMap((row, place) => {
    // Rows are 44 high. Four without a caption end at 88 + 176 = 264 and three with one at 116 +
    // 132 = 248, both inside the picture's height of 280.
    const y = top + 44 * place
    return [place ? line(`M32 ${y}H359`) : '', text(row, 32, y + 27, 'var(--text)', 'start'), line(`M338 ${y + 16}l6 6-6 6`, 'var(--note)')]
  })
  // Later shapes cover earlier ones, hence card, rows, frame. The third row without a caption is
  // framed at 88 + 44 × 2 = 176; a `press` missing from the rows would count as -1 and put the
  // frame a row above the card.
  return [
    text(caption ?? '', 32, 104, 'var(--note)', 'start'), rect([16, top, 343, 44 * rows.length], 'rx="10" fill="var(--card)"'),
    ...drawn, frame([16, top + 44 * rows.indexOf(press), 343, 44], true),
  ]
}

/**
 * The shade spans the whole picture and so dims the title bar too, which is drawn before it. The
 * card runs from 48 to 328 and is split at 188; the answers are centred in its halves, at 118 and
 * 258.
 */
const question = ({ question, answers }: Question, press: string) => [
  rect([0, 0, 375, 280], 'fill="#000" fill-opacity=".3"'), rect([48, 104, 280, 120], 'rx="14" fill="var(--card)"'),
  text(question, 188, 148), line('M48 180h280M188 180v44'),
  ...answers.flatMap((answer, place) => [text(answer, 118 + 140 * place, 207, 'var(--blue)'), frame([52 + 140 * place, 184, 132, 36], answer === press)]),
]

const webPage = ({ buttons }: WebPage, press: string) => [
  rect([164, 92, 48, 48], 'rx="12" fill="#0b69ef"'),
  '<path d="m183 106-5 18h20" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>',
  text('Marlitovex', 188, 166),
  ...buttons.flatMap((label, place) => {
    // Spreads the buttons evenly around the middle, 118 apart: one stands at 188, three at 70, 188
    // and 306.
    const middle = 188 + 118 * (place - (buttons.length - 1) / 2)
    // Buttons 104 wide leave gaps of 14, so a frame that reaches 6 beyond its button still stays
    // clear of the next one.
    return [rect([middle - 52, 196, 104, 36], 'rx="18" fill="#0b69ef"'), text(label, middle, 219, '#fff'), frame([middle - 58, 189, 116, 50], label === press)]
  }),
]

/**
 * A web page is whatever has neither rows nor a question, so another kind of screen needs its own
 * test ahead of the last return.
 */
function content(screen: Screen): string[] {
  if ('rows' in screen) return settingsList(screen, screen.press)
  return 'question' in screen ? question(screen, screen.press) : webPage(screen, screen.press)
}

/** The markup of the picture. Its texts are our own and aren't escaped. */
export function phoneScreen(screen: Screen): string {
  const bar = [
    rect([0, 0, 375, 280], 'fill="var(--ground)"'), rect([0, 0, 375, 70], 'fill="var(--card)"'), rect([152, 9, 72, 16], 'rx="8" fill="var(--edge)"'),
    text(screen.title, 188, 54), screen.back ? text(`‹ ${screen.back}`, 14, 54, 'var(--blue)', 'start') : '', line('M0 70h375'),
  ]
  // As an image of its own the SVG needs the namespace. It has no fixed width or height; the
  // coordinates above all count in this box of 375 × 280.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 375 280">${STYLE}${[...bar, ...content(screen)].join('')}</svg>`
}
