import { computed } from 'vue'
import { useRoute, useRouter, type LocationQueryRaw } from 'vue-router'
import { pageOf } from './pages'

/** Page and filters of a long list stand in its address: links can name them, and back leads to what was shown. */
export function useListAddress() {
  const route = useRoute()
  const router = useRouter()
  // left to itself the router drops a closing "/", and with another path the page would be made anew
  const addressWith = (changes: LocationQueryRaw) => router.resolve({ path: route.path, query: { ...route.query, ...changes } }).fullPath

  return {
    addressWith,
    page: computed(() => pageOf(route.fullPath)),
    /** With "#" for the page's number. */
    pagePattern: computed(() => {
      const address = addressWith({ page: undefined })
      return `${address}${address.includes('?') ? '&' : '?'}page=#`
    }),
    /** Another list takes the place of the shown one, from its first page on. */
    replaceList: (filter: LocationQueryRaw) => router.replace(addressWith({ ...filter, page: route.query.page && 1 })),
  }
}
