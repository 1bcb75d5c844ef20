/*
 * Answers two requests for lists of wallets: a paged table with many figures for each wallet, and
 * a short list for one coin. Both take wallets in the order that `walletsOf` or `wallets` gives
 * and map them to rows. The table turns that order round when `asc` is 0, before it cuts the page.
 */
import { countBy, once } from 'es-toolkit'
import { exchangeLogo } from '../endpoint'
import { coins } from '../market/coins'
import { wallets, walletsOf } from '../market/wallets'
import { askedQuote } from '../rows'
import type { Context, Endpoints } from '../endpoint'
import type { Wallet } from '../market/wallets'

/**
 * Counted when the first row is built and kept from then on, so later changes to the coins don't
 * show. A wallet that no coin lists has no key here.
 */
const coinCounts = once(() => countBy(coins().flatMap(walletsOf), ({ id }) => id))

const walletRow = (wallet: Wallet, context: Context) => ({
  id: wallet.id, name: wallet.nameZh || wallet.name, native_name: wallet.name, logo: exchangeLogo(context, wallet.logo),
  types: wallet.platforms.join(','), chaincount: coinCounts()[wallet.id], defi: wallet.keyStorage, msignature: Number(wallet.hasMultiSignature),
  keystorage: wallet.keyStorage, osource: wallet.openness, defitype: wallet.kind, oservice: wallet.services.length ? wallet.services : [0], score: wallet.score,
})

export const walletLists: Endpoints = {
  newWalletList: (params, context) => {
    params.choice('type', [-1])
    const best = params.has('chain') ? walletsOf(askedQuote(params.text('chain'), context)) : wallets()
    const { rows, pages } = params.page(params.choice('asc', [0, 1]) ? best : best.toReversed())
    // A page without rows is sent as null, not as an empty list.
    return { list: rows.length ? rows.map(wallet => walletRow(wallet, context)) : null, total_pages: pages }
  },
  walletList: (params, context) => {
    const all = walletsOf(askedQuote(params.required('code'), context))
    return all.slice(0, params.choice('is_all', [0, 1]) ? undefined : 5).map(wallet => ({
      wallet_id: wallet.id, wallet_name: wallet.nameZh || wallet.name, wallet_logo: exchangeLogo(context, wallet.logo),
      wallet_url: `${context.origin}/news-site/wallet/${wallet.id}`, focusnum: wallet.followers,
    }))
  },
}
