/*
 * Serves the DeFi overview: ranked lockup lists per chain, worth figures, trends, past events and
 * gas costs. The three list requests differ in their chain parameter and share lockupList, which
 * filters, builds, sorts and cuts the rows. Trends take their times from defiDays and turn each
 * into a lockup point or a lending point. The logo and day helpers are exported, so other
 * endpoints use the same dates and pictures.
 */
import { sumBy } from 'es-toolkit'
import { coinLogo, exchangeLogo } from '../endpoint'
import { quotesAt } from '../market/coin-quotes'
import { ALL, categories, chainLockedAt, DEFI_SINCE, lenders, lentAt, lockedAt, projectsOn } from '../market/defi'
import { defiHistory } from '../market/defi-history'
import { gasAt } from '../market/ether'
import { between, swell } from '../market/noise'
import { change, percent } from '../market/prices'
import { dateText, DAY, lastDays, midnight } from '../market/time'
import { askedQuote } from '../rows'
import type { ChainNumber, LendingPoint, LockupPoint } from '../../app/core/api/defi'
import type { Context, Endpoints } from '../endpoint'
import type { DefiProject } from '../market/defi'
import type { Params } from '../params'

export const projectLogo = ({ isExchange, logo }: DefiProject, context: Context) => (isExchange ? exchangeLogo : coinLogo)(context, logo)

function lockupRow(project: DefiProject, context: Context) {
  const { code, name, seed, chain, category, isExchange } = project
  const { now } = context
  const volume = lockedAt(project, now)
  // Both activity figures derive from the locked value, so they move with it. With 1,000,000
  // locked and a draw of 0.1, dealvolume is 100,000; a second draw of 1,000 per address then gives
  // 100 addresses.
  const dealvolume = Math.round(volume * between(0.01, 0.3, seed, 3))
  return {
    code, name, logo: projectLogo(project, context), typename: isExchange && chain === 3 ? '' : categories[category],
    volume, changerate: change(lockedAt(project, now - DAY), volume), percentage: percent(volume / chainLockedAt(chain, now)),
    dealvolume, address: Math.round(dealvolume / between(400, 3000, seed, 4)),
  }
}

function lockupList(chain: ChainNumber, params: Params<'typeid' | 'per_page'>, context: Context) {
  // Object.entries turns the numeric keys into strings, so they are converted back before being
  // compared with a project's category. The same list serves as the menu in the answer and as the
  // set of accepted ids.
  const lockuptype = Object.entries(categories).map(([id, typename]) => ({ typeid: Number(id), typename }))
  const chosen = params.choice('typeid', lockuptype.map(({ typeid }) => typeid))
  // Sorting comes before the cut, so per_page keeps the projects with the most locked.
  const lockupitem = projectsOn(chain).filter(({ category }) => chosen === ALL || category === chosen).map(project => lockupRow(project, context))
    .sort((one, other) => other.volume - one.volume).slice(0, params.count('per_page', 20))
  return { list: lockupitem.length ? [{ lockuptype, lockupitem }] : [] }
}

/**
 * Spans count the present moment as one point: '1month' asks for 29 earlier noons and adds now.
 * The 9999 days of 'all' are bounded by DEFI_SINCE.
 */
const spans = { '1month': 30, '3month': 90, '1year': 365, 'all': 9999 }

/** Noon in Greenwich of each former day of a period, then this moment. */
export const defiDays = (params: Params<'datetype'>, now: number) =>
  [...lastDays(spans[params.choice('datetype', ['1month', '3month', '1year', 'all'])] - 1, midnight(now, 0) - DAY / 2, DEFI_SINCE), now]

/**
 * An event's title appears only if its time equals the point's time to the second, which ties the
 * history to the noons that defiDays produces.
 */
const lockupPoint = (time: number): LockupPoint =>
  [time, chainLockedAt(0, time), 0, 0, 0, defiHistory.find(event => event.type === 1 && event.time === time)?.title ?? '']

/**
 * The caller passes lentAt or lockedAt, so one function yields both loans and deposits in the same
 * shape.
 */
function lendingPoint(time: number, valueAt: typeof lentAt): LendingPoint {
  const data = lenders().map(lender => [lender.code, lender.name, valueAt(lender, time)] as const)
  return { time, data, volume: sumBy(data, ([, , value]) => value) }
}

/** The work of a usual transaction. */
const GAS_USED = 96_000

export const defi: Endpoints = {
  newLockupList_eth: (params, context) => lockupList(params.choice('defitype', [0]), params, context),
  newHeBscLockupList: (params, context) => lockupList(params.choice('defiType', [1, 2, 3]), params, context),
  newLockupList: (params, context) => lockupList(params.choice('defitype', [0, 1, 2, 3], 0), params, context),
  defiWorth: (params, { now }) => {
    const shareOf = (value: number) => percent(value / sumBy(quotesAt(now), quote => quote.value))
    // Type 2 answers with three items, type 3 with four: the latter puts loans between the
    // deposits and their share.
    if (params.choice('type', [2, 3]) === 2) return [now, chainLockedAt(0, now), shareOf(chainLockedAt(0, now))]
    const deposits = lendingPoint(now, lockedAt).volume
    return [now, deposits, lendingPoint(now, lentAt).volume, shareOf(deposits)]
  },
  defiWorthTrend: (params, { now }) => {
    const type = params.choice('type', [0, 1, 2])
    // Type 2 gives lockups, 1 gives deposits with lenders and 0 gives loans.
    return defiDays(params, now).map(time => type === 2 ? lockupPoint(time) : lendingPoint(time, type ? lockedAt : lentAt))
  },
  defiWorthHistory: params => defiHistory.filter(({ time }) => dateText(time).startsWith(params.text('year'))),
  // A coin's position in the list is its defitype. At a swell of 0, a gas price of 5 gives 5 *
  // 96,000 / 1e9 = 0.00048 of the coin.
  defigas: (_, context) => ({
    defi: ([['ethereum', gasAt(context.now)], ['ht', 2.25], ['binance-coin', 5], ['okb', 0.1]] as const).map(([coin, gas], defitype) => ({
      defitype, gas, gasprice: gas * GAS_USED * (1 + 0.2 * swell(defitype, context.now / 60)) / 1e9, lastusdt: askedQuote(coin, context).price,
    })),
  }),
}
