/*
 * Keeps the growing list of proposals, the translation of its titles and a flag for newer ones.
 * The watch only raises the flag; the list itself changes by further pages or by `refresh`.
 */
import { shallowRef } from 'vue'
import type { ProposalLine } from '@/components/proposals/proposal'
import { isAnswer, rowsOf, type List } from '@/core/api/envelope'
import { callApi } from '@/core/request'
import { FIVE_MINUTES, useInterval } from '@/core/use-interval'
import { useGrowingList } from '@/core/use-reply'
import { useTranslatedTitles } from '@/core/use-translated-titles'

/** The proposals of all coins, page by page, with their translation and a watch for newer ones. */
export function useNewestProposals() {
  const list = useGrowingList<List<ProposalLine>, ProposalLine>((call, page) => call('defiProposalRank', { pagesize: 50, page }), { read: rowsOf, keyOf: ({ proposalID }) => proposalID })
  const { rows } = list
  const { isOn: isTranslating, translationOf } = useTranslatedTitles(() => rows.value.map(({ title }) => title))
  const hasNewer = shallowRef(false)

  useInterval(async () => {
    // One proposal is enough to compare with the first row. A failed or empty answer, or a list
    // without rows yet, leaves the flag as it is.
    const reply = await callApi('defiProposalRank', { pagesize: 1, page: 1 })
    const [newest, first] = [isAnswer(reply) ? reply?.data?.[0] : undefined, rows.value[0]]
    if (newest && first && newest.title !== first.title) hasNewer.value = true
  }, FIVE_MINUTES)

  // Lowers the flag and starts the list over, without waiting for it.
  function refresh() {
    isTranslating.value = false
    hasNewer.value = false
    void list.restart()
  }

  return { list, isTranslating, translationOf, hasNewer, refresh }
}
