import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { useEntryChoice } from '@/core/use-kept'
import { useReply } from '@/core/use-reply'
import { amountFault, emptyForm, faultsOf, planOf, precedes, type Faults, type PickedCoin } from './form'
import { readPast, replay, type Outcome, type Past, type Plan } from './replay'

/** An outcome keeps the symbol of the coin that it was reckoned for. */
export interface Result extends Outcome { symbol: string }

interface Run extends PickedCoin { plan: Plan }

/** The form, the chosen coin's past, and the result of the last run. */
export function useBackTest() {
  const coin = useEntryChoice<PickedCoin | undefined>('back-test-coin', undefined)
  const kept = useEntryChoice('back-test-plan', emptyForm())
  const form = reactive({ ...kept.value })
  watch(form, () => { kept.value = { ...form } })
  const faults = ref<Faults>({ num: amountFault(form.num) })
  const result = shallowRef<Result>()
  /** The run whose result shows. */
  const ran = useEntryChoice<Run | undefined>('back-test-run', undefined)
  /** Who comes back finds that result: until it is reckoned anew, the past of its coin goes before that of the chosen one. */
  const awaited = shallowRef(ran.value)
  /** The page of records that shows: none, 0, once the form no longer says what they were reckoned for. */
  const page = useEntryChoice('back-test-page', 0)
  /** Why a run has stopped, where no field is to blame. */
  const message = ref('')

  const code = computed(() => (awaited.value ?? coin.value)?.code)
  const { data, load } = useReply(
    call => code.value ? call('coinCharData', { code: code.value, type: 'all_d_kline' }) : undefined,
    { read: ({ value }) => readPast(value) },
  )
  /** Never that of the coin before. */
  const past = computed(() => load.loading || awaited.value ? undefined : data.value)

  watch(coin, (picked) => {
    if (picked) faults.value.coin = ''
    else result.value = ran.value = awaited.value = undefined
  })
  watch(() => form.num, (num) => { faults.value.num = amountFault(num) })
  watch(() => form.startDate, (start) => {
    if (!start || start >= form.endDate) form.endDate = ''
  })
  for (const field of ['startDate', 'endDate', 'freq', 'fixprice'] as const) watch(() => form[field], () => { faults.value[field] = '' })
  watch(() => form.isLimited, () => {
    form.fixprice = emptyForm().fixprice
    faults.value.fixprice = ''
  })
  watch([code, () => form.num, () => form.startDate, () => form.endDate, () => form.freq], () => { page.value = 0 })

  function isValid() {
    if (precedes(form.startDate, past.value)) {
      message.value = '您设置的开始时间早于所选币种的历史记录时间，请重新设置'
      form.startDate = ''
      return false
    }
    faults.value = faultsOf(form)
    return !Object.values(faults.value).some(Boolean)
  }

  /** Tells whether there is anything to show. */
  function show(past: Past, run: Run) {
    const outcome = replay(past, run.plan)
    result.value = outcome && { ...outcome, symbol: run.symbol }
    ran.value = outcome && run
    return Boolean(outcome)
  }
  // a past that fails holds up no other coin's
  watch(() => load.loading || (load.failed && coin.value?.code === awaited.value?.code), (isComing) => {
    if (isComing || !awaited.value) return
    if (data.value) show(data.value, awaited.value)
    awaited.value = undefined
  })

  function reckon(coin: PickedCoin) {
    const lastDay = past.value?.days.at(-1)?.day
    if (!past.value || !lastDay) {
      message.value = load.loading ? '所选币种的历史数据正在加载，请稍后再试' : '暂无所选币种的历史数据，请稍后再试'
    } else if (form.startDate > lastDay) {
      message.value = '您设置的开始时间晚于所选币种的历史记录时间，请重新设置'
    } else {
      if (!show(past.value, { ...coin, plan: planOf(form) })) faults.value.fixprice = '限定价格偏低'
      page.value = 1
    }
  }

  function run() {
    if (!coin.value) faults.value.coin = '请选择定投币种'
    else if (isValid()) reckon(coin.value)
  }

  /** The result goes with the coin, which its chooser withdraws. */
  function reset() {
    Object.assign(form, emptyForm())
    faults.value = {}
  }

  return { coin, form, faults, past, result, page, message, run, reset }
}
