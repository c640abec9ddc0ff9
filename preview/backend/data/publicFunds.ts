/*
 * Turns a table of six funds into public fund records once, when the module loads.
 */
import type { PublicFund } from '@/api/answers/product'
import { pick } from '../samples'

/**
 * The change is kept as text, so that '11.20' keeps its last zero and '-3.65' its sign.
 */
const funds = [
  ['澜舟消费精选混合', '长跑健将，深耕大消费', '混合型', '偏股', '26.48', '中高风险'],
  ['青禾稳健债券A', '闲钱理财的安心之选', '债券型', '纯债', '4.12', '中低风险'],
  ['恒岳医疗健康股票', '低位布局医药龙头', '股票型', '行业', '-3.65', '高风险'],
  ['启元沪深300指数', '一键买入核心资产', '指数型', '宽基', '11.20', '中高风险'],
  ['瑞峰科技创新混合', '把握产业升级的机会', '混合型', '灵活', '18.73', '中高风险'],
  ['青禾双利债券C', '固收打底，股票增强', '债券型', '二级债', '6.05', '中风险'],
] as const

/**
 * The ids step by 37 from 005801 to 005986. The fixed '00' gives six digits only while the number
 * has four.
 */
export const publicFunds = funds.map(([shortName, description, categoryL2, categoryL3, change, risk], index) => ({
  fundId: `00${5801 + index * 37}`,
  shortName,
  description,
  rate: `${change}%`,
  rateTxt: '近一年涨跌幅',
  categoryL2,
  categoryL3,
  tminvalue: pick([10, 1000, 100], index),
  fundRiskLevelTxt: risk,
})) satisfies PublicFund[]
