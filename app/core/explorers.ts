import { pageSettings } from './settings'

/** Chain → what stands before an address to make its page in the chain's block explorer. */
export const $addressMap = new Map(pageSettings.explorers)

/** The page of an address in its chain's block explorer. Empty for an unknown chain: an `AppLink` then shows plain text. */
export function explorerLink(chain?: string | null, address?: string | null): string {
  const prefix = $addressMap.get(chain ?? '')
  return prefix && address ? prefix + encodeURIComponent(address) : ''
}

/** The same as a token: some explorers keep another page of it than of its address. */
export const tokenLink: typeof explorerLink = (chain, address) => explorerLink(`${chain} token`, address) || explorerLink(chain, address)
