/*
 * Renders cells to HTML strings without a browser and looks in them for classes, styles and texts.
 * Two tables of cases share one helper; the second reduces the markup to the fills of its icons.
 * The last test renders nothing and checks directly how lists of exchanges are parsed.
 */
import { createPinia } from 'pinia'
import { createSSRApp, h, type Component } from 'vue'
import { renderToString } from 'vue/server-renderer'
import { beforeEach, expect, test } from 'vitest'
import { emptyStorage } from '@/core/storage.fake'
import Convert from './Convert.vue'
import ConvertIndex from './ConvertIndex.vue'
import Flames from './Flames.vue'
import GradeBar from './GradeBar.vue'
import People from './People.vue'
import Percent from './Percent.vue'
import Sparkline from './Sparkline.vue'
import Stars from './Stars.vue'
import { exchangesOf } from './TradeMenu.vue'

/**
 * Each call makes its own app and Pinia, so no store carries state into the next case. Rendering
 * to a string runs no mounted or updated hooks.
 */
const draw = (cell: Component, props: object) => renderToString(createSSRApp(() => h(cell, props)).use(createPinia()))

beforeEach(emptyStorage)

// A part with `>` and `<` pins the whole text between two tags. So 0.001 must read exactly 0%.
// Equal ends, 3 and '3', count as a rise.
test.each<[name: string, cell: Component, props: object, parts: string[]]>([
  ['amount', Convert, { 'num': 12, 'unit': 'usd', 'prefix': '$', 'end-str': '/h', 'show-title': '' }, ['class="convert"', 'title="$12"', '>$12/h<']],
  ['amount without a rate', Convert, { num: 12, showCny: true, endStr: '/h' }, ['class="convert zero"', '>--<']],
  ['rising price', ConvertIndex, { num: 12.5, unit: 'usd', colorTpte: 1 }, ['text_tick_greenMov arrow_green', '>12.5000<']],
  ['resting price', ConvertIndex, { num: 12.5, unit: 'usd' }, ['class="text_tick"']],
  ['fall', Percent, { num: -1 }, ['class="arrow_pad textRed"', '>-1.00%<']],
  ['no change', Percent, { num: 0.001 }, ['class="arrow_pad percent0"', '>0%<']],
  ['grade', GradeBar, { num: 2 }, ['class="tarvolin"', 'width: 20%; background: #FAAD14']],
  ['lowest grade', GradeBar, { num: 0 }, ['class="tarvolin zero"', 'width: 0%']],
  ['rising line', Sparkline, { data: [3, 2, '3'], size: [50, 16], gradient: true }, ['var(--green)', 'url(#greenLinearGradient)']],
  ['falling line', Sparkline, { data: [3, 2], size: ['100%', 16], min: 0 }, ['var(--red)', 'width="100%"', 'viewBox="0 0 1000 160"']],
  ['coloured line', Sparkline, { data: [3, 2], size: [50, 16], color: '#123456' }, ['stroke="#123456"']],
])('%s', async (_, cell, props, parts) => {
  const markup = await draw(cell, props)
  for (const part of parts) expect(markup).toContain(part)
})

// Two people make one figure: 7 gives 3.5, so three full and a half. Stars of 3.7 get no half, and
// four flames outgrow the usual row of three.
test.each<[name: string, cell: Component, num: number, marks: string]>([
  ['stars', Stars, 4.5, 'full full full full half'],
  ['stars', Stars, 3.7, 'full full full empty empty'],
  ['figures', People, 7, 'full full full half empty'],
  ['figures', People, 0, 'empty empty empty empty empty'],
  ['flames', Flames, 0, 'disable disable disable'],
  ['flames', Flames, 4, 'full full full full'],
])('%s of %d', async (_, cell, num, marks) => {
  const icons = (await draw(cell, { num })).matchAll(/icon-\w+-(\w+)/g)
  expect([...icons].map(([, fill]) => fill).join(' ')).toBe(marks)
})

test('an exchange keeps its own pairs, though the one before it leads nowhere', () => {
  // A has no address and is left out, yet it uses up the first list of pairs, so B gets the
  // second. Only the first `$` parts a label from its address.
  const places = ['A;;', 'B;https://b.example/?a=1;b.png', 'C;https://c.example/']
  expect(exchangesOf(places, ['X$https://a.example/', 'X$https://b.example/$x;Y$https://b.example/y'])).toEqual([
    {
      name: 'B', address: 'https://b.example/?a=1', logo: 'b.png',
      pairs: [{ label: 'X', address: 'https://b.example/$x' }, { label: 'Y', address: 'https://b.example/y' }],
    },
    { name: 'C', address: 'https://c.example/', logo: '', pairs: [] },
  ])
})
