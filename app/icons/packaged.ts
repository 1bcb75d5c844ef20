/** An icon in one colour whose shape is taken from an installed package or from another icon. */
export interface PackagedIcon {
  /**
   * The plugin resolves this as a `require` from its own module would:
   * `lucide-static/icons/house.svg` is found through the installed packages, while `./ic_add.svg`
   * is a file beside the plugin. A path that can't be resolved throws, and then the whole sheet
   * fails, not just this icon. From the file come the view box and the shapes; the colours and
   * lines on its root element are dropped in favour of `paint`. The numbers of the view box must
   * be parted by single spaces, as the third one, the width, is split off to work out the scale.
   */
  file: string
  /** Side of the view box. */
  side: number
  /**
   * Attribute text that goes unescaped into the symbol's opening tag, so it must be complete and
   * well formed. The shapes and `ground` inherit from it whatever they don't set themselves. A
   * `stroke-width` counts in units of the source drawing, not of `side`, because the group around
   * the shapes is scaled as a whole: width 2 in a view box of 24 comes out as 1 when the icon's
   * side is 12.
   */
  paint: string
  /** Room around the shape, and what lies under it. */
  inset?: number
  /**
   * Markup drawn before the shape, hence under it. It stands outside the scaled group, so it is
   * measured in units of `side`, and `inset` neither moves nor shrinks it. The disc of `trade`
   * shows the sum: with centre 10, radius 9.75 and half of its .5 line outside that radius, it
   * ends at 10 + 9.75 + 0.25 = 20, exactly the edge of its box. Ids used in it get the icon's
   * prefix, like those of the shape.
   */
  ground?: string
}

/** A name of the package's, or the file of another icon. */
const shapeFile = (from: string, shape: string) => shape.startsWith('./') ? shape : `${from}/icons/${shape}.svg`

/** A line drawing. Small icons keep the usual width; those shown at 24 px and more take a thinner one. */
const line = (glyph: string, side: number, colour = 'currentColor', width = 2, inset = 0): PackagedIcon => ({
  file: shapeFile('lucide-static', glyph),
  side,
  inset,
  paint: `fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`,
})

/**
 * A line drawing turned into a solid one. The stroke in the fill's own colour rounds the corners
 * and makes the shape fatter by half its width: for `ic_star`, side 15 over a view box of 24
 * scales by 0.625, so the line of 2 adds 0.625 around the outline. It suits glyphs made of closed
 * outlines, since SVG fills an open path as if a straight line closed it.
 */
const filled = (glyph: string, side: number, colour: string): PackagedIcon => ({
  file: shapeFile('lucide-static', glyph),
  side,
  paint: `fill="${colour}" stroke="${colour}" stroke-width="2" stroke-linejoin="round"`,
})

/** The public mark of a network or a maker. */
const mark = (name: string, side: number, colour: string): PackagedIcon => ({
  file: shapeFile('simple-icons', name),
  side,
  paint: `fill="${colour}"`,
})

/** A kind of trading: a blue drawing on a pale disc. */
const trade = (glyph: string): PackagedIcon => ({
  ...line(glyph, 20, 'var(--blue)', 2, 4),
  ground: '<circle cx="10" cy="10" r="9.75" fill="var(--colorf1f2f5)" stroke="var(--td-btbox)" stroke-width=".5"/>',
})

/**
 * A literal colour: icons drawn with it look the same whatever custom properties the page sets,
 * unlike those in `slate` or `blue`.
 */
const steel = '#858a90'
/**
 * The browser looks the property up where the icon is used, not where the sheet stands, so a theme
 * or a surrounding element can change the colour without a new sheet. There is no fallback: where
 * `--gray545` isn't defined, the icon takes the colour it inherits.
 */
const slate = 'var(--gray545)'
/**
 * `trade` spells out the same property itself, so another value here doesn't reach the icons made
 * by it.
 */
const blue = 'var(--blue)'
/** Colour of the shapes that name none: the fill in force where the icon is used. */
const given = 'context-fill'

/**
 * The key becomes the symbol's id, `icon-` and the name, so it must differ from the names of the
 * SVG files in this folder, which share the sheet. Sources name icons by these keys, and the icon
 * test fails for a quoted `ic_…` name without a drawing. Side and inset give the scale:
 * `ic_platform_futures` has side 20 and inset 4, so its view box of 24 is scaled by (20 - 8) / 24
 * = 0.5 and moved by 4, and its line of 2 is drawn 1 wide.
 */
export const packagedIcons: Record<string, PackagedIcon> = {
  // title bar, navigation, dialogs
  footer_tips: line('triangle-alert', 20, 'var(--red)'),
  ic_back: line('circle-chevron-left', 16, slate),
  ic_cell_arrows: line('chevron-right', 12),
  ic_check_update: line('arrow-down-to-line', 14, slate),
  ic_crumbs_arrows: line('chevron-down', 12, steel),
  ic_down: line('circle-chevron-down', 14, blue),
  ic_downward_grey: line('chevron-down', 14, 'var(--muted)'),
  ic_home: line('house', 14),
  ic_nav_search: line('search', 18),
  ic_node: line('network', 14),
  ic_question: line('circle-question-mark', 12, steel),
  ic_refresh: line('refresh-cw', 14),
  ic_search: line('search', 18),
  ic_tips_yellow: line('circle-alert', 14, 'var(--orange)'),
  ic_white_cell_arrows: line('chevron-right', 12, '#fff'),

  // lists
  ic_pair_futures: line('scale', 13, '#40b8f2', 2.5),
  ic_pair_mining: line('pickaxe', 13, '#ffa03c', 2.5),
  ic_promoted: line('arrow-up-to-line', 18, 'var(--orange)'),
  ic_view_cards: line('layout-grid', 16),
  ic_view_list: line('list', 16),

  // strips and side boxes
  ic_notice: line('megaphone', 16, blue),
  ic_side_eth: line('gem', 16, blue),
  ic_side_outside: line('globe', 16, blue),
  ic_side_concept: line('layout-grid', 16, blue),
  ic_side_index: line('chart-line', 16, blue),
  ic_rank_rise: line('trending-up', 18, blue),
  ic_rank_drop: line('trending-down', 18, blue),
  ic_rank_turnover: line('repeat', 18, blue),
  ic_rank_concept: line('layers', 18, blue),
  ic_rank_volume: line('chart-column', 18, blue),
  ic_rank_newcoin: line('sparkles', 18, blue),
  ic_rank_listing: line('building-2', 18, blue),
  ic_rank_ico: line('hand-coins', 18, blue),
  ic_rank_social: line('message-circle-more', 18, blue),
  ic_rank_github: line('git-branch', 18, blue),
  ic_rank_position: line('wallet', 18, blue),
  ic_rank_holder: line('users', 18, blue),
  ic_side_token: line('coins', 16, slate),
  ic_side_news: line('newspaper', 16, slate),
  ic_side_listing: line('sparkles', 16, slate),
  ic_side_sale: line('rocket', 16, slate),
  ic_side_mining: line('pickaxe', 16, slate),
  ic_side_contract: line('file-code', 16, slate),
  ic_side_rank: line('chart-line', 16, slate),

  // actions and marks
  ic_best: line('thumbs-up', 22, '#fff'),
  ic_broken: line('heart-crack', 22, '#fff'),
  ic_chart_add: line('./ic_add.svg', 14, steel, 1.17),
  ic_circle: line('circle', 14, steel),
  ic_copy: line('copy-plus', 14, 'var(--mainText)'),
  ic_link: line('link', 14, blue),
  ic_event_link: line('square-arrow-out-up-right', 24, 'currentColor', 2, 4),
  ic_vote_good: line('trending-up', 14),
  ic_vote_bad: line('trending-down', 14),
  ic_share: line('forward', 14, blue, 2.5),
  ic_official: line('shield-check', 40, 'var(--green)', 1.5),
  ic_unofficial: line('shield-x', 40, 'var(--red)', 1.5),
  ic_spreadsheet: line('file-spreadsheet', 18, 'var(--green)'),
  ic_star: filled('star', 15, 'currentColor'),
  ic_url: line('link', 12, blue),

  // articles
  ic_contact_business: line('handshake', 16, blue),
  ic_contact_mail: line('mail', 16, blue),
  ic_contact_qq: mark('qq', 16, blue),
  ic_settle_guide: line('book-open-text', 24, 'currentColor', 1.5),
  ic_settle_join: line('user-round-plus', 24, 'currentColor', 1.5),
  ic_share_wechat: mark('wechat', 18, 'var(--green)'),
  ic_share_weibo: mark('sinaweibo', 18, 'var(--red)'),
  ic_wiki_category: line('layout-grid', 16, slate),
  ic_wiki_tutorial: line('graduation-cap', 16, slate),

  // app download, digital currency
  ic_build_android: mark('android', 28, 'var(--green)'),
  ic_build_enterprise: line('briefcase-business', 28, blue, 1.75),
  ic_build_ios: mark('apple', 28, 'var(--mainText)'),
  ic_indicator_data: line('chart-column', 14),
  ic_indicator_formula: line('sigma', 14),
  ic_indicator_meaning: line('lightbulb', 14),
  ic_dcep_history: line('milestone', 20, blue),
  ic_dcep_intro: line('landmark', 20, blue),
  ic_dcep_meaning: line('lightbulb', 20, blue),
  ic_dcep_world: line('globe', 20, blue),
  // roadshow
  ic_roadshow_cities: line('building-2', 72, 'currentColor', 1),
  ic_roadshow_events: line('presentation', 72, 'currentColor', 1),
  ic_roadshow_guests: line('users', 72, 'currentColor', 1),
  ic_roadshow_reach: line('waypoints', 72, 'currentColor', 1),

  // K-line page
  delete: line('trash-2', 1024, given),
  ic_draw_brush: line('brush', 18),
  ic_draw_lock: line('lock-keyhole', 18),
  ic_draw_magnet: line('magnet', 18),
  ic_draw_note: line('type', 18),
  ic_indicators: line('chart-line', 16),
  ic_kline_day: line('sun', 24, 'var(--title3)'),
  ic_kline_fullscreen: line('sun', 16),
  ic_kline_like: line('star', 24, 'currentColor', 1.5),
  ic_kline_question: line('message-circle-question-mark', 40, 'currentColor', 1.5, 8),
  ic_kline_scale: line('expand', 16),
  ic_kline_select: line('circle', 14, '#959aa1'),
  ic_kline_shrink: line('shrink', 16),
  ic_light_mode: line('sun', 16),
  'screen-shot': line('camera', 1024, given),
  uncheck: line('circle', 32, 'currentColor', 1.5),

  // market and watch-list
  ic_edit_columns: line('square-pen', 14),
  ic_market_fire: filled('flame', 14, 'var(--red)'),
  ic_market_follow_delete: line('trash-2', 14),
  ic_market_follow_setting: line('./ic_setting.svg', 14, 'currentColor', 1.33),

  // coin and sector pages
  ic_currency_calendar: line('calendar', 16, slate),
  ic_currency_follow: line('./ic_add.svg', 12, '#fff', 1.75),
  ic_currency_notice: line('bell', 12),
  ic_currency_plate: line('layers-2', 16, slate),
  ic_currency_question: line('circle-question-mark', 16, slate),
  ic_currency_social: line('messages-square', 16, slate),
  ic_ranked: line('award', 14),
  ic_plate_concept: line('layout-panel-top', 16, slate),
  ic_plate_definition: line('file-text', 16, slate),
  ring: line('bell', 12, steel),

  // data centre
  ic_menu_calculator: line('calculator', 48, blue, 1.5),
  ic_menu_cold_wallet: line('vault', 48, blue, 1.5),
  ic_menu_compare: line('chart-no-axes-combined', 48, blue, 1.5),
  ic_menu_dcep: line('badge-japanese-yen', 48, blue, 1.5),
  ic_menu_eth: line('gem', 48, blue, 1.5),
  ic_menu_fund: line('landmark', 48, blue, 1.5),
  ic_menu_gain: line('trending-up', 48, blue, 1.5),
  ic_menu_halving: line('hourglass', 48, blue, 1.5),
  ic_menu_hoarding: line('gauge', 48, blue, 1.5),
  ic_menu_holders: line('building-2', 48, blue, 1.5),
  ic_menu_premium: line('scale', 48, blue, 1.5),
  ic_menu_stable: line('circle-dollar-sign', 48, blue, 1.5),
  ic_menu_wealth: line('piggy-bank', 48, blue, 1.5),
  ic_defi_add: line('square-plus', 12),
  ic_defi_apy: line('calculator', 28, 'currentColor', 1.5),
  ic_defi_loss: line('scale', 28, 'currentColor', 1.5),
  ic_defi_site: line('globe', 28, 'currentColor', 1.5),
  ic_defi_tip: line('info', 14, blue),
  ic_eth_burned: line('flame', 24, 'currentColor', 1.75),
  ic_eth_gas: line('fuel', 24, 'currentColor', 1.75),
  ic_eth_staked: line('lock-keyhole', 24, 'currentColor', 1.75),
  ic_defi_oil: line('fuel', 20, 'var(--mainText)'),
  ic_dex_gas: line('fuel', 16, blue),
  ic_defi_vote: line('square-check', 16, slate),
  ic_download_eth: line('./ic_download.svg', 14, given, 1.17),
  ic_nft_amount: line('chart-pie', 14, blue),
  ic_nft_user: line('users', 14, blue),
  ic_nft_volume: line('database', 14, blue),
  ic_usdt_add: line('./ic_add.svg', 14, steel, 1.17),
  ic_usdt_download: line('./ic_download.svg', 14, steel, 1.17),

  // networks, makers, kinds of trading
  ic_apple: { ...mark('apple', 44, '#000'), inset: 9, ground: '<circle cx="22" cy="22" r="22" fill="#f7f8fb"/>' },
  ic_platform_discord: mark('discord', 16, slate),
  ic_platform_futures: trade('scale'),
  ic_platform_github: mark('github', 16, slate),
  ic_platform_instagram: mark('instagram', 16, slate),
  ic_platform_mining: trade('shovel'),
  ic_platform_notice: line('volume-2', 16, slate),
  ic_platform_option: trade('file-text'),
  ic_platform_otc: trade('handshake'),
  ic_platform_reddit: mark('reddit', 16, slate),
  'ic_platform_telegram(1)': mark('sinaweibo', 16, slate),
  ic_platform_twitter: mark('./ic_currency_twitter.svg', 16, slate),
  ic_platform_wechat: mark('wechat', 16, slate),
  ic_platform_weibo: mark('sinaweibo', 16, slate),
  ic_macos: line('command', 16, slate),
  ic_platform_youtube: mark('youtube', 16, slate),
  ic_wallet_chip: line('cpu', 16, slate),
  ic_wallet_course: line('book', 16, slate),
  ic_wallet_ios: mark('apple', 16, slate),
  ic_wallet_question: line('circle-question-mark', 16, slate),
  ic_wallet_yes: line('check', 14, 'var(--green)', 3),
  ic_wallet_no: line('x', 14, 'var(--gray)', 2.5),
}
