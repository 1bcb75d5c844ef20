import { lasting, type FamilyPages } from '../family'

export const account: FamilyPages = {
  'proposal-coin-code': () => import('./proposals/CoinProposals.vue'),
  'proposal-detail-id': () => import('./proposals/ProposalDetail.vue'),
  'submit-dapp': () => import('./submit/dapp/DappForm.vue'),
  'userticker': () => import('./watch-list/WatchList.vue'),
  'search': lasting(() => import('./search/Search.vue')),
  'user-findpwd': () => import('./entry/FindPassword.vue'),
  'submit-coin': () => import('./submit/coin/SubmitCoin.vue'),
  'submit-coin-logo': () => import('./submit/LogoDownload.vue'),
  'submit-exchange': () => import('./submit/ExchangeGuide.vue'),
  'user-login': () => import('./entry/Login.vue'),
  'user-security': () => import('./profile/Security.vue'),
  'user-setting': () => import('./profile/Setting.vue'),
  'user-userinviteOld': () => import('./profile/CandyAddress.vue'),
  'verification': () => import('./verification/Verification.vue'),
  'user-signin': () => import('./entry/SignIn.vue'),
  'user-findpwd-phone': () => import('./entry/FindPasswordPhone.vue'),
}
