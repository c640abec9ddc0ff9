/*
 * Builds the sample shop's product types, the templates that a product can start from, and the
 * covers offered for a type. A type holds the names of its figures and a sample row holds their
 * values, so the two are matched purely by position. Covers depend on the type's id and an index,
 * for templates and for the cover choice alike.
 */
import type { Cover, CustomType, ProductTemplate } from '@/api/answers/shop'
import { showing, type MotifName } from '../drawing/motifs'
import { pictureUrl } from '../pictures'
import { pick, times } from '../samples'

/**
 * The names are taken by position. A shorter list leaves the later names undefined, as with
 * `serviceType`, which has only two.
 */
const typeOf = (typeId: number, typeName: string, [main, one, two, other]: string[]): CustomType => ({
  typeId,
  typeName,
  mainIndexName: main,
  secondaryIndexNameOne: one,
  secondaryIndexNameTwo: two,
  otherIndexNameOne: other,
})

export const insuranceType = typeOf(1, '保险', ['险种类型', '保障期限', '参考保费/年', '投保年龄'])
export const estateType = typeOf(2, '房产', ['售价', '国家', '房型', '产权年限'])
const fundType = typeOf(3, '基金', ['近一年收益', '起购金额', '风险等级', '基金经理'])
const trustType = typeOf(4, '信托', ['业绩基准', '产品期限', '起投金额', '付息方式'])
const serviceType = typeOf(5, '服务', ['服务价格', '服务方式'])

/**
 * The ids follow this order from 1, and `typeId - 1` is the row in `coverMotifs` and `coverWords`.
 * A new type needs a row at the same place in both.
 */
export const productTypes = [insuranceType, estateType, fundType, trustType, serviceType]

/** By the type's index. */
const coverMotifs: MotifName[][] = [
  ['shield', 'umbrella', 'savings'],
  ['house'],
  ['chart', 'shares', 'summit'],
  ['bank', 'sailing', 'wallet'],
  ['plan', 'book'],
]

/** Without a title, because the app crops a cover to a square in one place and to a strip in another. */
const coverOf = (typeId: number, index: number) =>
  pictureUrl('cover', showing(pick(pick(coverMotifs, typeId - 1), index), index))

/** The type, the name, the values of the type's figures, and why it is worth recommending. */
const samples: [CustomType, string, string[], string][] = [
  [fundType, '沪深300指数定投组合', ['8.62%', '100元', '中风险', '许文澜'], '费率低、够分散，适合作为第一笔定投。'],
  [serviceType, '家庭财务体检', ['免费', '线上一对一'], '一小时理清收支、负债与保障缺口。'],
  [trustType, '稳盈12个月集合信托', ['4.20%', '12个月', '100万', '按季付息'], '期限适中，适合一年内不用的资金。'],
  [fundType, '稳健固收+组合', ['4.35%', '1000元', '中低风险', '顾承安'], '以债券打底，波动小，拿得住。'],
  [insuranceType, '安享颐年养老年金', ['年金险', '终身', '12000元起', '0-60周岁'], '活多久领多久，给退休多一份工资。'],
  [serviceType, '子女教育金规划', ['299元', '电话沟通'], '按升学路线倒推每年该存多少。'],
  [fundType, '红利低波精选组合', ['11.08%', '500元', '中风险', '沈亦舟'], '分红稳定，震荡市里更从容。'],
  [estateType, '大阪心斋桥精装公寓', ['158万元起', '日本', '一室一厅', '永久'], '步行五分钟到地铁，带租约出售。'],
  [trustType, '家族传承信托', ['按方案约定', '30年', '1000万', '按约定分配'], '让财富按你的意愿传下去。'],
  [insuranceType, '小树苗少儿重疾险', ['重疾险', '30年', '580元起', '0-17周岁'], '少儿高发疾病双倍赔付。'],
]

/**
 * The values must stand in the order of the type's names: for the first sample, '8.62%' goes with
 * '近一年收益' and '许文澜' with '基金经理'. The fourth pair becomes `baseIndex`, which stays empty unless
 * both its name and its value exist.
 */
export const templates = samples.map(([type, templateName, [main, one, two, other], recommendReason], index) => {
  const { typeId, typeName, otherIndexNameOne } = type
  return {
    templateId: index + 1,
    templateName,
    productType: { typeId, typeName },
    cover: coverOf(typeId, index),
    mainIndexName: type.mainIndexName,
    mainIndexValue: main,
    secondaryIndexNameOne: type.secondaryIndexNameOne,
    secondaryIndexValueOne: one,
    secondaryIndexNameTwo: type.secondaryIndexNameTwo,
    secondaryIndexValueTwo: two,
    recommendReason,
    baseIndex: otherIndexNameOne && other ? [{ indexName: otherIndexNameOne, indexValue: other }] : [],
    images: [pictureUrl('cover', 8400 + index, templateName)],
    productDesc: `${recommendReason}\n\n想知道它是否适合你，欢迎随时联系我。`,
  } satisfies ProductTemplate
})

/**
 * In the order of the type ids, like `coverMotifs`.
 */
const coverWords = [
  ['重疾', '养老', '医疗'],
  ['公寓', '别墅', '学区'],
  ['指数', '固收', '定投'],
  ['信托', '传承', '稳盈'],
  ['规划', '体检', '咨询'],
]

export const coversOf = (typeId: number) =>
  times(7, (index): Cover => {
    // Type 3 gets the ids 300 to 306. More than 100 covers would reach into the next type's ids.
    const coverId = typeId * 100 + index
    const word = pick(pick(coverWords, typeId - 1), index)
    return { coverId, cover: coverOf(typeId, index), keywords: [word] }
  })
