import { computed } from 'vue'
import { needingLogin } from '@/components/account/needing-login'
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
  filter: number
  type: number
  isimportant: boolean
  isfocus: boolean
}

/** The service also lists what it hasn't filed under a coin yet. */
const isFiled = (event: CoinEvent) => event.name !== '' && event.native_name !== '待归类内容'

/** The events of what the navigator selects: at first the present week, or the `view` to open. */
export function useCalendar(view: View = WEEK_VIEW) {
  const today = computed(() => new Date(startOfToday()))
  const position = useEntryChoice('calendar-place', positionAt(view, today.value))
  const opening: Query = { filter: filters[position.value.view], type: ALL_TYPES, isimportant: false, isfocus: false }
  const query = useEntryChoice('calendar', opening)

  const account = useAccount()
  const { data, load } = useReply((call) => {
    const { filter, type, isimportant, isfocus } = query.value
    // a visitor just has no coins of their own
    const login = isfocus && account.iflogin ? needingLogin() : account.authorized
    return call('eventsList', {
      page: 1, per_page: 9999, timestamp: secondsOf(startOf(position.value)), type, filter, minstar: isimportant ? 3 : 0, isfocus: Number(isfocus),
    }, query.value === opening ? {} : login)
  }, { read: ({ list }) => ({ position: position.value, events: rowsOf(list).filter(isFiled) }) })

  function ask(change: Partial<Query>) {
    query.value = { ...query.value, ...change }
  }

  /** `filter` stands in for that of the view. */
  function moveTo(next: Position, filter = filters[next.view]) {
    position.value = next
    ask({ filter, type: ALL_TYPES })
  }

  return {
    today, position, query, load, moveTo,
    /** Missing until the span that is shown has its answer. */
    events: computed(() => data.value?.position === position.value ? data.value.events : undefined),
    chooseType: (type = ALL_TYPES) => ask({ type, filter: filters[position.value.view] }),
    flip: (flag: 'isimportant' | 'isfocus') => ask({ [flag]: !query.value[flag] }),
  }
}
