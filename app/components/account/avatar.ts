import { computed, ref } from 'vue'
import { $logoUrl } from '@/core/images'
import { useAccount } from '@/store'

/** The address of the user's picture; that of a neutral one when there is none, or after `giveUp` on one that doesn't load. */
export function useAvatar() {
  const account = useAccount()
  const lost = ref('')
  const avatar = computed(() => {
    const address = account.head_image
    if (!address || address === lost.value) return '/images/avatar.svg'
    return /^https?:/.test(address) ? address : $logoUrl + address
  })
  return { avatar, giveUp: () => lost.value = account.head_image }
}
