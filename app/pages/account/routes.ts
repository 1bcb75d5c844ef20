import type { FamilyPages } from '../family'

export const account: FamilyPages = {
  'user-findpwd': () => import('./entry/FindPassword.vue'),
  'user-login': () => import('./entry/Login.vue'),
  'user-signin': () => import('./entry/SignIn.vue'),
  'user-findpwd-phone': () => import('./entry/FindPasswordPhone.vue'),
}
