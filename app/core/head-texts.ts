import { toValue, watch, type MaybeRefOrGetter } from 'vue'
import { callApi } from './request'

/** Asks for the head texts of a page by its code, and that of its item. Nothing shows the answer, so the page's own requests go first. */
export function useHeadTexts(code: MaybeRefOrGetter<string>, item?: MaybeRefOrGetter<string>) {
  watch([() => toValue(code), () => toValue(item)], ([seocode, code]) => {
    requestIdleCallback(() => callApi('seo2', { seocode, code }))
  }, { immediate: true })
}

/** The same for the pages that the service knows at its older endpoint. */
export function useOlderHeadTexts(code: string) {
  requestIdleCallback(() => callApi('seo', { code }))
}
