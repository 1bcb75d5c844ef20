import { isSuccess } from '@/core/api/envelope'
import { useReply } from '@/core/use-reply'
import { missSubject } from '@/store'

/** The article that a page is about; without it there is the error page. */
export const useArticle = (id: string) => useReply(async (call, signal) => {
  const reply = await call('newsdetail', { id })
  return signal.aborted || (isSuccess(reply) && reply?.data) ? reply : missSubject(reply, { isNeeded: true })
})
