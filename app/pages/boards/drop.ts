/*
 * Sets up the 跌幅排行榜 board by giving movers its three settings.
 */
import { movers } from './movers'

export default movers('跌幅排行榜', 0, 'hot_drop')
