/*
 * Coins by their Facebook followers; 3 is the service's number for it.
 */
import { popularity } from './popularity'

export default popularity('Facebook', 3)
