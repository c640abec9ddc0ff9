/*
 * Presents the benefits of certification as a tall picture cut into slices, under a header that
 * fades with the scroll offset. The bar below depends on the authStatus in the store: PASS shows a
 * plain label, anything else a button that leads to FileImage. The status is requested once a uid
 * is known.
 */
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { Animated, View } from 'react-native'
import applyLabel from '@/assets/master/authentication/4btnCan.png'
import certifiedLabel from '@/assets/master/authentication/4btnHas.png'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { scrollDefaults } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useScrollOffset } from '@/platform/scrollOffset'
import { FadingHeader } from '@/screens/master/FadingHeader'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { promotion } from './promotion'

/**
 * Both header ranges below run from 0 to this distance, so the clear and the solid state change
 * over together instead of one after the other.
 */
const FADE_DISTANCE = px(150)
// Whole units, or hairlines of the background would show between the slices.
const SLICE_HEIGHT = Math.round(px(220))

/** What certification brings, and the way to apply for it. */
export default function Authentication() {
  const uid = useStore(({ user }) => user.uid)
  // A status not yet loaded counts as not certified, so a certified user may see the apply button
  // until the answer arrives.
  const isCertified = useStore(({ masterUser }) => masterUser.authStatus === 'PASS')
  const dispatch = useDispatch()
  const [scrollY, onScroll] = useScrollOffset(FADE_DISTANCE)

  // With uid as a dependency, signing in while the screen is open triggers the request, and a
  // change of account repeats it for the new user. Without a uid nothing is asked.
  useEffect(() => {
    if (uid) dispatch(Actions.masterUser.fetchMasterResult())
  }, [dispatch, uid])

  // The slices can use their index as key because the list is a fixed import that is never
  // reordered. The last slice has its own height, so it must remain last in promotion.
  return (
    <View style={styles.page}>
      <Animated.ScrollView
        {...scrollDefaults}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
        onScroll={onScroll}
      >
        {promotion.map(({ source, text }, index) => (
          <Image
            key={index}
            source={source}
            accessibilityLabel={text}
            contentFit="fill"
            style={index === promotion.length - 1 ? styles.lastSlice : styles.slice}
          />
        ))}
      </Animated.ScrollView>
      <FadingHeader
        scrollY={scrollY}
        clearRange={[0, FADE_DISTANCE]}
        solidRange={[0, FADE_DISTANCE]}
        title="开通认证"
      />
      {isCertified ? (
        <View style={[styles.bar, styles.certifiedBar]}>
          <Image source={certifiedLabel} accessibilityLabel="已完成认证" style={styles.label} />
        </View>
      ) : (
        <Touchable
          aria-label="立即申请认证"
          activeOpacity={0.9}
          onPress={() => NavigationService.navigate('FileImage', { needLogin: true })}
        >
          <LinearGradient colors={['#e7cbaf', '#c39d76']} start={[0, 0]} end={[1, 1]} style={styles.bar}>
            <Image source={applyLabel} style={styles.label} />
          </LinearGradient>
        </Touchable>
      )}
    </View>
  )
}

/**
 * The bar grows by this amount and pads its bottom by the same, so the label keeps a centred area
 * of px(100) on devices with and without a bottom inset.
 */
const barInset = BOTTOM_INSET > 0 ? px(50) : 0

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#29282c' },
  content: { paddingBottom: '10px' },
  slice: { height: SLICE_HEIGHT },
  lastSlice: { height: '365px' },
  bar: { height: px(100) + barInset, alignItems: 'center', justifyContent: 'center', paddingBottom: barInset },
  certifiedBar: { backgroundColor: '#646464' },
  label: { width: '236px', height: '39px' },
})
