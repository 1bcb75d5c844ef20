/*
 * Checks `useTranslatedTitles` against a mocked `$trans` that puts `译` before each line and leaves
 * out the line `lost`, by switching `isOn`, waiting, and then reading the translations or the
 * sizes of the requests.
 */
import { range } from 'es-toolkit'
import { beforeEach, expect, it, vi } from 'vitest'
import { ref } from 'vue'
import type { TranslatedLine } from './translation'
import { useTranslatedTitles } from './use-translated-titles'

const $trans = vi.hoisted(() => vi.fn<(text: string) => Promise<TranslatedLine[]>>())
vi.mock('./translation', () => ({ $trans }))

/**
 * A timer fires after the pending microtasks, so by then the watcher and the mocked answers are
 * done.
 */
const settled = () => new Promise(resolve => setTimeout(resolve))
const askedLines = () => $trans.mock.calls.map(([text]) => text.split('\n').length)

beforeEach(() => {
  $trans.mockReset().mockImplementation(async text => text.split('\n').filter(src => src !== 'lost').map(src => ({ src, dst: `译${src}` })))
})

it.each([[false, ''], [true, 'lost']])('keeps each translation with its title, with orOwn %s', async (orOwn, lost) => {
  const titles = ['two\nlines', ' ', 'lost', undefined, 'last']
  const { isOn, translationOf } = useTranslatedTitles(() => titles, { orOwn })
  isOn.value = true
  await settled()
  expect(titles.map(translationOf)).toEqual(['译two lines', undefined, lost, undefined, '译last'])
})

it('asks in portions, and then only for what is new or has failed', async () => {
  const count = ref(70)
  const { isOn, translationOf } = useTranslatedTitles(() => range(count.value).map(String))
  $trans.mockRejectedValueOnce(new Error('no answer'))
  for (const on of [true, false, true]) {
    isOn.value = on
    await settled()
  }
  count.value = 73
  await settled()
  // 70 titles go out as 50 and 20; the first request is rejected, so switching on again asks for
  // those 50 alone, and growing to 73 asks for 3.
  expect(askedLines()).toEqual([50, 20, 50, 3])
  expect(['0', '72'].map(translationOf)).toEqual(['译0', '译72'])
})
