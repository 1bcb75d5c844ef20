// What passes between names, as bands from left to right.
import { uniq } from 'es-toolkit'
import { dollarText } from '@/core/format'
import type { ChartOption } from './kit'
import type { ChartTheme } from './theme'
import { tooltip, tooltipMarkup } from './tooltip'

/** What was traded between two names, in US dollars. */
interface Flow { source: string, target: string, volume: number }

const colours = ['#7CB5EC', '#8DDC7E', '#FE970F', '#F6E350', '#2C82BE', '#76DDFB', '#C288FD', '#56B4B3', '#EF7374', '#92E8E0']

/** Whether a band can stand for it. */
export const isDrawable = ({ source, target, volume }: Flow) => Boolean(source && target) && source !== target && volume > 0

function leadsTo(flows: readonly Flow[], start: string, end: string): boolean {
  const reached = new Set([start])
  for (const name of reached) flows.filter(({ source }) => source === name).forEach(({ target }) => reached.add(target))
  return reached.has(end)
}

/** A circle can't be laid out. Trading goes both ways, so the flow that would close one is turned round and nothing is lost. */
export function withoutCircles(flows: readonly Flow[]): Flow[] {
  const laid: Flow[] = []
  for (const flow of flows) laid.push(leadsTo(laid, flow.target, flow.source) ? { ...flow, source: flow.target, target: flow.source } : flow)
  return laid
}

/** Every flow must be drawable. */
export function flowChart(flows: readonly Flow[], theme: ChartTheme): ChartOption {
  const names = uniq(flows.flatMap(({ source, target }) => [source, target]))
  const colourOf = (name: string) => colours[names.indexOf(name) % colours.length]
  return {
    animation: false,
    tooltip: tooltip(theme, {
      formatter: at => [at].flat().map(({ name, dataType, dataIndex }) => {
        const flow = dataType === 'edge' && flows[dataIndex]
        return flow ? tooltipMarkup(`${flow.source} ←→ ${flow.target}`, [{ name: '成交额：', value: dollarText(flow.volume) }]) : tooltipMarkup(name, [])
      }).join(''),
    }),
    series: [{
      type: 'sankey',
      left: 0, right: '6%', top: 8, bottom: 8, nodeAlign: 'right', nodeGap: 12,
      label: { color: theme.text, fontFamily: theme.font },
      emphasis: { lineStyle: { opacity: 0.8 } },
      data: names.map(name => ({ name, itemStyle: { color: colourOf(name), borderWidth: 0 } })),
      links: withoutCircles(flows).map(({ source, target, volume }) => ({ source, target, value: Number(volume), lineStyle: { color: colourOf(source), opacity: 0.2 } })),
    }],
  }
}
