/*
 * Answers requests for wallet lists that can be narrowed by chain and type, and offers the chains
 * to choose from. The table selects wallets by type and by chain separately, keeps those in both
 * selections, then orders and pages them. The short list for one coin skips these steps and cuts
 * the coin's wallets to five unless all are asked for.
 */
import { countBy, intersection, once } from 'es-toolkit'
import { accountOf } from '../accounts'
import { exchangeLogo } from '../endpoint'
import { coins } from '../market/coins'
import { followerCount, wallets, walletsFollowedBy, walletsOf } from '../market/wallets'
import { askedQuote } from '../rows'
import type { Context, Endpoints, ParamsOf } from '../endpoint'
import type { Wallet } from '../market/wallets'

/**
 * Counted once, at the first row, because it goes through the wallets of all coins.
 */
const coinCounts = once(() => countBy(coins().flatMap(walletsOf), ({ id }) => id))

const walletRow = (wallet: Wallet, context: Context) => ({
  id: wallet.id, name: wallet.name, native_name: wallet.nameZh, logo: exchangeLogo(context, wallet.logo),
  types: wallet.platforms.join(','), chaincount: coinCounts()[wallet.id], defi: wallet.keyStorage, msignature: Number(wallet.hasMultiSignature),
  keystorage: wallet.keyStorage, osource: wallet.openness, defitype: wallet.kind, oservice: wallet.services.length ? wallet.services : [0], score: wallet.score,
})

/** What the wallets of the types from 0 on are. Some apps run in the browser alone. */
const types: ((wallet: Wallet) => boolean)[] = [
  ({ platforms }) => platforms.some(name => ['Android', 'iOS', 'Web'].includes(name)),
  ({ platforms }) => platforms.includes('PC'),
  ({ platforms }) => platforms.includes('Hardware'),
  ({ services }) => services.includes(1),
  ({ services }) => services.includes(2),
]

function ofType(type: number, { token }: Context): Wallet[] {
  // Only this type needs an account, so the token is not looked up for the others.
  if (type === -2) return walletsFollowedBy(accountOf(token))
  // Type -1 has no entry in `types`, so the optional call gives undefined and `??` lets each
  // wallet through. A false from a real test stays false, since `??` replaces only null and
  // undefined.
  return wallets().filter(wallet => types[type]?.(wallet) ?? true)
}

/**
 * A request can state the order in two ways, and `sort` with `orderby` wins over `asc`. Note that
 * `asc` = 1 means best first, as does `orderby` = desc.
 */
function isBestFirst(params: ParamsOf<'newWalletList'>): boolean {
  if (!params.has('sort')) return params.choice('asc', [0, 1]) === 1
  params.choice('sort', ['score'])
  return params.choice('orderby', ['desc', 'asc']) === 'desc'
}

export const walletLists: Endpoints = {
  walletChains: () => coins().filter(({ isToken }) => !isToken).slice(0, 20).map(({ code, symbol }) => ({ key: code, value: symbol })),
  newWalletList: (params, context) => {
    const onChain = params.has('chain') ? walletsOf(askedQuote(params.text('chain'), context)) : wallets()
    // The five tests in `types` make -2 to 4 the accepted values. `intersection` keeps the order
    // of its first list and compares by identity, so the order comes from `ofType` and both lists
    // must hold the same wallet objects.
    const best = intersection(ofType(params.choice('type', [-2, -1, ...types.keys()]), context), onChain)
    const { rows, pages } = params.page(isBestFirst(params) ? best : best.toReversed())
    return { list: rows.length ? rows.map(wallet => walletRow(wallet, context)) : null, total_pages: pages }
  },
  walletList: (params, context) => {
    const all = walletsOf(askedQuote(params.required('code'), context))
    return all.slice(0, params.choice('is_all', [0, 1]) ? undefined : 5).map(wallet => ({
      wallet_id: wallet.id, wallet_name: wallet.name, wallet_logo: exchangeLogo(context, wallet.logo),
      wallet_url: `${context.origin}/news-site/wallet/${wallet.id}`, focusnum: followerCount(wallet),
    }))
  },
}
