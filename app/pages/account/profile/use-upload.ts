import { ref } from 'vue'
import { callApi, isSuccess } from '@/core/request'
import { toastFailure } from '@/core/toast'
import { useAccount } from '@/store'
import { hasLogin } from './own-account'

/** Sends pictures to the service. A newer one breaks off the one that is under way. */
export function useUpload() {
  const account = useAccount()
  /** Where the last picture that the service took is served. */
  const address = ref('')
  const busy = ref(false)
  let request: AbortController | undefined
  let running: Promise<void> | undefined

  async function transfer(file: File, signal: AbortSignal) {
    const reply = await callApi('uploadPic', { file: file.name, access_token: account.token }, { ...account.authorized, file, signal })
      .catch(() => undefined)
    if (signal.aborted) return
    busy.value = false
    if (!isSuccess(reply)) void toastFailure(reply)
    else if (typeof reply?.data === 'string' && reply.data) address.value = reply.data
    // a success without an address is a failure, whatever its words say
    else void toastFailure({})
  }

  function send(file: File) {
    if (!hasLogin()) return
    request?.abort()
    request = new AbortController()
    busy.value = true
    running = transfer(file, request.signal)
  }

  function forget() {
    request?.abort()
    busy.value = false
    address.value = ''
  }

  return { address, busy, send, forget, ended: () => running }
}
