import { Image } from 'expo-image'
import { memo } from 'react'
import { View } from 'react-native'
import type { EstateListItem } from '@/api/answers/estate'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { formatMoneyShort, formatMoneyWhole } from '@/components/format/money'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { figureFont } from '@/features/products/figureFont'
import { NavigationService } from '@/navigation/NavigationService'
import { startingPrice } from '@/screens/product/startingPrice'
import { Tags } from '@/screens/product/Tags'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** Any price, anywhere. */
const NO_FILTER = { minPriceE2: '0', countryId: 0, cityId: 0 }

export default function OverseasPropertyList() {
  const estates = useStore((state) => state.estate.estateList)
  const dispatch = useDispatch()

  return (
    <BaseListComponent
      dataList={estates.list}
      paging={estates}
      fetchData={(load) => dispatch(Actions.estate.fetchEstateList({ ...load, ...NO_FILTER, showLoading: false }))}
      keyExtractor={({ detail }, index) => String(detail?.estateId ?? index)}
      renderItem={({ item }) => (item.detail ? <EstateCard estate={item} /> : null)}
      contentContainerStyle={styles.list}
      emptyText="暂无产品"
    />
  )
}

const EstateCard = memo(function EstateCard({ estate: { detail, roomRange, areaRange } }: { estate: EstateListItem }) {
  const { estateId, estateName } = detail
  const downPayment = formatMoneyShort(detail.downPaymentPercentageE2)
  const rent = formatMoneyWhole(detail.monthlyRentE2, { grouped: true })

  return (
    <Touchable
      activeOpacity={0.8}
      style={styles.card}
      onPress={() => NavigationService.navigate('EstateDetail', { estateId, title: estateName })}
    >
      <Image source={resizeImgUrl(detail.imageLink, 690)} style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {[detail.country?.placeName, estateName].filter(Boolean).join(' | ')}
        </Text>
        <View style={styles.line}>
          {Boolean(detail.roomType) && (
            <Tags tags={[detail.roomType]} color={Color.lightTextColor} borderColor="#D8D8D8" style={styles.tag} />
          )}
          <Text numberOfLines={1} style={styles.note}>
            开发商: {detail.developer ?? '--'}
          </Text>
        </View>
        <Text style={styles.note}>{`${roomRange ?? '--'}居 | ${areaRange ?? '--'}㎡`}</Text>
        <Text style={styles.note}>{`购买首付${downPayment}%，参考月租${rent}元/月`}</Text>
        <Text style={[figureFont, styles.price]}>{startingPrice(detail.minPriceE2)}</Text>
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  list: { paddingTop: '20px' },
  card: {
    flexDirection: 'row',
    gap: '30px',
    marginHorizontal: '30px',
    marginBottom: '30px',
    padding: '30px',
    borderRadius: '8px',
    backgroundColor: Color.card,
  },
  cover: { width: '140px', height: '140px', borderRadius: '8px', backgroundColor: Color.page },
  texts: { flex: 1, gap: '8px' },
  title: { fontSize: '32px', lineHeight: '44px', fontWeight: 'bold', color: Color.defaultTextColor },
  line: { flexDirection: 'row', alignItems: 'center', gap: '16px' },
  tag: { flexShrink: 0 },
  note: { flexShrink: 1, fontSize: '24px', lineHeight: '34px', color: Color._000_45 },
  price: { fontSize: '28px', lineHeight: '40px', fontWeight: '800', color: Color._f2610a },
})
