import { uniq } from 'es-toolkit'
import { exchangeLogo } from '../endpoint'
import { discloses, fundsAt, isDex, labelsOf, rankOf, reserveOf, riskOf, spotPairsAt } from '../market/exchange-facts'
import { askedExchange } from '../rows'
import type { Endpoints } from '../endpoint'

export const exchange: Endpoints = {
  exchangeInfo: (params, context) => {
    const house = askedExchange(params.required('code'), context)
    const labels = labelsOf(house)
    return {
      platform: house.code, platform_name: house.name, platform_native_name: house.nameZh, logo: exchangeLogo(context, house.logo),
      desc: `<p>${house.name}成立于${house.year}年。</p>`, country: house.country,
      rank: rankOf(house), tarvolin: house.grade, hotindex: house.popularity, risk_level: riskOf(house), dexstate: isDex(house),
      volume_day_usd: house.volume, exchange_changerate: house.change, assets: house.assets, riskreserve: reserveOf(house),
      codenum: uniq(spotPairsAt(house).map(pair => pair.coin)).length, pairnum: house.pairCount,
      labels_id: labels.join(), supportfutures: labels.includes('futures'), supportoptions: labels.includes('option'),
      supportetf: fundsAt(house).length > 0, show_asset: discloses(house), assetshow: isDex(house),
    }
  },
}
