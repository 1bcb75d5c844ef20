import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { cookieStore, localStore } from '@/core/storage'
import { withSetters } from './setters'

/** Days that a login is kept. */
const tokenExpires = 7

/** What the client keeps of a login. */
export interface LoginRecord {
  user_name: string
  user_token: string
  head_image: string
  user_id: string
}

const textOf = (name: string) => String(cookieStore.get(name))

/** Who is logged in, and the dialog that leads there. */
export const useAccount = defineStore('account', () => {
  const token = ref('')
  const iflogin = computed(() => token.value !== '')
  /** The options of a request that needs the login. What is asked under one has no more say under the next. */
  const authorized = computed(() => {
    const Authorization = token.value
    return { headers: { Authorization }, isAwaited: () => token.value === Authorization, onExpired: end }
  })
  const appUUID = ref('')
  const userName = ref('')
  const head_image = ref('')

  /** Changes what the page shows of the login. A sign-in that was begun before has no more say. */
  function setUserInfo(record: Omit<LoginRecord, 'user_id'>) {
    if (record.user_token !== token.value) appUUID.value = ''
    token.value = record.user_token
    userName.value = record.user_name
    head_image.value = record.head_image
  }

  /** Takes up the login that is stored, if it hasn't run out: before the first page, and when another window has changed it. */
  function restore() {
    setUserInfo({ user_token: textOf('user_token'), user_name: textOf('user_name'), head_image: textOf('head_image') })
  }

  /** Begins a login: keeps its record, and closes the dialog. */
  function save(record: LoginRecord) {
    const { user_name, user_token, head_image, user_id } = record
    // another window hears of each by itself: the token comes last, when whose it is already lies there
    for (const [name, value] of Object.entries({ user_id, user_name, head_image, user_token })) {
      cookieStore.set(name, value, { expires: tokenExpires })
    }
    localStore.setItem('userInfo', JSON.stringify({ user_name, user_token, head_image, user_id }))
    setUserInfo(record)
    appUUID.value = ''
    hideLogin()
  }

  /** Keeps a name or an avatar that the service has saved, for as long as the login. */
  function amend(changes: Partial<Pick<LoginRecord, 'user_name' | 'head_image'>>) {
    save({ user_token: token.value, user_name: userName.value, head_image: head_image.value, user_id: textOf('user_id'), ...changes })
  }

  /** Ends the login, if there is one, whoever asked for it: the user, or the service that knows it no longer. */
  function end() {
    if (!iflogin.value) return
    cookieStore.set('user_token', '')
    cookieStore.set('user_id', '')
    localStore.setItem('userInfo', '')
    restore()
  }

  const confirmLogin = ref(false)
  const statusLogin = ref(true)
  const statusSigin = ref(false)

  function showDialog(open: boolean, view: 'login' | 'register') {
    confirmLogin.value = open
    statusLogin.value = view === 'login'
    statusSigin.value = view === 'register'
  }
  const showLogin = () => showDialog(true, 'login')
  const showRegister = () => showDialog(true, 'register')
  const hideLogin = () => showDialog(false, 'login')
  const setConfirmLogin = (open: boolean) => showDialog(open, 'login')

  /** Draws the id of a sign-in that goes on in the system browser; with the empty text there is none any more. */
  function setAppUUID(id: string = crypto.randomUUID()) {
    appUUID.value = id
  }

  restore()
  return withSetters({
    iflogin, token, authorized, userName, head_image, setUserInfo, restore, save, amend, end,
    confirmLogin, statusLogin, statusSigin, showLogin, showRegister, hideLogin, setConfirmLogin,
    appUUID, setAppUUID,
    userInfo: ref({ userId: '', userPhone: '', areaCode: '' }),
    /** Anonymous id of the visitor. */
    uid: ref(''),
  }, { setToken: 'token', setStatusLogin: 'statusLogin', setStatusSigin: 'statusSigin', setUid: 'uid' })
})

/** Where a login on the login page leads. */
export const beforeLoginPage = '/'
