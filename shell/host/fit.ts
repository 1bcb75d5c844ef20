import type { WindowOptions } from '../host'

type Sizes = Pick<WindowOptions, 'width' | 'height' | 'minWidth' | 'minHeight'>

/**
 * The sizes of a window on a screen with so much room. On one that is narrower than the page, the page shows smaller:
 * it draws the window's buttons itself, and they must stay within reach.
 */
export const fitted = ({ width, height, minWidth, minHeight }: Sizes, room: { width: number, height: number }) => ({
  width: Math.min(width, room.width),
  height: Math.min(height, room.height),
  minWidth: Math.min(minWidth, room.width),
  minHeight: Math.min(minHeight, room.height),
  zoomFactor: Math.min(1, room.width / minWidth),
})
