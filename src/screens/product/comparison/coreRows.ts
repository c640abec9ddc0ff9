// The figures that the core comparison weighs against each other.
import type { CriticalIllnessDetail } from '@/api/answers/product'
import { formatMoneyShort } from '@/components/format/money'
import { placeCurrency } from './currency'
import { formatBackdating, orAbsent } from './tableRows'

type Figure = number | null | undefined

export interface CoreRow {
  readonly title: string
  readonly texts: readonly [left: string, right: string]
  /** In percent of the whole track, of which each side has half. */
  readonly bars: readonly [left: number, right: number]
}

const NO_BARS = [0, 0] as const
const HALF = 50

/** The greater figure fills its half. A missing figure counts as 1, and `null` as 0. */
export function barsOf(leftFigure: Figure = 1, rightFigure: Figure = 1): CoreRow['bars'] {
  const left = leftFigure ?? 0
  const right = rightFigure ?? 0
  if (left === right) return [HALF, HALF]
  const widthOf = (figure: number) => Number(((figure / Math.max(left, right)) * HALF).toFixed(2))
  return [widthOf(left), widthOf(right)]
}

export function coreRowsOf(left: CriticalIllnessDetail, right: CriticalIllnessDetail): CoreRow[] {
  const currency = placeCurrency([left.currencyType, right.currencyType])

  function rowOf(
    title: string,
    figureOf: (product: CriticalIllnessDetail) => Figure,
    textOf = (product: CriticalIllnessDetail) => orAbsent(figureOf(product)),
  ): CoreRow {
    return { title, texts: [textOf(left), textOf(right)], bars: barsOf(figureOf(left), figureOf(right)) }
  }

  function premiumRow(title: string, field: 'apiE2' | 'totalPremiumE2') {
    const row = rowOf(
      currency.inTitle ? `${title}/${currency.inTitle}` : title,
      (product) => product[field],
      (product) => formatMoneyShort(product[field] ?? 0) + currency.afterAmount(product.currencyType),
    )
    // The bars would weigh one currency against another as if they were worth the same.
    return currency.isMixed ? { ...row, bars: NO_BARS } : row
  }

  const backdating = rowOf(
    '保单追溯期',
    (product) => product.policyBackStage,
    (product) => formatBackdating(product.policyBackStage),
  )

  return [
    left.policyBackStage || right.policyBackStage ? backdating : { ...backdating, bars: NO_BARS },
    rowOf(
      '保障年期',
      (product) => product.insurancePeriod,
      (product) => orAbsent(product.basic.guaranteedPeriod),
    ),
    rowOf('受保严重疾病数目', (product) => product.insuredCriticalNumber),
    rowOf('受保非严重疾病数目', (product) => product.insuredNotCriticalNumber),
    rowOf(
      '最高赔偿金额\n（连基本计划）',
      (product) => product.maxInsuranceAmountE2,
      (product) => `${formatMoneyShort(product.maxInsuranceAmountE2 ?? 0)}%`,
    ),
    rowOf('保费缴费年期(年)', (product) => product.paymentPeriod),
    premiumRow('年度化保费', 'apiE2'),
    premiumRow('总保费', 'totalPremiumE2'),
  ]
}
