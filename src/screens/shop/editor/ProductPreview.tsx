/*
 * Draws the product's card as it stands in the editor's state, and a short hint that such a
 * preview can be opened. The preview follows each edit, because it keeps no state and reads the
 * whole product from its prop. The hint plays its animation once after mounting and then calls
 * `onEnd`, so that its owner can take it away. Both share the dark color and the handle, which
 * makes the hint look like the lower end of the real preview.
 */
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, View } from 'react-native'
import previewPlaceHold from '@/assets/shop/previewPlaceHold.png'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useNativeDriver } from '@/platform/animation'
import type { ShopProductUIState } from './customProduct'

export const HEADER_COLOR = '#1D1D1D'
/**
 * The preview and the hint both size their handle with this, so the two look alike.
 */
export const HANDLE_SIZE = { width: '163px', height: '80px' } as const

/** How the product's card will look. It hangs from the editor's header. */
export function ProductPreview({ state, onClose }: { state: ShopProductUIState; onClose(): void }) {
  // A missing cover or name gets a placeholder, so the card keeps its shape while the form is
  // being filled in. The secondary figures stand above the main one, and a hidden reason leaves a
  // note in its place.
  return (
    <View style={styles.preview}>
      <View style={styles.card}>
        <View style={styles.top}>
          <Image source={state.cover ? resizeImgUrl(state.cover, 360) : previewPlaceHold} style={styles.cover} />
          <View style={styles.texts}>
            <View style={styles.heading}>
              <Text numberOfLines={1} style={styles.name}>
                {state.productName || '产品名称'}
              </Text>
              <Text style={styles.tag}>{state.productTypeTxt}</Text>
            </View>
            {state.subIndexArray.map(({ name, value }, index) => (
              <Text key={index} numberOfLines={1} style={styles.figure}>
                {name}: {value}
              </Text>
            ))}
            {state.isOpenMainIndex && (
              <Text numberOfLines={1} style={styles.figure}>
                {state.mainIndexName}: <Text style={styles.mainValue}>{state.mainIndexValue}</Text>
              </Text>
            )}
          </View>
        </View>
        {state.isOpenReason ? (
          <Text numberOfLines={4} style={[styles.figure, styles.reason]}>
            <Text style={styles.reasonLabel}>推荐理由:</Text> {state.reasonTxt}
          </Text>
        ) : (
          <Text style={[styles.figure, styles.noReason]}>已隐藏推荐理由</Text>
        )}
      </View>
      <Touchable aria-label="收起预览" style={styles.handle} onPress={onClose}>
        <Icon name="shop_previewClose" size={HANDLE_SIZE} />
      </Touchable>
    </View>
  )
}

/**
 * A number and not a length string, because the animation calculates with it. The handle takes
 * 80px and its margins 2 × 6px, which leaves 39px of the 131px for the edge of the card.
 */
const HINT_HEIGHT = px(131)

/** The lower edge of the preview slides out from under the header and back, to show that there is one. */
export function ProductFakeAnimationHeader({ onEnd }: { onEnd(): void }) {
  // Created once, by the initializer. It starts one full height above its place, where the
  // window's `overflow: 'hidden'` cuts off all of it.
  const [translateY] = useState(() => new Animated.Value(-HINT_HEIGHT))
  // Lets the effect call the latest `onEnd` without depending on it. As a dependency, a new
  // function on a render would stop the animation and start it over.
  const end = useEffectEvent(onEnd)

  useEffect(() => {
    // `isInteraction: false` keeps the hint from holding back work that waits for interactions to
    // end.
    const slide = (toValue: number, delay: number) =>
      Animated.timing(translateY, { toValue, delay, duration: 300, useNativeDriver, isInteraction: false })
    // Waits 600 ms, slides in for 300, rests for 300 and slides out for 300, so `onEnd` comes
    // after about 1.5 seconds.
    const hint = Animated.sequence([slide(0, 600), slide(-HINT_HEIGHT, 300)])
    // `finished` is false when the animation is stopped, so unmounting in the middle does not call
    // `onEnd`.
    hint.start(({ finished }) => finished && end())
    return () => hint.stop()
  }, [translateY])

  // The window lies over the page, so it lets touches through and is hidden from screen readers.
  return (
    <View aria-hidden style={styles.hintWindow}>
      <Animated.View style={[styles.hint, { transform: [{ translateY }] }]}>
        <LinearGradient colors={[HEADER_COLOR, Color._fff]} style={styles.hintEdge} />
        <Icon name="shop_previewClose" size={HANDLE_SIZE} style={styles.handle} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  preview: { paddingTop: '10px', paddingHorizontal: '30px', backgroundColor: HEADER_COLOR },
  card: { gap: '24px', padding: '30px', borderRadius: '12px', backgroundColor: Color.card },
  top: { flexDirection: 'row', gap: '20px' },
  cover: { width: '180px', height: '102px', borderRadius: '8px' },
  texts: { flex: 1, gap: '8px' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  name: { flexShrink: 1, fontSize: '32px', lineHeight: '44px', fontWeight: 'bold', color: Color._000_85 },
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
  figure: { fontSize: '24px', lineHeight: '36px', color: Color._000_45 },
  mainValue: { fontSize: '28px', fontWeight: 'bold', color: Color._f2610a },
  reason: { paddingTop: '24px', borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  reasonLabel: { fontWeight: 'bold', color: Color._000_85 },
  noReason: {
    paddingVertical: '12px',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Color._ddd,
    borderRadius: '8px',
    textAlign: 'center',
  },
  handle: { alignSelf: 'center', marginVertical: '6px' },
  hintWindow: { position: 'absolute', top: 0, right: 0, left: 0, overflow: 'hidden', pointerEvents: 'none' },
  hint: { height: HINT_HEIGHT, paddingHorizontal: '30px', backgroundColor: HEADER_COLOR },
  hintEdge: { flex: 1, borderBottomLeftRadius: '12px', borderBottomRightRadius: '12px' },
})
