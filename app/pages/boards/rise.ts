/*
 * The coins that rose most; the 1 asks for risers.
 */
import { movers } from './movers'

export default movers('涨幅排行榜', 1, 'hot_rise')
