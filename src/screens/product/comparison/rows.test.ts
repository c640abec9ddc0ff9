/*
 * Checks how product details become the texts and bars of both comparisons, without rendering
 * anything. Small builders make details with just the fields that matter, and lookups by row key
 * or group title pick out what a test is about. Most cases concern missing and zero values, where
 * the currency label goes, and how lists of unequal length are lined up.
 */
import type { CriticalIllnessDetail, DividendDetail, InsureBasic } from '@/api/answers/product'
import { barsOf, coreRowsOf } from './coreRows'
import { criticalIllnessGroups, dividendGroups, withoutRows, type TableGroup } from './tableRows'

const basic: InsureBasic = { insureId: 1, insureName: '安心', insureType: 'CRITICAL_ILLNESS' }

/**
 * Fields that a test does not pass are absent, not zero, which lets the cases below tell the two
 * apart.
 */
const illness = (fields: Partial<CriticalIllnessDetail> = {}) => ({ basic, currencyType: 'DOLLAR', ...fields })
const dividend = (fields: Partial<DividendDetail> = {}) => ({ basic, prospectusCurrencyType: 'DOLLAR', ...fields })
/**
 * Amounts ending in `E2` are in hundredths. `yearly('b', 200, 300)` gives the periods b1 and b2,
 * which show as 2 and 3.
 */
const yearly = (prefix: string, ...valuesE2: number[]) =>
  valuesE2.map((valueE2, index) => ({ yearPeriod: `${prefix}${index + 1}`, valueE2 }))

/**
 * Gives `undefined` for an unknown key, so a renamed row fails the comparison of its cells.
 */
const rowOf = (groups: TableGroup[], key: string) => groups.flatMap(({ rows }) => rows).find((row) => row.key === key)
/**
 * Title and subtitle are joined, so a currency label is noticed in either of them.
 */
const titlesOf = (groups: TableGroup[]) => groups.map(({ title = '', subtitle = '' }) => title + subtitle)

describe('the detailed table', () => {
  // Zero does not mean the same in every row: a surrender value of 0 shows as "--", a count of 0
  // as "0", and a backdating of 0 months as not applicable, just like a missing one. The unknown
  // currency code in `predict2` adds no label to the amount.
  test.each<[string, Partial<CriticalIllnessDetail>, string]>([
    ['surrender0', { surrenderValueFiveYearsE2: 250 }, '2.5'],
    ['surrender1', { surrenderValueTenYearsE2: 123_456_700 }, '1234567'],
    ['surrender5', { surrenderValueFiftyYearsE2: 0 }, '--'],
    ['totalDeathCompensations3', { deathInsuranceThirtyYearsE2: 1999 }, '19.99'],
    ['totalDeathCompensations4', {}, '--'],
    ['basicInfo2', { policyBackStage: 18 }, '18个月'],
    ['basicInfo2', { policyBackStage: 0 }, '不适用'],
    ['basicInfo2', {}, '不适用'],
    ['basicInfo8', { insuredCriticalNumber: 0 }, '0'],
    ['basicInfo12', { insuredCriticalNumberStr: '58种' }, '58种'],
    ['basicInfo13', { maxInsuranceAmountE2: 300 }, '3%'],
    ['basicInfo13', { maxInsuranceAmountE2: 250 }, '2.5%'],
    ['basicInfo13', {}, '--'],
    ['basicInfo18', { additional: '' }, '--'],
    ['predict0', { paymentPeriod: 20 }, '20年'],
    ['predict0', {}, '--'],
    ['predict1', { apiE2: 300_050 }, '3000.5美元'],
    ['predict2', { totalPremiumE2: 100, currencyType: 'EURO' }, '1'],
    ['predict2', {}, '--'],
  ])('row %s shows %j as %s', (key, fields, text) => {
    expect(rowOf(criticalIllnessGroups([illness(fields)]), key)?.cells).toEqual([text])
  })

  // With one currency the label stands in the titles and the surrender values are bare. With two,
  // the titles lose it and each value carries its own. The yearly premium in `predict1` has its
  // label in both cases.
  test.each([
    ['DOLLAR', ['', '30岁男性美元', '总退保价值(美元)', '总身故保障额/危疾保障额(美元)'], ['3000', '3000'], '3000美元'],
    ['HK_DOLLAR', ['', '30岁男性', '总退保价值', '总身故保障额/危疾保障额'], ['3000美元', '3000港币'], '3000港币'],
  ])('a product in dollars against one in %s', (currencyType, titles, amounts, secondPremium) => {
    const fields = { premiumCase: '30岁男性', apiE2: 300_000, surrenderValueFiveYearsE2: 300_000 }
    const groups = criticalIllnessGroups([illness(fields), illness({ ...fields, currencyType })])

    expect(titlesOf(groups)).toEqual(titles)
    expect(rowOf(groups, 'surrender0')?.cells).toEqual(amounts)
    expect(rowOf(groups, 'predict1')?.cells).toEqual(['3000美元', secondPremium])
  })

  test.each([
    ['HK_DOLLAR', ['保费演算：对比基准为缴费年期5年，年缴保费2.5万港币', '总现金价值(港币)'], ['30', '30']],
    ['DOLLAR', ['保费演算：对比基准为缴费年期5年，年缴保费2.5万', '总现金价值'], ['30港币', '30美元']],
  ])("dividends go by the example's currency: HK_DOLLAR against %s", (prospectusCurrencyType, titles, amounts) => {
    // `currencyType` is dollars for both products throughout, yet the expected texts in the first
    // case say Hong Kong dollars. So the test fails if the rows take their label from that field
    // and not from `prospectusCurrencyType`.
    const fields = {
      currencyType: 'DOLLAR',
      prospectusContributionPeriod: 5,
      prospectusAnnualPremiumE2: 250,
      totalCashValues: yearly('年', 3000),
    }
    const groups = dividendGroups([
      dividend({ ...fields, prospectusCurrencyType: 'HK_DOLLAR' }),
      dividend({ ...fields, prospectusCurrencyType }),
    ])

    expect(titlesOf(groups).slice(0, 2)).toEqual(titles)
    expect(rowOf(groups, 'totalCashValues0')?.cells).toEqual(amounts)
  })

  test('the first of the longest lists titles the rows, and shorter lists end in "--"', () => {
    // The lengths are 1, 2 and 2. The second list is the first of the longest, so its periods b1
    // and b2 become the titles, and c1 and c2 appear nowhere.
    const lists = [yearly('a', 100), yearly('b', 200, 300), yearly('c', 400, 500)]
    // The group at index 0 is the premium example, so it is skipped.
    const [, cashValues] = dividendGroups(lists.map((totalCashValues) => dividend({ totalCashValues })))

    expect(cashValues?.rows).toMatchObject([
      { title: 'b1', cells: ['1', '2', '4'] },
      { title: 'b2', cells: ['--', '3', '5'] },
    ])
  })

  test('a group goes when it has no rows, or all of them are hidden', () => {
    // This dividend has no yearly values, so the groups for them have no rows. The premium example
    // goes because both of its rows are hidden, while `basicInfo` loses one row and stays with
    // five.
    const groups = withoutRows(dividendGroups([dividend()]), ['predict0', 'predict1', 'basicInfo0'])
    expect(groups).toMatchObject([{ module: 'basicInfo', rows: { length: 5 } }])
  })
})

describe('the core comparison', () => {
  // The greater figure gets 50 and the other its share of that: 20 against 30 gives 20 / 30 * 50 =
  // 33.33. `undefined` counts as 1, hence 1 / 4 * 50 = 12.5, while `null` counts as 0. Two nulls
  // are equal and get full halves, which also avoids dividing 0 by 0.
  test.each([
    [7, 7, [50, 50]],
    [20, 30, [33.33, 50]],
    [30, 0, [50, 0]],
    [undefined, 4, [12.5, 50]],
    [null, 4, [0, 50]],
    [null, null, [50, 50]],
  ])('%p against %p gives the bars %j', (left, right, bars) => {
    expect(barsOf(left, right)).toEqual(bars)
  })

  test('without backdating on either side, both bars are empty', () => {
    // One side has 0 and the other nothing at all. `barsOf` alone would take the missing figure as
    // 1 and give [0, 50], a full bar for a product without backdating.
    const [backdating] = coreRowsOf(illness({ policyBackStage: 0 }), illness())
    expect(backdating).toMatchObject({ texts: ['不适用', '不适用'], bars: [0, 0] })
  })

  // In one currency 1500 against 3000 gives 1500 / 3000 * 50 = 25. In two currencies the numbers
  // cannot be weighed, so both bars are 0 and the label moves from the title to the amounts.
  test.each([
    ['DOLLAR', { title: '总保费/美元', texts: ['1500', '3000'], bars: [25, 50] }],
    ['HK_DOLLAR', { title: '总保费', texts: ['1500美元', '3000港币'], bars: [0, 0] }],
  ])('a premium in dollars against one in %s', (currencyType, row) => {
    const rows = coreRowsOf(illness({ totalPremiumE2: 150_000 }), illness({ totalPremiumE2: 300_000, currencyType }))
    // The total premium is the last row, and `toEqual` compares the row as a whole.
    expect(rows.at(-1)).toEqual(row)
  })
})
