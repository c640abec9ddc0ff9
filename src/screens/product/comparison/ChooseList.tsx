import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { InsureListItem } from '@/api/answers/product'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { InsurerLine, TermLines } from '@/screens/product/insurance/productLines'
import { TypeTabs } from '@/screens/product/insurance/TypeTabs'
import { isSameId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { getStore } from '@/store/store'
import { COMPARABLE_TYPES, comparableType } from './limits'

export interface ChooserParams {
  /** The products that are in the comparison already. The server leaves them out. */
  addedList?: readonly Id[]
  /** When not empty, only these products are offered. */
  owerList?: readonly Id[]
  /** Without one, the user chooses the type. */
  insureType?: string
  dividendType?: string
  /** Called once, with the product that the user has tapped. */
  addCallback?(product: InsureListItem): void
}

const PAGE_SIZE = 20
const ROWS_PER_SCREEN = 10

function isOffered(product: InsureListItem, { owerList = [], dividendType }: ChooserParams) {
  if (!comparableType(product.insureType)) return false
  if (owerList.length > 0 && !owerList.some((id) => isSameId(id, product.insureId))) return false
  return !dividendType || product.dividendType === dividendType
}

/** Picks one product for a comparison. */
export default function ChooseList({ route: { params }, navigation }: ScreenProps<'AddProductList'>) {
  const { addedList = [], owerList = [], addCallback } = params
  const fixedType = comparableType(params.insureType)
  const stored = useStore((state) => state.product.insureChooseListData)
  const dispatch = useDispatch()
  const [chosenType, setChosenType] = useState(fixedType ?? COMPARABLE_TYPES[0])
  const insureType = fixedType ?? chosenType

  const products = (stored.list ?? []).filter((product) => isOffered(product, params))
  const hasAllWanted = owerList.length > 0 && products.length >= owerList.length
  const hasMore = Boolean(stored.hasMore) && !hasAllWanted

  function fetchPage(load: Partial<PageLoad> & { pageNo: number }) {
    // What is stored may be of another type, or of the last time that the chooser was open.
    if (load.showLoading) dispatch(Actions.product.setInsureChoose())
    const request = { ...load, showLoading: false, insureType, pageSize: PAGE_SIZE, rejectInsureId: addedList }
    dispatch(Actions.product.fetchInsureList({ ...request, choose: true }))
  }

  function pick(product: InsureListItem) {
    if (!navigation.isFocused()) return
    addCallback?.(product)
    NavigationService.dismiss('AddProductListStack')
  }

  // The narrowing happens here, so a whole page may add no row, and the user cannot scroll on to ask for the next.
  const needsNextPage = hasMore && products.length < ROWS_PER_SCREEN
  const fetchNextPage = useEffectEvent(() => {
    // Read anew: the list's own first load may have emptied the record since this render.
    const { pageNo, isFetching } = getStore()?.getState().product.insureChooseListData ?? {}
    if (pageNo && !isFetching) fetchPage({ pageNo: pageNo + 1, isLoadMore: true })
  })
  useEffect(() => {
    if (needsNextPage) fetchNextPage()
  }, [needsNextPage, stored.pageNo])

  useEffect(() => () => void dispatch(Actions.product.setInsureChoose()), [dispatch])

  return (
    <TypeTabs types={fixedType ? [fixedType] : COMPARABLE_TYPES} selected={insureType} onSelect={setChosenType}>
      <BaseListComponent
        key={[insureType, ...addedList].join()}
        dataList={products}
        paging={{ ...stored, hasMore }}
        fetchData={fetchPage}
        pullToRefresh={false}
        onEndReachedThreshold={0.2}
        keyExtractor={({ insureId }) => String(insureId)}
        renderItem={({ item }) => <ProductRow product={item} onPress={() => pick(item)} />}
        emptyText="暂无产品"
        ListFooterComponent={<HasMore hasData hasNext={hasMore} />}
      />
    </TypeTabs>
  )
}

function ProductRow({ product, onPress }: { product: InsureListItem; onPress(): void }) {
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <Text style={styles.name}>{product.insureName}</Text>
      <InsurerLine companyName={product.companyName} />
      <View style={styles.details}>
        <Image source={resizeImgUrl(product.imgLink, 690)} style={styles.picture} />
        <TermLines product={product} />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    gap: '8px',
    marginLeft: '30px',
    paddingVertical: '30px',
    paddingRight: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#D8D8D8',
  },
  name: { fontSize: '30px', lineHeight: '42px', fontWeight: 'bold', color: Color.defaultTextColor },
  details: { flexDirection: 'row', gap: '24px', marginTop: '8px' },
  picture: { width: '108px', height: '108px', borderRadius: '12px', backgroundColor: Color.page },
})
