/*
 * Generates a catalogue of Hong Kong insurance products and the detail pages for them. itemsOf
 * makes the list entries, and the detail functions derive the rest from an entry's id, so a
 * product shows the same figures each time it is opened. Dividend and critical illness products
 * have their own detail functions with projected values, while hkDetailOf adds fixed terms for the
 * other three types. Comparisons refer to the catalogue's entries through itemsWithIds.
 */
import type {
  CompareRecord,
  CriticalIllnessDetail,
  DividendDetail,
  HkDetail,
  InsureBasic,
  InsureListItem,
} from '@/api/answers/product'
import type { InsureType } from '@/slices/insureTypes'
import { personalMemory } from '../memory'
import { pictureUrl } from '../pictures'
import { pick, scatter, times } from '../samples'

const companies = ['港泰人寿', '维港保险', '寰安国际', '汇宁人寿', '南洋永信']
const series = ['盈丰', '安心', '隽永', '恒悦', '启航', '常青', '裕泽', '守护星', '锦程', '颐年', '睿选', '传世']

/**
 * Ids are consecutive from firstId. The types start 100 apart, so a count above 100 would run into
 * the next type's ids, and lookups go by id alone.
 */
const itemsOf = (insureType: InsureType, firstId: number, count: number, kind: string, isForLife: boolean) =>
  times(count, (index): InsureListItem => {
    const insureId = firstId + index
    // From the thirteenth item on the series names come round again, and the suffix tells those
    // products from the earlier ones. With 12 names, this keeps up to 24 products of a type apart.
    const name = pick(series, insureId) + (index < series.length ? '' : '尊享版')
    // The company id is the company's position plus one, taken from the same index as its name, so
    // the two agree. Spreading false adds nothing, which leaves dividendType off the other types.
    return {
      insureId,
      insureType,
      insureName: `「${name}」${kind}`,
      companyId: 1 + (index % companies.length),
      companyName: pick(companies, index),
      imgLink: pictureUrl('square', insureId, name),
      insureAgeRange: pick(['0-65岁', '15天-70岁', '18-60岁'], index),
      paymentPeriod: isForLife ? pick(['5年/10年', '10年/20年/25年', '趸缴/5年'], index) : '每年续保',
      guaranteedPeriod: isForLife ? pick(['终身', '至100岁'], index) : '1年',
      ...(insureType === 'DIVIDEND' && { dividendType: index % 3 === 2 ? '美式分红' : '英式分红' }),
    }
  })

export const overseasInsurance = [
  ...itemsOf('DIVIDEND', 101, 23, '储蓄分红计划', true),
  ...itemsOf('CRITICAL_ILLNESS', 201, 22, '多重危疾保障', true),
  ...itemsOf('MEDICAL', 301, 7, '环球医疗计划', false),
  ...itemsOf('LIFE', 401, 5, '终身寿险计划', true),
  ...itemsOf('ACCIDENT', 501, 4, '综合意外保障', false),
]

/**
 * Product 105 is in Hong Kong dollars, 101 in US dollars. Both the currency label and the currency
 * code come from this test, so they cannot differ.
 */
const isInHkDollars = ({ insureId }: InsureListItem) => insureId % 5 === 0

const basicOf = (item: InsureListItem): InsureBasic => ({
  ...item,
  policyCurrency: isInHkDollars(item) ? '港币' : '美元',
  notes: {
    readFile: '投保前请仔细阅读产品说明书、保单条款及重要资料声明书。',
    signaturePlace: '投保人须亲自赴香港签署。',
  },
})

function currenciesOf(item: InsureListItem) {
  const currencyType = isInHkDollars(item) ? 'HK_DOLLAR' : 'DOLLAR'
  return { currencyType, prospectusCurrencyType: currencyType }
}

/** A whole amount after some years of growth, in hundredths. */
const grown = (amount: number, rate: number, years: number) => Math.round(amount * (1 + rate) ** years) * 100

export function dividendDetailOf(item: InsureListItem): DividendDetail {
  const { insureId, dividendType } = item
  // The scattered number is in thousandths: 50 means growth of 5% a year.
  const rate = scatter(insureId, 48, 62) / 1000
  // Between six and eight periods, by id: 102 leaves 0 when divided by 3 and stops at year 30,
  // while 101 leaves 2 and goes on to year 50.
  const years = [5, 10, 15, 20, 25, 30, 40, 50].slice(0, 6 + (insureId % 3))
  // At 5% a base of 68,000 is worth 86,787 after five years, which gives a valueE2 of 8,678,700.
  const valuesOf = (amount: number, growth: number) =>
    years.map((year) => ({ yearPeriod: `第${year}年`, valueE2: grown(amount, growth, year) }))
  return {
    basic: basicOf(item),
    ...currenciesOf(item),
    dividendType,
    minAnnualContributions: `${pick([2000, 3000, 5000], insureId)}${basicOf(item).policyCurrency}`,
    newInsuredAge: pick(['15天至60岁', '不超过原受保人年龄'], insureId),
    replaceInsuredOptions: pick(['首个保单周年后可无限次更换', '最多可更换两次'], insureId),
    replaceInsuredProgram: '书面申请，并提交可保利益证明',
    subsequentInsuredOptions: pick(['可预先指定第二受保人', '可指定后续投保人', '不适用'], insureId),
    prospectusContributionPeriod: 5,
    prospectusAnnualPremiumE2: 200,
    prospectusTotalValueReturnPeriod: scatter(insureId, 7, 9),
    prospectusGuaranteedValueReturnPeriod: scatter(insureId, 13, 19),
    totalCashValues: valuesOf(68_000, rate),
    guaranteedValues: valuesOf(62_000, rate / 2),
    totalDeathCompensations: valuesOf(105_000, rate - 0.008),
  }
}

export function criticalIllnessDetailOf(item: InsureListItem): CriticalIllnessDetail {
  const { insureId } = item
  const premium = scatter(insureId, 2300, 3400)
  const paymentPeriod = pick([20, 25, 18], insureId)
  const insuredCriticalNumber = scatter(insureId, 53, 68)
  const rate = scatter(insureId, 38, 50) / 1000
  // The words become part of field names such as surrenderValueFiveYearsE2. Object.entries types
  // them as plain strings, so the compiler does not catch a misspelt one.
  const years = Object.entries({ Five: 5, Ten: 10, Twenty: 20, Thirty: 30, Forty: 40, Fifty: 50 })
  // The surrender value grows from 40% of the premiums paid, and payments stop at the payment
  // period. With a premium of 3,000 over 20 years the base is 6,000 at year 5, and 24,000 from
  // year 20 on.
  const example = years.flatMap(([word, year]) => [
    [`surrenderValue${word}YearsE2`, grown(premium * Math.min(year, paymentPeriod) * 0.4, rate, year)] as const,
    [`deathInsurance${word}YearsE2`, grown(100_000, rate / 2, year)] as const,
  ])
  // The insurance period is counted from the 30-year-old in premiumCase, for whom cover up to age
  // 100 lasts 70 years. A premium of 3,000 over 20 years makes totalPremiumE2 6,000,000.
  return {
    basic: basicOf(item),
    ...currenciesOf(item),
    ...Object.fromEntries(example),
    paymentAgeRange: `10年（0-65岁）、${paymentPeriod}年（0-50岁）`,
    policyBackStage: pick([6, 0, 3], insureId),
    miniSumInsured: '1.5万',
    maxSumInsured: pick(['150万', '100万', '视核保结果而定'], insureId),
    premiumExemption: '确诊严重疾病后豁免余下保费',
    prepaymentPremium: pick(['按比例调低', '维持不变'], insureId),
    insuredCriticalNumber,
    insuredCriticalNumberStr: `${insuredCriticalNumber}种`,
    insuredNotCriticalNumber: scatter(insureId + 7, 38, 66),
    upgradeSupport: pick(['首10年额外50%保额', '首15年额外35%保额'], insureId),
    multipleDiseaseRights: pick(['癌症最多赔付3次，心脏病及中风各2次', '不同组别的疾病最多赔付5次'], insureId),
    multipleIndemnity: '每次赔付基本保额的100%',
    heartDiseaseWaitingPeriod: '1年',
    cancerWaitingPeriod: pick(['3年', '2年'], insureId),
    newCancerWaitingPeriod: '1年',
    additional: pick(['良性肿瘤切除保障', '深切治疗保障', '儿童疾病保障'], insureId),
    maxInsuranceAmountE2: scatter(insureId, 5, 9) * 10_000,
    premiumCase: '30岁非吸烟男性，保额10万',
    paymentPeriod,
    insurancePeriod: item.guaranteedPeriod === '终身' ? 90 : 70,
    apiE2: premium * 100,
    totalPremiumE2: premium * paymentPeriod * 100,
  }
}

/**
 * Dividend and critical illness products have no entry. hkDetailOf then spreads undefined, which
 * adds no fields.
 */
const termsOf: Partial<Record<InsureType, Omit<HkDetail, 'basic'>>> = {
  MEDICAL: {
    medical: {
      continuity: '保证终身续保',
      guaranteedPlan: '亚洲、环球（美国除外）、环球',
      maxLimit: '每年250万，终身700万',
      paymentsAnnualOption: '0、2000或5000',
      guaranteedRange: '住院、手术、癌症治疗及出院后的门诊费用全数赔付',
    },
  },
  LIFE: { life: { premiumStructure: '均衡保费', minInsureAmount: '5万', otherGuaranteed: '末期疾病可预支身故赔偿' } },
  ACCIDENT: {
    accident: { minInsureAmount: '3万', maxInsureAmount: '100万', otherGuaranteed: '乘坐公共交通工具时双倍赔偿' },
  },
}

export const hkDetailOf = (item: InsureListItem): HkDetail => ({
  basic: {
    ...basicOf(item),
    attList: ['产品说明书', '保单条款'].map((name) => ({ name, link: pictureUrl('poster', item.insureId, name) })),
  },
  ...termsOf[item.insureType],
})

/**
 * Keeps the order of the ids given, takes them as numbers or strings, and drops those that match
 * no product.
 */
export const itemsWithIds = (ids: readonly (number | string)[]) =>
  ids.flatMap((id) => overseasInsurance.find(({ insureId }) => insureId === Number(id)) ?? [])

/** A person's comparisons, newest first. */
export const comparisons = personalMemory(
  (): CompareRecord[] => [
    { recordId: 2, insureType: 'CRITICAL_ILLNESS', insureList: itemsWithIds([201, 202, 205]) },
    { recordId: 1, insureType: 'DIVIDEND', insureList: itemsWithIds([101, 102]) },
  ],
  () => [],
)
