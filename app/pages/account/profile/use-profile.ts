/*
 * Joins the saved profile with the user's unsaved changes and writes those back field by field.
 * What is shown comes from the change if there is one, else from the saved reply. Saving updates
 * the service first, then the account store and the local copy, so both follow only what the
 * service accepted. A change of the account's token discards the unsaved changes.
 */
import { computed, ref, watch } from 'vue'
import { useRouter } from 'vue-router'
import { accepted } from '@/components/account/account-service'
import { useAction } from '@/components/account/use-action'
import { callApi } from '@/core/request'
import { toast } from '@/core/toast'
import { useReply } from '@/core/use-reply'
import { useAccount } from '@/store'
import { hasLogin, maskedPhone } from './own-account'
import { useUpload } from './use-upload'

export const LONGEST_NICKNAME = 15

/** What the service sends for an account without an avatar. */
const NO_AVATAR = '//'

/** The profile as the service holds it, for whoever is logged in. */
function useSavedProfile() {
  const account = useAccount()
  const router = useRouter()

  function onExpired() {
    account.end()
    void router.replace('/user/login/')
  }

  // Logged out, it returns undefined instead of making a call.
  return useReply(call => account.iflogin ? call('getUserInfo', {}, { ...account.authorized, onExpired }) : undefined, {
    read: ({ userface, nickname, mobile, createdate }) =>
      ({ avatar: userface === NO_AVATAR ? '' : userface, name: nickname, phone: maskedPhone(mobile), since: createdate }),
  })
}

/** The profile, what the user has changed of it, and the way to save that. */
export function useProfile() {
  const account = useAccount()
  const { data: saved, load } = useSavedProfile()
  const upload = useUpload()
  // A newly uploaded picture wins over the saved one, so it shows before it is saved.
  const avatar = computed(() => upload.address.value || saved.value?.avatar || '')

  // Undefined means untouched. An emptied field holds '' and stays empty, since `??` doesn't fall
  // back to the saved name for it.
  const typed = ref<string>()
  const nickname = computed({ get: () => typed.value ?? saved.value?.name ?? '', set: (text) => { typed.value = text } })

  // Typed text and upload belong to the account that was logged in, and mustn't be saved to the
  // next one.
  watch(() => account.token, () => {
    typed.value = undefined
    upload.forget()
  })

  /** Has one field saved; from then on the whole client shows it. */
  async function saveField(field: 'avatar' | 'name', value: string): Promise<boolean> {
    if (!accepted(await callApi('userSetting', { field, value }, account.authorized))) return false
    account.amend(field === 'name' ? { user_name: value } : { head_image: value })
    saved.value &&= { ...saved.value, [field]: value }
    // The saved copy holds this avatar now; a kept upload would count as a change at the next
    // save.
    if (field === 'avatar') upload.forget()
    return true
  }

  const { busy: saving, run: save } = useAction(async () => {
    // A picture still on its way is waited for, as its address is read below. The login is checked
    // after that, since it may end meanwhile.
    await upload.ended()
    if (!hasLogin()) return
    const name = nickname.value
    const isRenamed = name !== saved.value?.name
    if (!name) return toast('error', '请填写昵称')
    if (!isRenamed && !upload.address.value) return
    // 15 passes, 16 doesn't. `length` counts UTF-16 units, so most emoji take two or more.
    if (name.length > LONGEST_NICKNAME) return toast('error', '昵称长度超过最大限度')
    if (avatar.value && !await saveField('avatar', avatar.value)) return
    // Reached only once the avatar is through. If the name then fails, the avatar stays saved and
    // the typed name remains for another try.
    if (isRenamed && !await saveField('name', name)) return
    void toast('success', '修改成功')
  })

  return { saved, load, avatar, nickname, upload: upload.send, uploading: upload.busy, saving, save }
}
