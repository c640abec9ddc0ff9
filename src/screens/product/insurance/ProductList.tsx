/*
 * Lists overseas insurance by type, with the type column beside a paged list. Each type has its
 * own entry in the store, holding its rows, its paging state and a flag telling whether it was
 * fetched. The selected type picks the entry to show and goes into every request, and a press on a
 * row opens the detail screen that belongs to the product's type.
 */
import { Image } from 'expo-image'
import { memo, useState } from 'react'
import { View } from 'react-native'
import type { InsureListItem } from '@/api/answers/product'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { EInsureType, isInsureType, type InsureType } from '@/slices/insureTypes'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { InsurerLine, TermLines } from './productLines'
import { TypeTabs } from './TypeTabs'

const PAGE_SIZE = 20
/**
 * Taken from the EInsureType table, so a type added there gets a tab here, in the table's order.
 */
const OVERSEAS_TYPES = Object.values(EInsureType).map(({ code }) => code)

/** Overseas insurance by type: a route of its own, and a page of the insurance home. */
export default function ProductList() {
  const lists = useStore((state) => state.product.insureListData)
  const dispatch = useDispatch()
  const [insureType, setInsureType] = useState<InsureType>('DIVIDEND')
  const [needsLoad, setNeedsLoad] = useState(true)
  // Undefined until the store has an entry for this type, hence the optional reads below.
  const products = lists[insureType]

  // Goes by isFetched, not by the number of rows, so a type marked as fetched is not requested
  // again on selection even if it has no products.
  function select(type: InsureType) {
    setInsureType(type)
    setNeedsLoad(!lists[type]?.isFetched)
  }

  // The list supplies the paging part in load. The fixed fields are spread after it, so they win
  // over fields of the same name.
  function fetchPage(load: PageLoad) {
    const request = { ...load, showLoading: false, insureType, pageSize: PAGE_SIZE, rejectInsureId: [] }
    dispatch(Actions.product.fetchInsureList(request))
  }

  // The key gives each type a list of its own, which starts at the top with its own autoLoad.
  return (
    <TypeTabs types={OVERSEAS_TYPES} selected={insureType} onSelect={select}>
      <BaseListComponent
        key={insureType}
        dataList={products?.list}
        paging={products}
        autoLoad={needsLoad}
        fetchData={fetchPage}
        onEndReachedThreshold={0.2}
        keyExtractor={({ insureId }) => String(insureId)}
        renderItem={({ item }) => <ProductRow product={item} />}
        emptyText="暂无产品"
        ListFooterComponent={<HasMore hasData hasNext={products?.hasMore} />}
      />
    </TypeTabs>
  )
}

/**
 * The check guards the table lookup: a product whose type is not in EInsureType does nothing when
 * pressed. For a known type the table supplies the screen name, and the id and type go along as
 * params.
 */
function openDetail({ insureType, insureId }: InsureListItem) {
  if (isInsureType(insureType)) NavigationService.navigate(EInsureType[insureType].pageName, { insureType, insureId })
}

/**
 * The memo keeps rows already on screen from being drawn again when a further page arrives.
 */
const ProductRow = memo(function ProductRow({ product }: { product: InsureListItem }) {
  return (
    <Touchable style={styles.row} onPress={() => openDetail(product)}>
      <Image source={resizeImgUrl(product.imgLink, 690)} style={styles.picture} />
      <View style={styles.texts}>
        <Text style={styles.name}>{product.insureName}</Text>
        <InsurerLine companyName={product.companyName} />
        <TermLines product={product} />
      </View>
    </Touchable>
  )
})

/**
 * The texts take the width that the 120px picture leaves, and the row's left margin insets its
 * dividing line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: '24px',
    marginLeft: '30px',
    paddingVertical: '30px',
    paddingRight: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#D8D8D8',
  },
  picture: { width: '120px', height: '120px', borderRadius: '8px', backgroundColor: Color.page },
  texts: { flex: 1, gap: '8px' },
  name: { fontSize: '30px', lineHeight: '42px', fontWeight: 'bold', color: Color.defaultTextColor },
})
