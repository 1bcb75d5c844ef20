import { FIVE_MINUTES } from '@/core/use-interval'
import { useReply } from '@/core/use-reply'

const inMs = (seconds?: number) => seconds ? seconds * 1000 : undefined

/** All that is locked, in US dollars, and its share of the market's value in per cent. */
export const useLockFigures = () => useReply(call => call('defiWorth', { type: 2 }), {
  interval: FIVE_MINUTES,
  read: figures => ({ lockVal: figures?.[1], lockRate: figures?.[2] }),
}).data

/** Deposits and loans in US dollars, the deposits' share of the market's value in per cent, and the time (ms) of all top figures. */
export const useLendingFigures = () => useReply(call => call('defiWorth', { type: 3 }), {
  interval: FIVE_MINUTES,
  read: figures => ({ updateTime: inMs(figures?.[0]), storeVal: figures?.[1], borrowVal: figures?.[2], storeRate: figures?.[3] }),
}).data
