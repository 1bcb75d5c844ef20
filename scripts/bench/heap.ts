import type { CDPSession } from '@playwright/test'
import { range, sumBy } from 'es-toolkit'

/** All that is alive, as one list of figures: each thing has those of `node_fields` in turn. */
interface Snapshot {
  snapshot: { node_count: number, meta: { node_fields: string[], node_types: [string[]] } }
  nodes: number[]
  strings: string[]
}

const DETACHED = 2
/** An element is named by its tag. Both libraries mark that of a chart, and hold it until the chart is disposed of. */
const CHART = /^<div .*(_echarts_instance_|k-line-chart-id)="\w/

async function takeSnapshot(inspector: CDPSession): Promise<Snapshot> {
  const chunks: string[] = []
  const take = ({ chunk }: { chunk: string }) => chunks.push(chunk)
  inspector.on('HeapProfiler.addHeapSnapshotChunk', take)
  await inspector.send('HeapProfiler.takeHeapSnapshot')
  inspector.off('HeapProfiler.addHeapSnapshotChunk', take)
  return JSON.parse(chunks.join(''))
}

/** What a page keeps alive: megabytes of its scripts' data, charts, and elements that have left the document. */
export async function readHeap(inspector: CDPSession) {
  const { snapshot: { node_count, meta: { node_fields, node_types: [types] } }, nodes, strings } = await takeSnapshot(inspector)
  const things = range(node_count).map((place) => {
    const figure = (field: string) => nodes[place * node_fields.length + node_fields.indexOf(field)] ?? NaN
    return { type: types[figure('type')], name: strings[figure('name')] ?? '', size: figure('self_size'), isDetached: figure('detachedness') === DETACHED }
  })
  return {
    // "native" is the browser's own, with its caches and what it keeps for the inspector
    data: sumBy(things, ({ type, size }) => type === 'code' || type === 'native' ? 0 : size) / 1e6,
    charts: things.filter(({ name }) => CHART.test(name)).length,
    detached: things.filter(({ isDetached }) => isDetached).length,
  }
}
