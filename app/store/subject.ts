import type { ApiReply } from '@/core/request'
import { useFrame } from './frame'

/** How much a page needs the record of its subject. */
export interface Need {
  /** Without the record there is no page: the error page shows in its place. */
  isNeeded?: boolean
  /** The page does without the record, unless the service says that there is no such thing. */
  mustExist?: boolean
}

/** Brings the error page, where a reply without the subject's record calls for it. */
export function missSubject(reply: ApiReply<unknown> | undefined, { isNeeded, mustExist }: Need): undefined {
  const isUnknown = Number(reply?.code) === 404
  if (isNeeded || (mustExist && isUnknown)) useFrame().pageError = { statusCode: isUnknown ? 404 : 500, message: reply?.msg ?? '' }
}
