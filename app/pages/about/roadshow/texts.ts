/**
 * Holds the Chinese copy of the roadshow page as plain data: the paragraphs of a letter, its
 * closing lines and four figures.
 */
export const letter = [
  '2018年，是区块链行业难忘的一年。比特币从上一个冬天19000美元以上的高点一路回落，12月一度只剩3000美元出头。有人黯然离场，有人默默坚守，一根根K线背后，是许多个不眠之夜。',
  '这一年，交易所之间的竞争空前激烈，新的平台和新的玩法轮番登场，比流量，比费率，最后比的还是信任。代币发行从年初的一拥而上走到年末的门庭冷落，潮水退去，大家才看清谁只是在讲故事，谁真的在做事。',
  '转眼就是2019年。寒冬里，写代码的人还在写代码，做社区的人还在做社区。我们相信，行业的下一程，要靠各个城市里这些认真做事的人。隔着屏幕相识了这么久，是时候见上一面了。',
]

export const closingLines = ['2018，Marlitovex陪你看过涨跌起落；', '2019，Marlitovex想走到你的身边，', '听你的故事，聊我们共同的未来。', '所以，我们想……']

/**
 * 万 is ten thousand, so a count of 10 with it means 100,000. Each caption repeats count and unit
 * in its own words, so change them together.
 */
export const figures = [
  { icon: 'ic_roadshow_cities', count: 100, unit: '座', caption: '100座城市进行宣讲' },
  { icon: 'ic_roadshow_events', count: 100, unit: '场', caption: '100场精心准备的活动' },
  { icon: 'ic_roadshow_guests', count: 10, unit: '万', caption: '10万人的节点参与' },
  { icon: 'ic_roadshow_reach', count: 100, unit: '万', caption: '100万人链接互动' },
]
