import type { FamilyPages } from '../family'

export const news: FamilyPages = {
  'agreement.html': () => import('./legal/Agreement.vue'),
  'app': () => import('./app/AppDownload.vue'),
  'app-downloadtips': () => import('./app/InstallGuide.vue'),
  'chartstest': () => import('./trial-chart/TrialChart.vue'),
  'dcep.html': () => import('./dcep/DigitalCurrency.vue'),
  'privacy.html': () => import('./legal/Privacy.vue'),
}
