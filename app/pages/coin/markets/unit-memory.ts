// Options have no price of an exchange's own, so they remember their currency apart from the other lists.
import { ETF, OPTIONS, type MarketKind } from '@/components/pairs/pair'
import { localStore } from '@/core/storage'
import { isUnitCode, type UnitCode } from '@/core/units'
import { useDisplay } from '@/store'

const keyOf = (kind: MarketKind) => kind === OPTIONS ? 'optionsPairUnit' : 'normalPairUnit'

export function rememberUnit(kind: MarketKind, unit: UnitCode) {
  if (kind !== ETF || unit !== 'local') localStore.setItem(keyOf(kind), unit)
}

/** Goes back to the currency that was last picked for a kind of market. */
export function restoreUnit(kind: MarketKind) {
  const display = useDisplay()
  const unit = localStore.getItem(keyOf(kind))
  if (isUnitCode(unit)) display.setPairUnit(unit)
  else if (kind === OPTIONS && display.pairChoice === 'local') display.setPairUnit('usd')
}
