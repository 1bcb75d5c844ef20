import { debounce } from 'es-toolkit'
import { onScopeDispose, ref, watch } from 'vue'
import { apiRequest } from '@/core/request'
import { pageSettings } from '@/core/settings'
import { sessionStore } from '@/core/storage'

/** The dialog on screen: nothing newer, an update to accept, its download, its failure. */
type UpdateView = 'latest' | 'offer' | 'progress' | 'failed'

const isMac = /Mac/.test(navigator.platform)
const { staticBaseUrl } = pageSettings.service

/** Text of a file in the update feed, as it is there now: a browser may keep it for days. Nothing without an answer, or without a feed. */
async function readFeed(file: string): Promise<string | undefined> {
  const text = await apiRequest(staticBaseUrl && `${staticBaseUrl}zvk-pc-app/prod/${file}?timestamp=${Date.now()}`)
  return typeof text === 'string' ? text : undefined
}

/** Version that the feed offers; nothing when its file can't be read. */
async function offeredVersion(): Promise<string | undefined> {
  const [text, { parse }] = await Promise.all([readFeed(`latest${isMac ? '-mac' : ''}.yml`), import('yaml')])
  if (text === undefined) return undefined
  try {
    const version: unknown = parse(text)?.version
    return version === undefined ? '' : String(version)
  } catch {
    return undefined
  }
}

/** The page's half of an update: it asks, shows and accepts; the shell downloads and installs. */
export function useUpdates() {
  const { shell } = window
  const view = ref<UpdateView>()
  const running = ref('')
  const offered = ref('')
  const notes = ref('')
  const percent = ref(0)

  let checking = false
  const check = debounce(async () => {
    const isUnderWay = view.value === 'offer' || view.value === 'progress'
    if (!shell || checking || isUnderWay) return
    checking = true
    const [version, feedVersion] = await Promise.all([shell.version(), offeredVersion()]).finally(() => checking = false)
    if (feedVersion === undefined) return
    running.value = version
    offered.value = feedVersion
    if (feedVersion === version) view.value = 'latest'
    else shell.checkForUpdate()
  }, 500)

  /** The update that was found has failed, maybe before its notes were here. */
  let isLost = false
  async function offer() {
    isLost = false
    percent.value = 0
    notes.value = await readFeed('releaseNotes.txt') ?? ''
    if (!isLost) view.value = 'offer'
  }

  function fail() {
    isLost = true
    view.value = 'failed'
  }

  function later() {
    sessionStore.setItem('update:later', '1')
    view.value = undefined
  }

  watch([view, percent], () => {
    if (view.value === 'progress' && percent.value >= 100) shell?.confirmUpdate()
  })

  const ends = [
    shell?.on('message', text => console.info(text)),
    shell?.on('updateAvailable', offer),
    shell?.on('downloadProgress', progress => percent.value = progress.percent),
    shell?.on('downloaded', () => percent.value = 100),
    shell?.on('updateError', fail),
  ]
  onScopeDispose(() => {
    check.cancel()
    ends.forEach(end => end?.())
  })

  return { check, view, running, offered, notes, percent, later }
}

export type Updates = ReturnType<typeof useUpdates>
