/** Exchanges with a known place: code, name, Chinese name, share of all trading (the others fade out behind them), country and what it trades besides coins. */
export type ExchangeRow = [code: string, name: string, nameZh: string, weight: number, country: string, year: number]

export const knownExchanges: ExchangeRow[] = [
  ['binance', 'Binance', '币安', 100, '马耳他', 2017],
  ['okex', 'OKEx', '欧易', 52, '塞舌尔', 2014],
  ['huobipro', 'Huobi Global', '火币全球站', 41, '塞舌尔', 2013],
  ['bitmex', 'BitMEX', '', 9, '塞舌尔', 2014],
]

/** The other exchanges are named by putting these together. */
export const exchangeOpenings = [['Bit', '比特'], ['Coin', '币'], ['Nova', '诺瓦'], ['Sino', '华'], ['Orion', '猎户'], ['Delta', '三角洲'], ['Lumen', '流明'],
  ['Atlas', '阿特拉斯'], ['Polar', '极地'], ['Terra', '大地'], ['Jade', '翡翠'], ['Harbor', '海港'], ['Summit', '峰会'], ['Vector', '矢量'], ['Zenith', '天顶']] as const
export const exchangeEndings = [['Bay', '湾'], ['Trade', '交易'], ['Market', '市场'], ['Dock', '码头'], ['X', ''], ['One', '一号'], ['Gate', '之门'], ['Hub', '中心']] as const
export const countries = ['新加坡', '塞舌尔', '香港', '日本', '韩国', '美国', '英国', '瑞士', '爱沙尼亚', '开曼群岛', '德国', '澳大利亚'] as const
