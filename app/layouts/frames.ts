// The layouts: one frame, with the parts that each shows.

export interface FrameParts {
  /** Classes of the box that holds the page. */
  page: string
  /** Without navigation bar or footer where a page brings its own. */
  navigation?: boolean
  footer?: boolean
  /** Top and bottom colour of the chart fill `greenLinearGradient`, where it isn't the usual one. */
  greenFill?: [top: string, bottom: string]
}

const ordinary: FrameParts = { page: 'pageWrapper', navigation: true, footer: true }

export const frames = {
  default: ordinary,
  maxchange: ordinary,
  twowaydefault: ordinary,
  new_exchange_page: {
    ...ordinary,
    page: 'pageWrapper new_exchange_page',
    greenFill: ['rgba(0, 133, 85, 0.2)', 'rgba(0, 133, 85, 0.02)'],
  },
  verification: { ...ordinary, page: 'verifyWrappere' },
  exchangeGuide: { page: '', navigation: true, footer: true },
  appdownload_new: { page: '' },
  appdownload: { page: '', navigation: true, footer: true },
  test: { page: '' },
} satisfies Record<string, FrameParts>

/** The frames that a page can stand in; the K-line page has one of its own. */
export type LayoutName = keyof typeof frames | 'kline_layout'
