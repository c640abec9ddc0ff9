// What the detailed table compares, and the text of each cell. The screen and the saved picture show the same.
import type { CriticalIllnessDetail, DividendDetail, ExampleYears } from '@/api/answers/product'
import { formatMoneyShort } from '@/components/format/money'
import { rowsOf } from '@/store/merge'
import { currencyLabel, placeCurrency } from './currency'

/** The names of the groups, with which the keys of their rows begin. */
export const ModuleName = {
  predict: 'predict',
  totalCashValues: 'totalCashValues',
  guaranteedValues: 'guaranteedValues',
  totalDeathCompensations: 'totalDeathCompensations',
  basicInfo: 'basicInfo',
  surrender: 'surrender',
} as const

/**
 * The key is set before any row is hidden, so a row keeps it while others come and go.
 */
export interface TableRow {
  readonly key: string
  readonly title: string
  /** One for each product, in the order in which they were given. */
  readonly cells: readonly string[]
}

export interface TableGroup {
  readonly module: keyof typeof ModuleName
  /** A group without one has no band above its rows. */
  readonly title?: string
  readonly subtitle?: string
  readonly rows: readonly TableRow[]
}

type Value = string | number | null | undefined
/**
 * A row before the products are known: its title, and how to read its cell from one product.
 * `groupOf` applies it to each product.
 */
type RowForm<Product> = readonly [title: string, cellOf: (product: Product) => Value]

const ABSENT = '--'

/**
 * The second part is the middle of a field name: `surrenderValue`, `FiveYears` and `E2` make
 * `surrenderValueFiveYearsE2`.
 */
const Years: readonly (readonly [title: string, ExampleYears])[] = [
  ['5年', 'FiveYears'],
  ['10年', 'TenYears'],
  ['20年', 'TwentyYears'],
  ['30年', 'ThirtyYears'],
  ['40年', 'FortyYears'],
  ['50年', 'FiftyYears'],
]

/**
 * Null, undefined and an empty string become `--`. The number 0 stays, because it is turned into
 * the text `0` before the test.
 */
export const orAbsent = (value: Value) => String(value ?? '') || ABSENT

/**
 * Zero months count as no backdating, just like a missing value; 6 gives `6个月`.
 */
export const formatBackdating = (months: Value) => (months ? `${months}个月` : '不适用')

/**
 * Unlike `formatBackdating`, this keeps a zero: 0 gives `0年`, and only null and undefined give
 * `--`.
 */
const years = (count: Value) => (count == null ? ABSENT : `${count}年`)

/** A value in hundredths, followed by its unit. */
const withUnit = (valueE2: Value, unit: string) => (valueE2 == null ? ABSENT : formatMoneyShort(valueE2) + unit)

/**
 * A zero counts as absent here, whereas `withUnit` alone would write it out. Text that is not a
 * number also ends as `--`, since `Number` makes it NaN.
 */
const amount = (valueE2: Value, label: string) => (Number(valueE2) ? withUnit(valueE2, label) : ABSENT)

/**
 * An empty label adds no brackets, so a title never ends in `()`.
 */
const titleWith = (title: string, label: string) => (label ? `${title}(${label})` : title)

/**
 * Makes one row from each form and one cell from each product. The key is the module and the
 * position of the form, as in `predict0` and `predict1`. So a module may occur only once in a
 * table, and moving a form changes the keys by which rows are hidden. Without products the rows
 * remain, with no cells.
 */
function groupOf<Product>(
  products: readonly Product[],
  heading: Omit<TableGroup, 'rows'>,
  forms: readonly RowForm<Product>[],
): TableGroup {
  const rows = forms.map(([title, cellOf], index) => ({
    key: `${heading.module}${index}`,
    title,
    cells: products.map((product) => orAbsent(cellOf(product))),
  }))
  return { ...heading, rows }
}

export function dividendGroups(products: readonly DividendDetail[]): TableGroup[] {
  const currency = placeCurrency(products.map(({ prospectusCurrencyType }) => prospectusCurrencyType))
  // The subtitle takes period and premium from the first product alone. Without products the
  // period reads `--`.
  const period = orAbsent(products[0]?.prospectusContributionPeriod)
  const premium = formatMoneyShort(products[0]?.prospectusAnnualPremiumE2)
  const subtitle = `对比基准为缴费年期${period}年，年缴保费${premium}万${currency.inTitle}`

  /** The longest list gives the rows their titles, and every list is read by position. */
  function valuesByYear(module: 'totalCashValues' | 'guaranteedValues' | 'totalDeathCompensations', title: string) {
    const lists = products.map((product) => rowsOf(product[module]))
    // On a tie the earlier list is kept: of lengths 5, 7 and 7 the second list gives the titles.
    // Without products the start value leaves no rows at all.
    const longest = lists.reduce((held, list) => (list.length > held.length ? list : held), [])
    // The position decides, not the year. A cell stands under the right title only if the lists
    // run through the same years in the same order. A product whose list is shorter gets `--` in
    // the remaining rows.
    const forms = longest.map(({ yearPeriod }, index): RowForm<DividendDetail> => [
      yearPeriod,
      (product) => amount(product[module]?.[index]?.valueE2, currency.afterAmount(product.prospectusCurrencyType)),
    ])
    return groupOf(products, { module, title: titleWith(title, currency.inTitle) }, forms)
  }

  return [
    groupOf(products, { module: ModuleName.predict, title: '保费演算：', subtitle }, [
      ['预计回本时间', (product) => years(product.prospectusTotalValueReturnPeriod)],
      ['保证回本时间', (product) => years(product.prospectusGuaranteedValueReturnPeriod)],
    ]),
    valuesByYear(ModuleName.totalCashValues, '总现金价值'),
    valuesByYear(ModuleName.guaranteedValues, '保证价值'),
    valuesByYear(ModuleName.totalDeathCompensations, '总身故赔偿'),
    groupOf(products, { module: ModuleName.basicInfo, title: '基本信息' }, [
      ['保险公司', (product) => product.basic.companyName],
      ['最低年缴保费', (product) => product.minAnnualContributions],
      ['新受保人年龄', (product) => product.newInsuredAge],
      ['更换受保人选项', (product) => product.replaceInsuredOptions],
      ['更换受保人程序', (product) => product.replaceInsuredProgram],
      ['后续受保人/投保人选项', (product) => product.subsequentInsuredOptions],
    ]),
  ]
}

/**
 * The order here is the order on screen and also sets the keys. Two rows have the title 受保严重疾病数目
 * but read different fields; their keys `basicInfo8` and `basicInfo12` keep them apart.
 */
const criticalIllnessTerms: readonly RowForm<CriticalIllnessDetail>[] = [
  ['保险公司', (product) => product.basic.companyName],
  ['保费缴费年期/投保年龄', (product) => product.paymentAgeRange],
  ['保单追溯期', (product) => formatBackdating(product.policyBackStage)],
  ['保障年期', (product) => product.basic.guaranteedPeriod],
  ['最低投保额', (product) => product.miniSumInsured],
  ['最高投保额', (product) => product.maxSumInsured],
  ['保费豁免保障', (product) => product.premiumExemption],
  ['预支赔偿后保费', (product) => product.prepaymentPremium],
  ['受保严重疾病数目', (product) => product.insuredCriticalNumber],
  ['受保非严重疾病数目', (product) => product.insuredNotCriticalNumber],
  ['额外升级保障', (product) => product.upgradeSupport],
  ['多重危疾权益', (product) => product.multipleDiseaseRights],
  ['受保严重疾病数目', (product) => product.insuredCriticalNumberStr],
  ['最高赔偿金额（连基本计划）', (product) => withUnit(product.maxInsuranceAmountE2, '%')],
  ['心脏病及中风等候期', (product) => product.heartDiseaseWaitingPeriod],
  ['癌症(持续/复发/转移)等候期', (product) => product.cancerWaitingPeriod],
  ['新癌症等候期', (product) => product.newCancerWaitingPeriod],
  ['多重赔偿保障', (product) => product.multipleIndemnity],
  ['额外保障', (product) => product.additional],
]

/**
 * The first group has no title and so no band. Premiums go through `withUnit`, which writes a
 * zero; the values by year go through `amount`, which shows a zero as `--`.
 */
export function criticalIllnessGroups(products: readonly CriticalIllnessDetail[]): TableGroup[] {
  const currency = placeCurrency(products.map(({ currencyType }) => currencyType))
  // This is a string even without products, so the example group keeps its band when the text is
  // empty.
  const exampleTitle = (products[0]?.premiumCase ?? '') + currency.inTitle

  // The type of `value` is limited to two names so that the compiler can check each field name put
  // together below.
  const valuesByYear = (value: 'surrenderValue' | 'deathInsurance') =>
    Years.map(([title, year]): RowForm<CriticalIllnessDetail> => [
      title,
      (product) => amount(product[`${value}${year}E2`], currency.afterAmount(product.currencyType)),
    ])

  return [
    groupOf(products, { module: ModuleName.basicInfo }, criticalIllnessTerms),
    groupOf(products, { module: ModuleName.predict, title: exampleTitle }, [
      ['保费缴费年期', (product) => years(product.paymentPeriod)],
      ['年度化保费', (product) => withUnit(product.apiE2, currencyLabel(product.currencyType))],
      ['总保费', (product) => withUnit(product.totalPremiumE2, currencyLabel(product.currencyType))],
    ]),
    groupOf(
      products,
      { module: ModuleName.surrender, title: titleWith('总退保价值', currency.inTitle) },
      valuesByYear('surrenderValue'),
    ),
    groupOf(
      products,
      { module: ModuleName.totalDeathCompensations, title: titleWith('总身故保障额/危疾保障额', currency.inTitle) },
      valuesByYear('deathInsurance'),
    ),
  ]
}

/** Without the hidden rows, and without the groups that have no row left. */
export const withoutRows = (groups: readonly TableGroup[], hiddenKeys: readonly string[]) =>
  groups
    .map((group) => ({ ...group, rows: group.rows.filter(({ key }) => !hiddenKeys.includes(key)) }))
    .filter(({ rows }) => rows.length > 0)
