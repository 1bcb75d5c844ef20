/*
 * Makes up the posts and the governance votes of a coin from its seed and rank, with nothing
 * stored. Both lists are built by place, place 0 being the newest, and their times are counted
 * back from the fixed anchor rather than from the current time. Each random draw has its own
 * number range, so changing one leaves the others as they are. The title made for a vote is what
 * the proposal text is later built around.
 */
import { range } from 'es-toolkit'
import { between, chance, pick } from './noise'
import { anchor, DAY, HOUR } from './time'
import type { Quote } from './coin-quotes'

/** What projects post, and the same in Chinese. */
export const postTexts = [
  ['The next network upgrade is live on the test net. Node operators, please update before the end of the month.', '下一次网络升级已在测试网上线，请节点运营者在月底前完成更新。'],
  ['Our monthly report is out: more active addresses, lower fees & three new grants.', '月度报告已发布：活跃地址增加，手续费降低，新增三项资助。'],
  ['Join the community call on Thursday.\nBring your questions!', '欢迎参加周四的社区会议，带上你的问题！'],
  ['We will never ask for your recovery phrase. Stay safe.', '我们绝不会索要您的助记词，请注意安全。'],
  ['The audit of the new bridge contracts is complete, with no critical findings.', '新跨链桥合约的审计已完成，未发现严重问题。'],
] as const

/** The posts of a project, the newest first; small ones may have none. The last digit of an id tells the text. */
export function postsOf({ rank, seed }: Quote) {
  // Rank 50 still gets 26 posts. Any coin below it, unranked ones included, gets 7 or none by one
  // draw from its seed.
  const count = rank <= 50 ? 26 : chance(seed, 300) < 0.5 ? 7 : 0
  return range(count).map((place) => {
    // The draw picks the first text and each later post takes the next one, so neighbours never
    // repeat. A draw of 0.5 gives 2, 3, 4, 0, 1 and then 2 again.
    const text = Math.floor(chance(seed, 370) * postTexts.length + place) % postTexts.length
    // The id keeps two digits for the place and one for the text, so it has room for 100 posts and
    // ten texts: seed -1234567, place 3 and text 2 give 34567032. The draw added to the place
    // shifts a post within its own 17-hour slot, which keeps the newest first.
    return {
      id: (Math.abs(seed) % 1e5 * 100 + place) * 10 + text, text: postTexts[text]?.[0] ?? '', hasPictures: chance(seed, 310 + place) < 0.3,
      time: Math.round(anchor - (place + chance(seed, 340 + place)) * 17 * HOUR),
    }
  })
}

const motions = [
  'Fund the developer grants programme for another year', 'Lower the quorum of governance votes to 3%', 'Move a tenth of the treasury into stablecoins',
  'Deploy the protocol on a second layer', 'Raise the bug bounty for critical findings', 'Renew the mandate of the risk committee',
] as const

/** Ether has neither a treasury nor a quorum. */
const networkMotions = [
  'Raise the gas limit of a block', 'Set the date of the next network upgrade', 'Lower the price of data for second layers',
  'Let validators leave in larger groups', 'Retire an opcode that nobody uses', 'Shorten the history that nodes must keep',
] as const

/** What the holders of a token vote on; the first few votes are still running. */
export function proposalsOf({ code, rank, seed, isToken, swing }: Quote) {
  // Ethereum is let in by code, as it need not be a token. The swing test keeps out coins whose
  // price is pegged or follows gold, since theirs is below 1.
  const votes = code === 'ethereum' || (isToken && swing >= 1 && rank <= 150)
  return range(votes ? 12 : 0).map((place) => {
    // Ends lie six days apart, less up to a day, so they stay in order. Place 0 ends 11 to 12 days
    // after the anchor, place 1 five to six days after it, and place 2 has ended by then.
    const end = Math.round(anchor + (2 - place) * 6 * DAY - between(0, DAY, seed, 420 + place))
    // Numbers run down from 40 to 29 and tell apart votes that drew the same motion. Places 4 and
    // 9 carry a start of 0 instead of a time, so end minus start is 14 days only for the others.
    return { id: `${code}-${40 - place}`, title: `#${40 - place} ${pick(code === 'ethereum' ? networkMotions : motions, seed, 400 + place)}`, start: place % 5 === 4 ? 0 : end - 14 * DAY, end }
  })
}

/**
 * Sections are parted by a blank line, and the first line of each is its heading.
 */
export const proposalText = (title: string, { name, symbol }: Quote) => [
  `Summary\nThe holders of ${symbol} are asked to decide on proposal ${title}.`,
  `Motivation\nThe matter was discussed in the ${name} forum for three weeks. Most delegates who spoke were in favour, and the objections that were raised have been worked into this text.`,
  'Voting\nFor: carry out the change once the time lock of 48 hours has passed.\nAgainst: leave everything as it is.',
].join('\n\n')
