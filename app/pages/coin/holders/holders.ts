import { watch } from 'vue'
import { isAnswer, rowsOf } from '@/core/api/envelope'
import type { CoinHolders } from '@/core/api/holders'
import type { Call } from '@/core/request'
import { toastFailure } from '@/core/toast'
import { useReply } from '@/core/use-reply'
import { retriedOnReturn } from '../retry'

/** The groups of largest addresses whose shares are counted. */
export const tops = [10, 20, 50, 100] as const

function holdersOf({ top, maincoins, toplist, holders, flows, holdcoin }: CoinHolders, netCode?: string) {
  const nets = rowsOf(maincoins)
  return {
    nets, net: nets.find(({ maincoin }) => maincoin === netCode) ?? nets[0],
    spread: top ?? {}, days: rowsOf(holdcoin?.list), hundred: rowsOf(toplist), ten: rowsOf(holders), flows: rowsOf(flows),
  }
}

/** Who holds a coin. A main net counts as chosen once its figures have come, so that none stand under the name of another. */
export function useHolders(code: string) {
  let wanted: string | undefined
  let isTold = false

  async function ask(call: Call) {
    const reply = await call('coinHolders', { code, mainnetcode: wanted })
    // the tries that follow a failure by themselves are quiet
    if (reply && !isAnswer(reply) && !isTold) void toastFailure(reply)
    isTold ||= Boolean(reply)
    return reply
  }

  const { data: held, loading, failed, reload } = useReply(ask, { read: data => holdersOf(data, wanted) })

  function load(netCode?: string) {
    wanted = netCode
    isTold = false
    return reload()
  }

  // only the first reply tells which nets there are
  watch(held, first => first?.net && load(first.net.maincoin), { once: true })
  retriedOnReturn({ failed, reload: () => load(wanted) })
  return { held, loading, chooseNet: load }
}
