// Flags on a field of 30 × 20, with as much of their emblems as shows at the size of a line of text.
import { range } from 'es-toolkit'

const fill = (colour: string, path: string) => `<path fill="${colour}" d="${path}"/>`
/**
 * SVG fills a path with black unless told otherwise, so `none` is what keeps an open line from
 * becoming a surface.
 */
const stroke = (colour: string, width: number, path: string) => `<path fill="none" stroke="${colour}" stroke-width="${width}" d="${path}"/>`
const disc = (colour: string, x: number, y: number, radius: number) => `<circle fill="${colour}" cx="${x}" cy="${y}" r="${radius}"/>`
/**
 * Each stripe reaches from its own top down to the bottom edge, and the next one covers the rest,
 * so no seam can show between them. Three colours start at 0, 6.67 and 13.33. Naming a colour
 * twice in a row makes its stripe twice as high.
 */
const rows = (...colours: string[]) => colours.map((colour, place) => fill(colour, `M0 ${20 * place / colours.length}H30V20H0Z`)).join('')
/**
 * The same from left to right: four colours start at 0, 7.5, 15 and 22.5, and each is painted as
 * far as the right edge.
 */
const columns = (...colours: string[]) => colours.map((colour, place) => fill(colour, `M${30 * place / colours.length} 0H30V20H${30 * place / colours.length}Z`)).join('')

/** A point on a circle, so many turns from its top. */
const around = (x: number, y: number, radius: number, turns: number) =>
  [x + radius * Math.sin(2 * Math.PI * turns), y - radius * Math.cos(2 * Math.PI * turns)] as const

/**
 * Outer and inner corners take turns, the inner ones at 0.4 of the radius. Five points make ten
 * corners, each a tenth of a turn further, and the first points straight up. A corner is a pair
 * that turns into "x,y" when the list is joined, which is just what the path needs.
 */
function star(colour: string, x: number, y: number, radius: number, points = 5): string {
  const corners = range(2 * points).map(place => around(x, y, place % 2 ? 0.4 * radius : radius, place / points / 2))
  return fill(colour, `M${corners.join('L')}Z`)
}

const WHITE = '#fff'
const [SALTIRE, CROSS] = ['M0 0 30 20M30 0 0 20', 'M15 0v20M0 10h30']
/**
 * The order matters, as later strokes cover earlier ones. White goes under the narrower red and
 * shows as an edge on both sides: (6.5 - 4) / 2 = 1.25 along the cross. The cross comes last, so
 * that it covers the middle of the diagonals.
 */
const union = rows('#012169') + stroke(WHITE, 4, SALTIRE) + stroke('#c8102e', 1.4, SALTIRE) + stroke(WHITE, 6.5, CROSS) + stroke('#c8102e', 4, CROSS)
/**
 * The inner `svg` has a coordinate system of its own, which shrinks the whole union, widths of
 * lines included, to half size in the upper left quarter.
 */
const ensign = `${rows('#012169')}<svg width="15" height="10" viewBox="0 0 30 20">${union}</svg>`

/**
 * Keys must be lower-case letters only, or `flag` cannot find them. Each list is in painting
 * order, ground first: a crescent is a disc with a shifted disc of the ground's colour over it. In
 * `us`, every second place of a grid of 9 rows by 11 gets a star. As 11 is odd, rows of 6 and 5
 * alternate, which makes 5 × 6 + 4 × 5 = 50.
 */
const flags = new Map(Object.entries<string[]>({
  cn: [rows('#ee1c25'), star('#ff0', 5, 5, 3), ...[[10, 2], [12, 4], [12, 7], [10, 9]].map(([x = 0, y = 0]) => star('#ff0', x, y, 1))],
  venezuela: [rows('#fc0', '#00247d', '#cf142b'), ...range(8).map(place => star(WHITE, ...around(15, 14, 6, (place - 3.5) / 18), 0.9))],
  sweden: [rows('#006aa7'), stroke('#fecc02', 4, 'M11 0v20M0 10h30')],
  bahamas: [rows('#00778b', '#ffc72c', '#00778b'), fill('#000', 'M0 0 14 10 0 20Z')],
  thailand: [rows('#a51931', WHITE, '#2d2a4a', '#2d2a4a', WHITE, '#a51931')],
  tunisia: [rows('#e70013'), disc(WHITE, 15, 10, 5), disc('#e70013', 15, 10, 3.8), disc(WHITE, 16, 10, 3), star('#e70013', 16, 10, 2.2)],
  teq: [rows('#e30a17'), disc(WHITE, 10, 10, 5), disc('#e30a17', 11.3, 10, 4), star(WHITE, 16.5, 10, 2.5)],
  lithuania: [rows('#fdb913', '#006a44', '#c1272d')],
  can: [columns('#d52b1e', WHITE, WHITE, '#d52b1e'), fill('#d52b1e', 'm15 3 1.3 2.5 1.4-.6-.6 4.2 2.2-1.8 1.4 1-1 2.6.8.7-3.1 2.6h-2.1V17h-.6v-2.8h-2.1l-3.1-2.6.8-.7-1-2.6 1.4-1 2.2 1.8-.6-4.2 1.4.6Z')],
  eu: [rows('#039'), ...range(12).map(place => star('#fc0', ...around(15, 10, 6.7, place / 12), 1.2))],
  kr: [
    rows(WHITE), disc('#0047a0', 15, 10, 5), fill('#cd2e3a', 'M10.8 7.2a5 5 0 0 1 8.4 5.6A2.5 2.5 0 0 0 15 10a2.5 2.5 0 0 1-4.2-2.8'),
    ...[34, 146, 214, 326].map(angle => `<g transform="rotate(${angle} 15 10)">${stroke('#000', 0.8, 'M23 7.5v5m1.25-5v5m1.25-5v5')}</g>`),
  ],
  jp: [rows(WHITE), disc('#bc002d', 15, 10, 6)],
  us: [
    rows(...range(13).map(place => place % 2 ? WHITE : '#b22234')), fill('#3c3b6e', 'M0 0h13v10.8H0Z'),
    ...range(0, 99, 2).map(place => star(WHITE, 1.08 * (place % 11 + 1), 1.08 * (Math.floor(place / 11) + 1), 0.55)),
  ],
  els: [rows(WHITE, '#0039a6', '#d52b1e')],
  uk: [union],
  france: [columns('#002395', WHITE, '#ed2939')],
  ydl: [columns('#009246', WHITE, '#ce2b37')],
  de: [rows('#000', '#d00', '#ffce00')],
  australia: [ensign, star(WHITE, 7.5, 15, 3, 7), ...[[22.5, 3.5], [19, 9], [26, 7.5], [22.5, 16.5]].map(([x = 0, y = 0]) => star(WHITE, x, y, 1.5, 7)), star(WHITE, 24, 11, 0.8)],
  india: [rows('#f93', WHITE, '#138808'), disc('#000080', 15, 10, 3), disc(WHITE, 15, 10, 2.5), star('#000080', 15, 10, 2.6, 24)],
  singepo: [rows('#ef3340', WHITE), disc(WHITE, 6.5, 5, 3.7), disc('#ef3340', 8, 5, 3.6), ...range(5).map(place => star(WHITE, ...around(8.5, 5, 2.1, place / 5), 0.9))],
  iran: [rows('#239f40', WHITE, '#da0000'), stroke('#da0000', 0.6, 'M15 7.5v5M14 8q-3 2.5 1 4.2Q19 10.5 16 8M14.5 8.5q-1.5 2 .5 3.5 2-1.5.5-3.5')],
  cambodia: [rows('#032ea1', '#e00025', '#e00025', '#032ea1'), fill(WHITE, 'M9 14l1.5-2V10l1-2.5 1 2.5H14V9l1-3 1 3v1h1.5l1-2.5 1 2.5v2l1.5 2Z')],
  philippines: [rows('#0038a8', '#ce1126'), fill(WHITE, 'M0 0 15 10 0 20Z'), star('#fcd116', 5.5, 10, 3.5, 8), ...[[1.7, 3], [1.7, 17], [12, 10]].map(([x = 0, y = 0]) => star('#fcd116', x, y, 1))],
  sa: [rows('#006c35'), `<text x="15" y="10" text-anchor="middle" font-size="5" textLength="20" lengthAdjust="spacingAndGlyphs" fill="${WHITE}">لا إله إلا الله محمد رسول الله</text>`, stroke(WHITE, 0.8, 'M7 14h16m-2.5-1v2')],
  alq: [rows('#00732f', WHITE, '#000'), fill('#f00', 'M0 0h7.5v20H0Z')],
  ghana: [rows('#ce1126', '#fcd116', '#006b3f'), star('#000', 15, 10.3, 3.6)],
  bvi: [ensign, fill('#006129', 'M19 5h7v6q0 3-3.5 4Q19 14 19 11Z'), stroke(WHITE, 1.4, 'M22.5 7v6'), stroke('#f7c600', 1.2, 'M18 15q4.5 3 9 0')],
  wkl: [rows('#0057b7', '#ffd700')],
  rwanda: [rows('#00a1de', '#00a1de', '#fad201', '#20603d'), star('#e5be01', 25, 5, 3.5, 24)],
}))

/** The flag in a file such as "ic_cn@3x.png", or nothing. */
export function flag(file: string): string | undefined {
  const shapes = flags.get(/^ic_([a-z]+)/.exec(file)?.[1] ?? '')
  // An unknown flag stays `undefined`. The namespace is needed for the text to work as an image
  // file by itself.
  return shapes && `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 20">${shapes.join('')}</svg>`
}
