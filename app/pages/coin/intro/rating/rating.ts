import { computed, reactive, shallowRef, type Ref } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import { pageSettings } from '@/core/settings'
import { onDays } from '@/components/charts/time-rows'
import { useReply } from '@/core/use-reply'

const { exchangeCode, source, pricingPage } = pageSettings.ratingFirm

export const firmPage = `${pricingPage}?source=${encodeURIComponent(source)}`

/** Months, as the firm is told them. */
export const periods = [{ value: '1', text: '近1月' }, { value: '3', text: '近3月' }, { value: '6', text: '近6月' }, { value: '', text: '全部' }]

/** The worst letter of a grade gives it its colour. */
export const worstLetter = (grade?: string) => ['D', 'C', 'B', 'A'].find(letter => grade?.includes(letter))

/** The firm's rating of a coin, if it has one, and then the history of its score. */
export function useRating(tokenCode: string) {
  const { data } = useReply(call => call('selectLevelInfo', {}, { query: { languages: 'cn', exchangeCode, tokenCode } }))
  const level = computed(() => data.value?.levelInfo?.anticipation ? data.value.levelInfo : undefined)
  return { level, history: useScoreHistory(tokenCode, level) }
}

function useScoreHistory(tokenCode: string, level: Readonly<Ref<unknown>>) {
  // Not a choice of the loader's, which would drop the chart when another period fails.
  let dayType = ''
  const period = shallowRef(dayType)
  const { data, load, reload } = useReply(
    call => level.value ? call('selectEcologyScoreHistory', {}, { query: { exchangeCode, tokenCode, dayType } }) : undefined,
    { read: ({ score, changed, ecologyHistory }) => ({ score, changed, dayType, rows: onDays(rowsOf(ecologyHistory).map(day => [day.updateDay, day.ecologyScore])) }) },
  )

  async function choose(chosen = '') {
    period.value = dayType = chosen
    await reload()
    if (load.failed && !load.loading) period.value = dayType = data.value?.dayType ?? ''
  }

  return reactive({ data, load, period, choose })
}

export type History = ReturnType<typeof useScoreHistory>
