/*
 * Ties the route names of the news family to dynamic imports, so that the code of a page is
 * fetched only when its loader is called. `pageOf` in app/router/pages.ts gets this whole map with
 * the first news page, then picks the loader by route name.
 */
import type { FamilyPages } from '../family'

/**
 * `satisfies` keeps the literal keys in the type, which lets pages.ts compare them with the route
 * names at compile time.
 */
export const news = {
  'announcement': () => import('./announcements/AnnouncementList.vue'),
  'announcement-id': () => import('./announcements/AnnouncementPage.vue'),
  'author-id': () => import('./articles/AuthorPage.vue'),
  'calendar': () => import('./calendar/Calendar.vue'),
  'calendar-coinCode': () => import('./calendar/CoinCalendar.vue'),
  'headline': () => import('./articles/CommunityFeed.vue'),
  'news': () => import('./index/NewsIndex.vue'),
  'news-flash.html': () => import('./flash/FlashPage.vue'),
  'news-id': () => import('./articles/ArticlePage.vue'),
  'notice': () => import('./articles/CommunityFeed.vue'),
  'notice-noticeid': () => import('./articles/NoticePage.vue'),
  'notice-type-code': () => import('./articles/NoticesPage.vue'),
  'tag-id': () => import('./articles/TagPage.vue'),
  'tutorial-id': () => import('./articles/TutorialsPage.vue'),
  'weekly': () => import('./articles/CommunityFeed.vue'),
  'wiki': () => import('./wiki/WikiHome.vue'),
  'wiki-article-id': () => import('./wiki/UnnamedCategory.vue'),
  'wiki-id': () => import('./wiki/TermPage.vue'),
  'wiki-media-id': () => import('./wiki/CategoryArticles.vue'),
  'wiki-noun-id': () => import('./wiki/CategoryTerms.vue'),
} satisfies FamilyPages
