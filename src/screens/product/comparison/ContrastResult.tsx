/*
 * Checks the route's params and shows the comparison they describe, as a table or as a pair of
 * products facing each other. Result holds a single useComparison for both pages, so a lock or
 * removal in the table also decides which pair the core page opens with. Params without a
 * comparable type or a usable id end in the gone state, before any comparison is set up.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { idParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { MissingProduct } from '@/screens/product/MissingProduct'
import { rowsOf } from '@/store/merge'
import { comparableType, MAX_PRODUCTS } from './limits'
import { ProductContrastCore } from './ProductContrastCore'
import { ProductContrastDetail } from './ProductContrastDetail'
import { useComparison, type Comparison, type ComparisonParams } from './useComparison'

/**
 * The two page numbers below are indexes into this list, so the order must stay in step with them.
 */
const TABS = ['详细', '核心']
const TABLE_PAGE = 0
const CORE_PAGE = 1

/** Two to five products side by side. Critical-illness products have a second page, for two of them. */
export default function ContrastResult({ route: { params } }: ScreenProps<'ContrastResult'>) {
  const visit = useVisit(params)
  // An id that idParam cannot use becomes an empty array, which flatMap drops. The Set then
  // removes repeats before the cut to the maximum, so a duplicate takes no place: 3, 3, 8 becomes
  // 3, 8.
  const ids = rowsOf(params.insureIdList).flatMap((id) => idParam(id) ?? [])
  const insureIdList = [...new Set(ids)].slice(0, MAX_PRODUCTS)
  const insureType = comparableType(params.insureType)
  const recordId = idParam(params.recordId)

  if (!insureType || insureIdList.length === 0) {
    return (
      <>
        <PageHeader title="保险对比" />
        <GoneState text="对比不存在或已删除" />
      </>
    )
  }
  // A new visit value remounts Result. That is needed because initialPage is read only on mount.
  // Any page number other than the core page's falls back to the table.
  return (
    <Result
      key={visit}
      insureIdList={insureIdList}
      insureType={insureType}
      recordId={recordId}
      initialPage={numberParam(params.initialPage) === CORE_PAGE ? CORE_PAGE : TABLE_PAGE}
    />
  )
}

function Result({ initialPage, ...params }: ComparisonParams & { initialPage: number }) {
  const comparison = useComparison(params)
  const [page, setPage] = useState(initialPage)

  // Dividend products get the table alone, without tabs. This branch comes after the hooks, which
  // must run in the same order on every render.
  if (params.insureType === 'DIVIDEND') {
    return (
      <>
        <PageHeader title="保险对比" />
        <ProductContrastDetail comparison={comparison} />
      </>
    )
  }
  return (
    <TabView
      tabs={TABS}
      page={page}
      onChangeTab={setPage}
      // A sideways drag on the table must move its columns.
      swipeEnabled={page === CORE_PAGE}
      renderTabBar={(bar) => (
        <PageHeader
          title={<CustomTabBar {...bar} hiddenIndicator style={styles.switch} activeTabStyle={styles.activeSegment} />}
        />
      )}
      renderPage={(index) => (
        <View style={styles.page}>
          {index === TABLE_PAGE ? (
            <ProductContrastDetail comparison={comparison} />
          ) : (
            <CorePage comparison={comparison} />
          )}
        </View>
      )}
    />
  )
}

/** The locked product, or else the first, faces the first of the others. */
function CorePage({ comparison: { products, lockedId, status, report, retry } }: { comparison: Comparison }) {
  // With products 5, 7, 9 and 7 locked, 7 faces 5; without a lock, 5 faces 7.
  const ids = products.map(({ insureId }) => insureId)
  const leftId = lockedId ?? ids[0]
  const rightId = ids.find((id) => id !== leftId)

  // Fewer than two different products make no pair, for instance while none has arrived, so the
  // status and a retry are shown instead.
  if (leftId === undefined || rightId === undefined) return <MissingProduct status={status} onRetry={retry} />
  return (
    <ProductContrastCore
      // A change in the table ends a pair that the user has chosen on the page.
      key={[leftId, ...ids].join()}
      insureIdList={ids}
      leftInsureId={leftId}
      rightInsureId={rightId}
      onChange={() => report()}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  switch: { width: '300px', height: '60px', padding: '4px', borderRadius: '30px', backgroundColor: '#EAEAEA' },
  activeSegment: { borderRadius: '26px', backgroundColor: Color.card },
})
