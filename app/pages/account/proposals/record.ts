import { watch } from 'vue'
import { useRoute } from 'vue-router'
import type { ApiReply, Call } from '@/core/request'
import { useReply } from '@/core/use-reply'
import { useFrame } from '@/store'

/** The record that a parameter of the address names. Without it there is no page: the error page shows in its place. */
export function useNamedRecord<Data extends object, Shown>(
  parameter: string, ask: (call: Call, name: string) => Promise<ApiReply<Data> | undefined>, read: (data: Data, name: string) => Shown,
) {
  const frame = useFrame()
  const name = String(useRoute().params[parameter] ?? '').replace('.html', '')
  const record = useReply(call => name ? ask(call, name) : undefined, { read: data => read(data, name) })
  watch(() => !record.load.loading && !record.data.value, (isMissing) => {
    if (isMissing) frame.setPageError({ statusCode: 500, message: '' })
  }, { immediate: true })
  return record
}
