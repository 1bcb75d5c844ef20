import { UNRANKED, type CoinRecord } from '../record'

/** Posts are shown of a ranked coin that is active, and of one without a rank that isn't marked as risky. */
export function showsTweets({ isrank, rank = 0, isactive, ishighrisk }: Pick<CoinRecord, 'isrank' | 'rank' | 'isactive' | 'ishighrisk'>): boolean {
  if (isrank && rank < UNRANKED) return Boolean(isactive)
  return (!isrank || rank > UNRANKED) && !ishighrisk
}
