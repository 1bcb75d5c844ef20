import { expect, test } from 'vitest'
import { showsTweets } from './tweets'

test.each([
  [{ isrank: true, rank: 999998, isactive: true, ishighrisk: true }, true],
  [{ isrank: true, rank: 5, isactive: false }, false],
  [{ isrank: true, rank: 999999, isactive: true }, false],
  [{ isrank: true, rank: 1000000 }, true],
  [{ isrank: false, rank: 999999 }, true],
  [{ isrank: false, isactive: true, ishighrisk: true }, false],
])('posts of a coin with %o: %s', (coin, isShown) => expect(showsTweets(coin)).toBe(isShown))
