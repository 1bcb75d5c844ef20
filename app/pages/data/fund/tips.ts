// What the question marks explain, where more than one of them says it.
export const tips = {
  held: '持仓量=已发行份额数 * 单位份额持仓量',
  cost: '预估持仓成本的计算规则：灰度当日增持的币种数量*增持当日的币种价格=当日持仓成本，累加所有增持日期的持仓成本，即为历史总持仓成本。该数据为预估数据，仅供参考。',
  secondaryMarket: '每个产品的基金份额将以股票的形式在二级市场上流通，即OTCQX美国场外交易市场。另，投资者持有的基金份额必须锁定一段时间才能在二级市场上买卖。',
}
