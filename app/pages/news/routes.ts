import type { FamilyPages } from '../family'

export const news: FamilyPages = {
  'agreement.html': () => import('./legal/Agreement.vue'),
  'app': () => import('./app/AppDownload.vue'),
  'app-downloadtips': () => import('./app/InstallGuide.vue'),
  'chartstest': () => import('./trial-chart/TrialChart.vue'),
  'dcep.html': () => import('./dcep/DigitalCurrency.vue'),
  'announcement': () => import('./announcements/AnnouncementList.vue'),
  'announcement-id': () => import('./announcements/AnnouncementPage.vue'),
  'news': () => import('./index/NewsIndex.vue'),
  'news-flash.html': () => import('./flash/FlashPage.vue'),
  'calendar': () => import('./calendar/Calendar.vue'),
  'calendar-coinCode': () => import('./calendar/CoinCalendar.vue'),
  'privacy.html': () => import('./legal/Privacy.vue'),
  'wiki': () => import('./wiki/WikiHome.vue'),
  'wiki-id': () => import('./wiki/TermPage.vue'),
  'wiki-noun-id': () => import('./wiki/CategoryTerms.vue'),
  'wiki-media-id': () => import('./wiki/CategoryArticles.vue'),
  'wiki-article-id': () => import('./wiki/UnnamedCategory.vue'),
}
