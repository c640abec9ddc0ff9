/*
 * Runs one comparison: it holds the list of product ids and the locked product, loads the details
 * into the store and turns them into table groups. The ids are local state, while the details are
 * read from the store, so a product shows up in the table only once its details have arrived.
 * Adding or removing a product changes the ids first, then reports them for a recorded comparison
 * and tells the listeners of contrast changes.
 */
import { useMemo, useState } from 'react'
import type { Id } from '@/api/answers/common'
import type { InsureBasic, InsureListItem } from '@/api/answers/product'
import { NavigationService } from '@/navigation/NavigationService'
import { useLoadStatus } from '@/screens/product/useLoadStatus'
import { withoutId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import type { ById } from '@/store/slice'
import { EContrastAction, emitContrastChange } from './contrastChange'
import { MAX_PRODUCTS, type ComparableType } from './limits'
import { criticalIllnessGroups, dividendGroups } from './tableRows'

export interface ComparisonParams {
  insureIdList: readonly Id[]
  insureType: ComparableType
  recordId?: Id
}

export type Comparison = ReturnType<typeof useComparison>

/**
 * The result follows the order of `ids`, and an id without stored details is left out.
 */
const recordsOf = <Detail>(details: ById<Detail> | undefined, ids: readonly Id[]) =>
  ids.flatMap((id): Detail[] => (details?.[id] ? [details[id]] : []))

/** The products of a running comparison. Every change goes to the server and to the basket. */
export function useComparison({ insureIdList: initialIds, insureType, recordId }: ComparisonParams) {
  const isDividend = insureType === 'DIVIDEND'
  // Both selectors run whatever the type is, since hooks may not be called conditionally.
  const dividends = useStore((state) => state.product.dividendDetailObj)
  const criticalIllnesses = useStore((state) => state.product.criticalIllnessDetailObj)
  const dispatch = useDispatch()
  // The parameter counts only on the first render; later changes come from `add` and `remove`.
  const [insureIdList, setInsureIdList] = useState(initialIds)
  const [lockedId, setLockedId] = useState<number>()

  const fetchDetails = isDividend ? Actions.product.fetchDividendDetail : Actions.product.fetchCriticalIllnessDetail
  const { status, retry } = useLoadStatus(fetchDetails({ insureIdList, showLoading: true }))

  // Only the products whose details are there.
  const { products, groups, dividendType } = useMemo(() => {
    if (isDividend) {
      const details = recordsOf(dividends, insureIdList)
      const products = details.map(({ basic }) => basic)
      return { products, groups: dividendGroups(details), dividendType: details[0]?.dividendType }
    }
    const details = recordsOf(criticalIllnesses, insureIdList)
    return { products: details.map(({ basic }) => basic), groups: criticalIllnessGroups(details) }
  }, [isDividend, dividends, criticalIllnesses, insureIdList])

  // The default is the list of the current render. `add` and `remove` pass their new list, because
  // the state they have just set is not visible until the next render. Without a `recordId`
  // nothing is sent.
  function report(ids = insureIdList) {
    if (recordId) dispatch(Actions.product.compareReport({ showLoading: false, insureIdList: ids, recordId }))
  }

  function add(product: InsureListItem) {
    const ids = [...insureIdList, product.insureId]
    setInsureIdList(ids)
    report(ids)
    emitContrastChange(EContrastAction.Add, product)
    const stored = isDividend ? dividends : criticalIllnesses
    // Details already in the store need no further request.
    if (!stored?.[product.insureId]) retry()
  }

  function remove(product: InsureBasic) {
    const ids = withoutId(insureIdList, product.insureId)
    setInsureIdList(ids)
    // Otherwise the lock would point to a product that is no longer compared.
    if (product.insureId === lockedId) setLockedId(undefined)
    report(ids)
    emitContrastChange(EContrastAction.Delete, product)
  }

  function openChooser() {
    NavigationService.navigate('AddProductList', {
      addedList: insureIdList,
      insureType,
      dividendType,
      addCallback: add,
    })
  }

  return {
    products,
    groups,
    status,
    isIncomplete: products.length < insureIdList.length,
    canAdd: insureIdList.length < MAX_PRODUCTS,
    lockedId,
    // At most one product is locked. Pressing the locked one frees it, and pressing another moves
    // the lock.
    toggleLock: (insureId: number) => setLockedId(insureId === lockedId ? undefined : insureId),
    openChooser,
    remove,
    report,
    retry,
  }
}
