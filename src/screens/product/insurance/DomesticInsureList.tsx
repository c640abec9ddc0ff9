/*
 * Lists domestic insurance products by type, with a column of types beside a paged list. The store
 * keeps a separate list for each type, and the selected type decides which one is shown and which
 * one fetchData asks for. Selecting a type also decides whether its list has to load, so a type
 * that already has rows is shown from the store. Pressing a cell opens DomesticDetail with the
 * product's id.
 */
import { memo, useState } from 'react'
import { View } from 'react-native'
import type { DomesticInsure } from '@/api/answers/product'
import { Color } from '@/components/Color'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { EmptyList } from '@/components/states/EmptyList'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { figureFont } from '@/features/products/figureFont'
import { NavigationService } from '@/navigation/NavigationService'
import { ProductFooter, ProductTips } from '@/screens/product/ProductNotices'
import { startingPrice } from '@/screens/product/startingPrice'
import { Tags } from '@/screens/product/Tags'
import { useRole } from '@/screens/product/useRole'
import { EInsureType, type InsureType } from '@/slices/insureTypes'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { InsurerPicture } from './InsurerPicture'
import { TypeTabs } from './TypeTabs'

/**
 * Sets the order of the tabs, and also limits which types get a name tag in the cells. Its first
 * entry is the one selected at the start.
 */
const DOMESTIC_TYPES: readonly InsureType[] = ['CRITICAL_ILLNESS', 'MEDICAL', 'LIFE', 'ACCIDENT']

/** A route of its own, a page of the insurance home, and the product tab of users with an insurance role. */
export default function DomesticInsureList() {
  const lists = useStore((state) => state.product.domesticInsure)
  const { isINSURE } = useRole()
  const dispatch = useDispatch()
  const [insureType, setInsureType] = useState<InsureType>('CRITICAL_ILLNESS')
  // Starts as true, so the first type is requested on mount even if the store already has rows for
  // it.
  const [needsLoad, setNeedsLoad] = useState(true)

  // Both states are set in one press handler, so React renders them together and the new list
  // mounts with the right autoLoad. A type counts as loaded only if it has rows: with 5 stored
  // rows needsLoad is false, while an empty or missing list makes it true.
  function select(type: InsureType) {
    setInsureType(type)
    setNeedsLoad(!lists[type]?.list?.length)
  }

  // One element serves both the end of the list and the empty state, so the notice is shown in
  // either case. Users with the insurance role get the footer, others the tips.
  const notice = isINSURE ? <ProductFooter pageName="pageInsure" /> : <ProductTips />
  // The key remounts the list for each type, so scroll position and loading state do not pass from
  // one type to the next. Row keys use the product id and fall back to the index where it is
  // missing.
  return (
    <TypeTabs types={DOMESTIC_TYPES} selected={insureType} onSelect={select}>
      <BaseListComponent
        key={insureType}
        dataList={lists[insureType]?.list}
        paging={lists[insureType]}
        autoLoad={needsLoad}
        fetchData={(load) =>
          dispatch(Actions.product.fetchDomesticInsureList({ ...load, showLoading: false, insureType }))
        }
        keyExtractor={({ basic }, index) => String(basic?.insureId ?? index)}
        renderItem={({ item }) => <DomesticInsureCell product={item} />}
        contentContainerStyle={styles.list}
        ListFooterComponent={notice}
        ListEmptyComponent={
          <View>
            <EmptyList desc="暂无产品" />
            {notice}
          </View>
        }
      />
    </TypeTabs>
  )
}

/**
 * With memo, a cell is drawn again only when its product object changes, not whenever another page
 * is added.
 */
const DomesticInsureCell = memo(function DomesticInsureCell({ product }: { product: DomesticInsure }) {
  const { basic, desc, imageUrl, minPremiumE2 } = product
  // The check comes before the lookup, so a product without basic or with a type outside the four,
  // such as DIVIDEND, gets no type name instead of failing on the lookup.
  const typeName = DOMESTIC_TYPES.includes(basic?.insureType) ? EInsureType[basic.insureType].name : undefined

  return (
    <Touchable
      style={styles.cell}
      onPress={() => NavigationService.navigate('DomesticDetail', { insureId: basic?.insureId })}
    >
      <InsurerPicture imageUrl={imageUrl} companyName={basic?.companyName} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {basic?.insureName}
        </Text>
        <Tags tags={[typeName]} color={Color.lightTextColor} style={styles.tag} />
        {Boolean(desc) && <Text style={styles.desc}>{desc}</Text>}
        <Text style={[figureFont, styles.price]}>{startingPrice(minPremiumE2)}</Text>
      </View>
    </Touchable>
  )
})

/**
 * The left space is a margin, not padding, so the dividing line starts 30px in, level with the
 * picture.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: '60px' },
  cell: {
    flexDirection: 'row',
    gap: '30px',
    marginLeft: '30px',
    paddingVertical: '30px',
    paddingRight: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#D8D8D8',
  },
  texts: { flex: 1 },
  title: { fontSize: '32px', lineHeight: '47px', fontWeight: '600', color: Color.defaultTextColor },
  tag: { marginTop: '8px', marginBottom: '20px' },
  desc: { fontSize: '24px', lineHeight: '30px', color: Color._000_45 },
  price: { paddingVertical: '10px', fontSize: '28px', lineHeight: '40px', fontWeight: '800', color: Color._f2610a },
})
