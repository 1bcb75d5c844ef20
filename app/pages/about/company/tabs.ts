import type { CompanyTexts } from '@/core/api/company'

interface Tab {
  /** Of its route, its text in the service's reply, and its head texts. */
  name: keyof CompanyTexts
  label: string
  /** The contact text brings its own. */
  heading?: string
  /** The banner leaves out the move of the head office. */
  hasShortBanner?: boolean
}

export const tabs: readonly Tab[] = [
  { name: 'aboutus', label: '关于我们', heading: '关于我们' },
  { name: 'contact', label: '联系我们' },
  { name: 'faq', label: '常见问题', heading: '常见问题(FAQ)', hasShortBanner: true },
  { name: 'declare', label: '免责声明', heading: '免责和版权声明', hasShortBanner: true },
]
