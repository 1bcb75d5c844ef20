/** What can be drawn on a chart: the library's name of the mark, its icon, and what we call it. */
export const graphicMarks = [
  { mark: 'horizontalStraightLine', icon: 'horizontal-straight-line', text: '水平直线' },
  { mark: 'horizontalRayLine', icon: 'horizontal-ray-line', text: '水平射线' },
  { mark: 'horizontalSegment', icon: 'horizontal-segment-line', text: '水平线段' },
  { mark: 'priceLine', icon: 'price-line', text: '价格线' },
  { mark: 'verticalStraightLine', icon: 'vertical-straight-line', text: '垂直直线' },
  { mark: 'verticalRayLine', icon: 'vertical-ray-line', text: '垂直射线' },
  { mark: 'verticalSegment', icon: 'vertical-segment-line', text: '垂直线段' },
  { mark: 'straightLine', icon: 'straight-line', text: '直线' },
  { mark: 'rayLine', icon: 'ray-line', text: '射线' },
  { mark: 'segment', icon: 'segment-line', text: '线段' },
  { mark: 'parallelStraightLine', icon: 'parallel-straight-line', text: '平行直线' },
  { mark: 'priceChannelLine', icon: 'price-channel-line', text: '价格通道线' },
  { mark: 'fibonacciLine', icon: 'fibonacci-line', text: '斐波那契回调' },
] as const
