/*
 * Lays out a product record as a cover beside its texts, with the main figure on a line below. The
 * record may be partial, so the parts cope with missing fields: the tag, the main figure and the
 * secondary rows drop out when they have nothing to show. It holds no state and handles no
 * presses; `ShopProductCell` wraps it in a touchable.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { ShopProduct } from '@/api/answers/shop'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { EOptimizationType } from './shopKinds'

/** The upper part of a product's card: its cover, name, type and key figures. */
export function ProductSummary({ product }: { product: Partial<ShopProduct> }) {
  const { cover, productName, typeName, mainIndexName, mainIndexValue } = product
  // For an overseas product the first secondary value also goes before the name: "Japan" and
  // "Tower A" give "Japan | Tower A". If it is empty, the name stands alone.
  const country = product.platformProductType === EOptimizationType.OverSea && product.secondaryIndexValueOne

  // Without a cover the image has no source and the grey background of `styles.cover` fills its
  // place. `Boolean(...)` keeps an empty string from becoming a bare child of a `View`, where
  // React Native allows no text.
  return (
    <>
      <View style={styles.top}>
        <Image source={cover ? resizeImgUrl(cover, 300) : null} style={styles.cover} />
        <View style={styles.texts}>
          <View style={styles.heading}>
            <Text numberOfLines={1} style={styles.title}>
              {country ? `${country} | ${productName}` : productName}
            </Text>
            {Boolean(typeName) && <Text style={styles.tag}>{typeName}</Text>}
          </View>
          <Figure name={product.secondaryIndexNameOne} value={product.secondaryIndexValueOne} />
          <Figure name={product.secondaryIndexNameTwo} value={product.secondaryIndexValueTwo} />
        </View>
      </View>
      {Boolean(mainIndexName) && (
        <Text numberOfLines={1} style={[styles.figure, styles.main]}>
          {mainIndexName}：<Text style={styles.mainValue}>{mainIndexValue}</Text>
        </Text>
      )}
    </>
  )
}

/**
 * The row disappears only if both parts are empty; with just one of them it still shows, colon
 * included.
 */
function Figure({ name, value }: { name?: string; value?: string }) {
  if (!name && !value) return null
  return (
    <Text numberOfLines={1} style={styles.figure}>
      {name}: {value}
    </Text>
  )
}

/**
 * The left margin of `main` is the cover's 136px plus the 20px gap, 156px in all, which aligns the
 * main figure with the texts. Change the three together.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', gap: '20px' },
  cover: { width: '136px', height: '136px', borderRadius: '8px', backgroundColor: '#A5A5A5' },
  texts: { flex: 1, gap: '12px' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  title: { flexShrink: 1, fontSize: '32px', lineHeight: '44px', fontWeight: 'bold', color: Color._000_85 },
  tag: {
    flexShrink: 0,
    paddingHorizontal: '8px',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color._000_25,
    borderRadius: '4px',
    fontSize: '20px',
    lineHeight: '30px',
    color: Color._000_65,
  },
  figure: { fontSize: '24px', lineHeight: '34px', color: Color._000_45 },
  main: { marginTop: '20px', marginLeft: '156px', lineHeight: '42px' },
  mainValue: { fontSize: '30px', fontWeight: 'bold', color: Color._f2610a },
})
