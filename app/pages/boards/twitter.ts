/*
 * Makes the Twitter board from the popularity board, by a title and a number.
 */
import { popularity } from './popularity'

export default popularity('Twitter', 2)
