/*
 * Generates domestic insurance products of four kinds, their detail answers, and a few policies
 * sold to sample clients. `productsOf` expands a row of `domesticKinds` into products with
 * consecutive ids, and `domesticInsurance` joins the results into one list. The policies are
 * computed from that list at each call, so their names, premiums and terms agree with the
 * products.
 */
import type { DomesticDetail, DomesticInsure, Policy } from '@/api/answers/product'
import { pictureUrl } from '../pictures'
import { ORIGIN, pick, scatter, times } from '../samples'
import { clients } from './people'

const companies = ['华岳人寿', '安澜健康', '同舟财险', '嘉宁人寿']
/**
 * Names are picked by product id, so thirteen consecutive ids get thirteen different names. A kind
 * with more products than there are names here would repeat some.
 */
const series = [
  '康宁保',
  '小青松',
  '乐无忧',
  '金盾',
  '满天星',
  '守护家',
  '福满堂',
  '长相伴',
  '向日葵',
  '安康年',
  '新起点',
  '如意行',
  '大树',
]

/**
 * Premiums are in whole yuan, and each is the lower bound for its kind. Each kind's ids start a
 * hundred after those of the kind before, which leaves room for a count of up to 100.
 */
export const domesticKinds = {
  CRITICAL_ILLNESS: { name: '重疾险', count: 13, premium: 2800, desc: '120种重疾确诊即赔，轻症中症多次赔付' },
  MEDICAL: { name: '医疗险', count: 8, premium: 160, desc: '住院费用不限社保，含重疾绿色通道' },
  LIFE: { name: '人寿险', count: 6, premium: 620, desc: '健康告知宽松，给家庭支柱的高额保障' },
  ACCIDENT: { name: '意外险', count: 5, premium: 68, desc: '意外医疗零免赔，交通意外额外赔付' },
} as const

type Kind = keyof typeof domesticKinds

export type SampleDomestic = DomesticInsure & { basic: { insureType: Kind }; minPremiumE2: number }

function productsOf(insureType: Kind, firstId: number) {
  const { name, count, premium, desc } = domesticKinds[insureType]
  // The premium decides the terms: critical illness (2800) and life (620) are paid over many
  // years, while medical (160) and accident (68) are paid at once and last one year. Moving a
  // premium across 500 therefore changes the payment and cover periods too.
  const isLongTerm = premium > 500
  return times(count, (index): SampleDomestic => {
    const insureId = firstId + index
    // The company's id and name both follow the index, so they stay paired: index 0 and index 4
    // both give company 11 and the first name. The premium is drawn between one and two times the
    // base, then multiplied by 100 to give hundredths of a yuan.
    return {
      basic: {
        insureId,
        insureType,
        insureName: pick(series, insureId) + name,
        companyId: 11 + (index % companies.length),
        companyName: pick(companies, index),
        insureAge: pick(['28天-55周岁', '18-60周岁'], index),
      },
      minPremiumE2: scatter(insureId, premium, premium * 2) * 100,
      desc,
      imageUrl: pictureUrl('square', insureId, pick(series, insureId)),
      paymentPeriod: isLongTerm ? '10年/20年/30年' : '一次缴清',
      guaranteedPeriod: isLongTerm ? pick(['终身', '至70周岁'], index) : '1年',
      baseAmount: pick(['50万', '100万', '30万'], index),
      commission: { firstYearReferralFeeE2: scatter(insureId, 15, 40) * 100, secondYearReferralFeeE2: 500 },
    }
  })
}

export const domesticInsurance = [
  ...productsOf('CRITICAL_ILLNESS', 1101),
  ...productsOf('MEDICAL', 1201),
  ...productsOf('LIFE', 1301),
  ...productsOf('ACCIDENT', 1401),
]

/**
 * Accident products have their plan switched off, yet the plan's link and titles are filled in for
 * them as well. A client has to look at `openPlanState`, not at whether the link is there.
 */
export const domesticDetailOf = ({ basic, desc, imageUrl }: DomesticInsure): DomesticDetail => ({
  basic,
  detailUrl: `${ORIGIN}/pages/insure/detail?insureId=${basic.insureId}`,
  shareTitle: basic.insureName,
  shareSubTitle: desc,
  shareImageUrl: imageUrl,
  openPlanState: basic.insureType === 'ACCIDENT' ? 'OPEN_STATE_OFF' : 'OPEN_STATE_ON',
  generatePlanUrl: `${ORIGIN}/pages/insure/plan?insureId=${basic.insureId}`,
  planShareTitle: `${basic.insureName}计划书`,
  planShareSubTitle: '为你量身定制的保障方案',
  planShareImageUrl: imageUrl,
})

export const policies = () =>
  times(6, (index): Policy => {
    // Steps of five through the 32 products give three critical illness policies, two medical and
    // one life.
    const { basic, minPremiumE2, guaranteedPeriod } = pick(domesticInsurance, index * 5)
    // One-year cover is already paid in full, so no years remain. Otherwise the years fall with
    // the index: 19 for the first policy, 14 for the sixth.
    return {
      policyNo: `P86${scatter(index, 1_000_000, 9_999_999)}`,
      customerName: pick(clients(), index).nickname,
      insureName: basic.insureName,
      premium: `${minPremiumE2 / 100}元`,
      remainderPaymentPeriod: guaranteedPeriod === '1年' ? '0年' : `${19 - index}年`,
      ensuredPeriod: guaranteedPeriod,
      state: pick(['已生效', '已生效', '犹豫期', '待续费', '已生效', '已失效'], index),
    }
  })
