/** Colours of a chart's series, in their order. */
export const $chartColorArr = [
  '#4A90E2', '#7DC855', '#F5A622', '#E56651', '#214F94', '#26AE60', '#E67E22', '#7CB5EC', '#F7A35D',
  '#8085E9', '#F15C80', '#E5D354', '#91E8E2', '#2B908F', '#B6C051', '#5BA889', '#0290BF', '#43484D',
] as const
