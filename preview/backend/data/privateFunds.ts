/*
 * Turns a table of eight funds into private fund records with reservation windows. The status in
 * each row also decides when its window opens, and the remaining figures are derived from the
 * row's index.
 */
import type { PrivateFund } from '@/api/answers/product'
import { daysAgo, pick, scatter } from '../samples'

/**
 * `as const` keeps the third column, the status, as a literal type, so that it can index `began`.
 */
const funds = [
  ['澜舟价值精选1号', '股票多头', '1', '深耕消费与制造，精选长期赢家'],
  ['启元量化对冲3号', '市场中性', '1', '对冲市场波动，追求稳定的超额收益'],
  ['青禾稳进债券2号', '债券策略', '1', '以高等级信用债打底，严控回撤'],
  ['恒岳中证500增强', '指数增强', '2', '紧跟指数，多因子模型力争超越'],
  ['瑞峰全天候配置', '宏观策略', '2', '股债商品均衡配置，穿越经济周期'],
  ['澜舟科技成长5号', '股票多头', '1', '聚焦硬科技，分享产业升级的红利'],
  ['启元趋势CTA1号', '管理期货', '3', '与股债低相关，组合里的减震器'],
  ['恒岳臻选FOF', '组合基金', '3', '一次配齐多家管理人'],
] as const

/** How many days ago the reservations began. They last a fortnight. */
const began = { '1': 4, '2': -3, '3': 30 }

/**
 * A function, so that the windows are worked out anew at each call. Status '1' opened 4 days ago
 * and closes in 10, '2' opens in 3 days and closes in 17, and '3' closed 16 days ago.
 */
export const privateFunds = () =>
  funds.map(([name, strategy, reserveStatus, marketingCopy], index): PrivateFund => ({
    productId: `SM${2001 + index}`,
    productName: `${name}私募证券投资基金`,
    reserveId: `R${3001 + index}`,
    reserveName: name,
    reserveStatus,
    reserveStartTime: daysAgo(began[reserveStatus]) * 1000,
    reserveEndTime: daysAgo(began[reserveStatus] - 14) * 1000,
    reserveMinAmount: pick(['100', '100', '300'], index),
    marketingLabel: pick(['1', '2', '', '4', '8', '16'], index),
    marketingCopy,
    productRiskLevel: pick(['中高风险', '中风险', '中低风险'], index),
    legalStructure: index % 3 === 2 ? 'mjfs_4' : 'mjfs_1',
    productSecondTagName: strategy,
    productThirdTagName: pick(['按月开放', '按季开放'], index),
    annualProfitEst: (scatter(index, 480, 2260) / 100).toFixed(2),
    stageProfitType: pick(['近一年收益', '成立以来年化'], index),
    accumulateNetValue: (scatter(index, 10_500, 21_000) / 10_000).toFixed(4),
  }))
