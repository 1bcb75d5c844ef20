/*
 * Maps the names of the account pages to functions that import their component, from login and
 * profile to search, proposals and submissions. Each component is loaded on demand, when its
 * function is called.
 */
import { lasting, type FamilyPages } from '../family'

/**
 * Only `search` is wrapped in `lasting`; the others are bare import functions. `satisfies` checks
 * all of them against FamilyPages without widening the names.
 */
export const account = {
  'proposal-coin-code': () => import('./proposals/CoinProposals.vue'),
  'proposal-detail-id': () => import('./proposals/ProposalDetail.vue'),
  'search': lasting(() => import('./search/Search.vue')),
  'submit-coin': () => import('./submit/coin/SubmitCoin.vue'),
  'submit-coin-logo': () => import('./submit/LogoDownload.vue'),
  'submit-dapp': () => import('./submit/dapp/DappForm.vue'),
  'submit-exchange': () => import('./submit/ExchangeGuide.vue'),
  'user-findpwd': () => import('./entry/FindPassword.vue'),
  'user-findpwd-phone': () => import('./entry/FindPasswordPhone.vue'),
  'user-login': () => import('./entry/Login.vue'),
  'user-security': () => import('./profile/Security.vue'),
  'user-setting': () => import('./profile/Setting.vue'),
  'user-signin': () => import('./entry/SignIn.vue'),
  'user-userinviteOld': () => import('./profile/CandyAddress.vue'),
  'userticker': () => import('./watch-list/WatchList.vue'),
  'verification': () => import('./verification/Verification.vue'),
} satisfies FamilyPages
