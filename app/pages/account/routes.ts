import type { FamilyPages } from '../family'

export const account: FamilyPages = {
  'user-findpwd': () => import('./FindPassword.vue'),
  'user-login': () => import('./Login.vue'),
  'user-signin': () => import('./SignIn.vue'),
  'user-findpwd-phone': () => import('./FindPasswordPhone.vue'),
}
