import { computed } from 'vue'
import { rowsOf } from '@/core/api/envelope'
import type { CoinEvent } from '@/core/api/overview'
import { startOfToday } from '@/core/time'
import { useEntryChoice } from '@/core/use-kept'
import { useReply } from '@/core/use-reply'
import { useAccount } from '@/store'
import { secondsOf } from './dates'
import { DAY_VIEW, MONTH_VIEW, positionAt, startOf, WEEK_VIEW, type Position, type View } from './navigator'

export const ALL_TYPES = 0

/** What the service calls the span of each view. */
const filters = { [DAY_VIEW]: 1, [WEEK_VIEW]: 7, [MONTH_VIEW]: 30 }

interface Query {
  /** Without a start it runs from the present moment. */
  span: { view: View, start?: Date }
  filter: number
  type: number
  isimportant: boolean
  isfocus: boolean
}

const spanAt = (position: Position) => ({ span: { view: position.view, start: startOf(position) }, filter: filters[position.view], type: ALL_TYPES })

/** The service also lists what it hasn't filed under a coin yet. */
const isFiled = (event: CoinEvent) => event.name !== '' && event.native_name !== '待归类内容'

/** The events of what the navigator selects. Without a `view` to open they are those of the seven days ahead. */
export function useCalendar(view?: View) {
  const today = computed(() => new Date(startOfToday()))
  const position = useEntryChoice('calendar-place', positionAt(view ?? WEEK_VIEW, today.value))
  const opening: Query = { ...spanAt(position.value), isimportant: false, isfocus: false }
  if (view === undefined) opening.span = { view: WEEK_VIEW }
  const query = useEntryChoice('calendar', opening)

  const account = useAccount()
  const { data, load } = useReply((call) => {
    const { span, filter, type, isimportant, isfocus } = query.value
    return call('eventsList', {
      page: 1, per_page: 9999, timestamp: secondsOf(span.start ?? new Date()), type, filter, minstar: isimportant ? 3 : 0, isfocus: Number(isfocus),
    }, query.value === opening ? {} : account.authorized)
  }, { read: ({ list }) => ({ span: query.value.span, events: rowsOf(list).filter(isFiled) }) })

  function ask(change: Partial<Query>) {
    query.value = { ...query.value, ...change }
  }

  /** `filter` stands in for that of the view. */
  function moveTo(next: Position, filter = filters[next.view]) {
    position.value = next
    ask({ ...spanAt(next), filter })
  }

  return {
    today, position, query, load, moveTo,
    /** Missing until the span that is shown has its answer. */
    events: computed(() => data.value?.span === query.value.span ? data.value.events : undefined),
    chooseType: (type = ALL_TYPES) => ask({ type, filter: filters[position.value.view] }),
    flip: (flag: 'isimportant' | 'isfocus') => ask({ [flag]: !query.value[flag] }),
  }
}
