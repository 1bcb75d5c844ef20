import { isUnknown } from '@/core/api/envelope'
import type { ApiReply } from '@/core/request'
import { useFrame } from './frame'

/** How much a page needs the record of its subject. */
export interface Need {
  /** Without the record there is no page: the error page shows in its place. */
  isNeeded?: boolean
  /** The page does without the record, unless the service says that there is no such thing. */
  mustExist?: boolean
  /** The status of the error page where the service says so; 404, unless told. */
  unknownStatus?: number
}

/** Brings the error page, where a reply without the subject's record calls for it. */
export function missSubject(reply: ApiReply<unknown> | undefined, { isNeeded, mustExist, unknownStatus = 404 }: Need): undefined {
  const statusCode = isUnknown(reply) ? unknownStatus : 500
  if (isNeeded || (mustExist && isUnknown(reply))) useFrame().setPageError({ statusCode, message: reply?.msg ?? '' })
}
