/*
 * Maps page names to functions that import their component, so a page's code is fetched when its
 * function is called. Several names may lead to one component: four share CompanyText.vue and two
 * share JoinUs.vue.
 */
import type { FamilyPages } from '../family'

/**
 * `satisfies` checks the entries against FamilyPages and still keeps the exact names in the type.
 */
export const about = {
  'aboutus': () => import('./company/CompanyText.vue'),
  'agreement.html': () => import('./legal/Agreement.vue'),
  'app': () => import('./app/AppDownload.vue'),
  'app-downloadtips': () => import('./app/InstallGuide.vue'),
  'apply_guide': () => import('./company/ApplyGuide.vue'),
  'chartstest': () => import('./trial-chart/TrialChart.vue'),
  'contact': () => import('./company/CompanyText.vue'),
  'daohang': () => import('./sites/SiteDirectory.vue'),
  'dcep.html': () => import('./dcep/DigitalCurrency.vue'),
  'declare': () => import('./company/CompanyText.vue'),
  'event-speech': () => import('./roadshow/Roadshow.vue'),
  'faq': () => import('./company/CompanyText.vue'),
  'joinus': () => import('./company/JoinUs.vue'),
  'joinus_backup': () => import('./company/JoinUs.vue'),
  'privacy.html': () => import('./legal/Privacy.vue'),
} satisfies FamilyPages
