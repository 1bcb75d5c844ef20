/*
 * Coins by their Reddit followers; 1 is the service's number for it.
 */
import { popularity } from './popularity'

export default popularity('Reddit', 1)
