import { isSuccess } from '@/core/api/envelope'
import { callApi } from '@/core/request'
import { cookieStore } from '@/core/storage'
import { $isToday, formatDates } from '@/core/time'
import { useReply } from '@/core/use-reply'
import { missSubject, useAccount } from '@/store'

/** The article that a page is about; without it there is the error page. */
export const useArticle = (id: string) => useReply(async (call, signal) => {
  const reply = await call('newsdetail', { id })
  return signal.aborted || (isSuccess(reply) && reply?.data) ? reply : missSubject(reply, { isNeeded: true })
})

/** Tells the service that an article is being read. Nothing depends on its answer. */
export function reportReading(id: string) {
  const account = useAccount()
  void callApi('newsread', { id, uid: String(cookieStore.get('uid') ?? '') }, account.iflogin ? account.authorized : undefined)
}

/** When an announcement came out (`time` in milliseconds), for the line under its heading. */
export const issuedText = (time: number) => formatDates(time, $isToday(time) ? '今天 hh:mm' : 'yyyy年MM月dd日 hh:mm')
