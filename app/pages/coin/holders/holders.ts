import { computed, shallowRef } from 'vue'
import { isAnswer, rowsOf } from '@/core/api/envelope'
import type { CoinHolders, MainNet } from '@/core/api/holders'
import type { Call } from '@/core/request'
import { toastFailure } from '@/core/toast'
import { useReply } from '@/core/use-reply'
import { retriedOnReturn } from '../retry'

/** The groups of largest addresses whose shares are counted. */
export const tops = [10, 20, 50, 100] as const

const holdersOf = ({ top, toplist, holders, flows, holdcoin }: CoinHolders) => ({
  spread: top ?? {}, days: rowsOf(holdcoin?.list), hundred: rowsOf(toplist), ten: rowsOf(holders), flows: rowsOf(flows),
})

/** Who holds a coin, on one of its main nets. */
export function useHolders(code: string) {
  const nets = shallowRef<MainNet[]>([])
  const netCode = shallowRef<string>()
  let isTold = false

  async function ask(call: Call, mainnetcode?: string) {
    const reply = await call('coinHolders', { code, mainnetcode })
    // the tries that follow a failure by themselves are quiet
    if (reply && !isAnswer(reply) && !isTold) void toastFailure(reply)
    isTold ||= Boolean(reply)
    return reply
  }

  function read(data: CoinHolders) {
    // only the first reply tells which nets there are
    if (!nets.value.length) {
      nets.value = rowsOf(data.maincoins)
      netCode.value = nets.value[0]?.maincoin
    }
    return holdersOf(data)
  }

  const { data: held, load, reload } = retriedOnReturn(useReply(call => ask(call, netCode.value), { read }))

  function chooseNet(chosen?: string) {
    isTold = false
    if (chosen === netCode.value) void reload()
    else netCode.value = chosen
  }

  return { held, nets, net: computed(() => nets.value.find(({ maincoin }) => maincoin === netCode.value)), load, chooseNet }
}
