/*
 * Checks the product actions against the test back end, from overseas and domestic insurance to
 * comparisons and private funds. The cases look at three things: what was sent, what the store
 * holds afterwards, and whether callbacks run. Several cases repeat a request with a changed
 * answer or a dropped one, to show which data is kept, joined or replaced.
 */
import { EInsureType, InsureTypeEnum } from '@/slices/insureTypes'
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { answer, drop, sentTo } from '@/testing/backEnd'

const { product } = Actions
const dividends = { insureType: 'DIVIDEND', pageNo: 1, pageSize: 20 } as const

describe('overseas insurance', () => {
  test.each([
    ['DIVIDEND', ['DIVIDEND']],
    ['INSURE_TYPE_DEFAULT', ['DIVIDEND', 'CRITICAL_ILLNESS', 'MEDICAL', 'LIFE', 'ACCIDENT']],
  ] as const)('%s asks for %j', async (insureType, insureTypeList) => {
    const { dispatch } = await startStore()
    // The default type is one of the keys here, and the expected request shows that it is not sent
    // as a type of its own.
    const insureTypeObj = { INSURE_TYPE_DEFAULT: {}, ...EInsureType }
    await dispatch(product.fetchInsureList({ ...dividends, insureType, insureTypeObj }))

    expect(sentTo('insure/list')).toEqual([{ insureTypeList, pageNo: 1, pageSize: 20 }])
  })

  test('each type and the chooser have their own pages, and a failure still calls back', async () => {
    const { dispatch, state } = await startStore()
    const callback = jest.fn()
    // The pages are awaited in turn, so the second adds to the first: 20 rows and then 3 give the
    // 23 expected below.
    for (const pageNo of [1, 2]) await dispatch(product.fetchInsureList({ ...dividends, pageNo }))
    // Product 101 is rejected, so the chooser starts with 102 while the DIVIDEND list keeps its
    // own rows.
    await dispatch(product.fetchInsureList({ ...dividends, choose: true, rejectInsureId: ['101'] }))
    drop('insure/list')
    await dispatch(product.fetchInsureList({ ...dividends, insureType: 'LIFE', callback }))

    // Only the dropped request was given the callback, so this one call comes from the failure.
    expect(callback).toHaveBeenCalledTimes(1)
    expect(state().product).toMatchObject({
      insureListData: {
        insureType: 'LIFE',
        LIFE: { isError: true },
        DIVIDEND: { list: { length: 23 }, pageNo: 2, hasMore: false },
      },
      insureChooseListData: { list: { length: 20, 0: { insureId: 102 } }, hasMore: true },
    })
    // Without a payload the action empties the chooser.
    await dispatch(product.setInsureChoose())
    expect(state().product.insureChooseListData).toEqual({})
  })

  test.each([
    ['dividendDetailObj', product.fetchDividendDetail, [101, 102, 103]],
    ['criticalIllnessDetailObj', product.fetchCriticalIllnessDetail, [201, 202, 203]],
    ['hkDetailObj', product.fetchHkDetail, [301, 401, 501]],
  ] as const)('%s keeps every product that has come', async (details, fetch, ids) => {
    const { dispatch, state } = await startStore()
    // The first request takes the second and third id, the next one the first and second. All
    // three must be there at the end. Object.keys returns integer keys in ascending order, so the
    // order of arrival has no effect on the comparison.
    await dispatch(fetch({ insureIdList: ids.slice(1) }))
    await dispatch(fetch({ insureIdList: ids.slice(0, 2) }))

    expect(Object.keys(state().product[details] ?? {})).toEqual(ids.map(String))
  })

  test('a recommended product of an unknown type gets the default one', async () => {
    const { dispatch, state } = await startStore()
    answer('insure/index', { recommendList: [{ insureType: 'LIFE' }, { insureType: 'PET' }] })
    await dispatch(product.fetchInsureIndex())

    const types = state().product.recommendList?.map(({ insureType }) => insureType)
    expect(types).toEqual([InsureTypeEnum.life, InsureTypeEnum.default])
  })

  test('a comparison is saved once, however often it changes', async () => {
    const { dispatch, state } = await startStore({ as: 'adviser' })
    const callback = jest.fn()
    await dispatch(product.compareReport({ insureIdList: [101, 104], callback }))
    // The recordId is the one that the first callback received, which makes this a change of the
    // same comparison.
    await dispatch(product.compareReport({ insureIdList: [101, 104, 105], recordId: 3, callback }))
    await dispatch(product.fetchCompareRecordList())

    expect(callback.mock.calls).toEqual([[3], [3]])
    // Record 3 holds the three products of the later report, and no second record was added for
    // it.
    expect(state().product.recordList).toMatchObject([{ recordId: 3, insureList: { length: 3 } }, {}, {}])
  })
})

describe('domestic insurance', () => {
  test('each type has one request at a time, and a short page ends its list', async () => {
    const { dispatch, state } = await startStore()
    const insureType = 'CRITICAL_ILLNESS'
    // Both requests start together. The stored pageNo of 1 shows that the second was ignored and
    // did not replace the first.
    await dispatch(
      product.fetchDomesticInsureList({ insureType, pageNo: 1 }),
      product.fetchDomesticInsureList({ insureType, pageNo: 2 }),
    )
    expect(state().product.domesticInsure).toMatchObject({ [insureType]: { hasMore: true, pageNo: 1 } })

    await dispatch(product.fetchDomesticInsureList({ insureType, pageNo: 2 }))
    expect(state().product.domesticInsure[insureType]).toMatchObject({ hasMore: false, list: { length: 13 } })
  })

  test('a product does not show the plan of the previous product', async () => {
    const { dispatch, state } = await startStore()
    await dispatch(product.fetchDomesticDetail({ insureId: '1101' }))
    expect(state().product.domesticDetail?.openPlanState).toBe('OPEN_STATE_ON')

    // This answer has no openPlanState, so the strict comparison below fails if the value of
    // product 1101 is carried over.
    answer('insure/domestic_detail', { detail: { shareTitle: '另一款' } })
    await dispatch(product.fetchDomesticDetail({ insureId: 1102 }))
    expect(state().product.domesticDetail).toEqual({ shareTitle: '另一款' })
  })
})

test('the private funds stay after a failure, which calls back too', async () => {
  const { dispatch, state } = await startStore({ as: 'expert' })
  const callback = jest.fn()
  await dispatch(product.fetchSmProductList({ callback }))
  drop('product/private_fund/list_all')
  await dispatch(product.fetchSmProductList({ callback }))

  expect(sentTo('product/private_fund/list_all')[0]).toEqual({ investorChannelId: 'VARNO' })
  // The second request was dropped, so two calls and eight funds show that a failure calls back
  // and removes nothing.
  expect(callback).toHaveBeenCalledTimes(2)
  expect(state().product.smProductList).toHaveLength(8)
})

test('a sign-out clears comparisons and policies, and keeps the products', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  await dispatch(product.fetchInsureList(dividends))
  // Taken after the products have loaded but before the personal lists, so equality after the
  // sign-out proves both halves: the lists are gone and the products remain.
  const before = state().product
  await dispatch(product.fetchCompareRecordList(), product.fetchDomesticInsureManageList())
  expect(state().product).toMatchObject({ recordList: { length: 2 }, domesticInsureManageList: { length: 6 } })

  await dispatch(Actions.user.clear())
  expect(state().product).toEqual(before)
})
