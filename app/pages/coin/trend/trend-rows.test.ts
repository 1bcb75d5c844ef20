/*
 * Checks how a reply's text becomes rows, and how labels follow from the highest turnover in a
 * span.
 */
import { expect, test } from 'vitest'
import { trendRows, turnoverLabels } from './trend-rows'

test('a reply is read without its holes, and bitcoin is always worth one bitcoin', () => {
  // The sent 0.9 gives way to 1.
  expect(trendRows('[1,2,0.9,4,5],null,["x"]', 'bitcoin')).toEqual([[1, 2, 1, 4, 5]])
  expect(trendRows('', 'ethereum')).toEqual([])
  expect(() => trendRows('[1,2', 'ethereum')).toThrow()
})

test.each<[[number, number] | undefined, string[]]>([
  [undefined, ['$9亿', '$4.5亿', '$0']],
  [[2, 5], ['$300', '$150', '$0']],
  [[3, 4], []],
])('the turnover between %j is labelled %j', (times, labels) => {
  // Between 2 and 5 the null counts as 0, so 300 leads.
  expect(turnoverLabels(trendRows('[1,1,1,1,9e8],[2,1,1,1,null],[5,1,1,1,300]', 'a'), times)).toEqual(labels)
})
