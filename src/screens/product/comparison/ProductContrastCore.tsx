/*
 * Shows two products in a scrolling page, and keeps a second copy of the same content off screen
 * for saving to the camera roll. The state holds two ids, and the details behind them are read
 * from the store on each render, so a swap changes just an id. `Names` and `Rows` draw both copies
 * from the same `pair`, which keeps the picture equal to the page. One scroll offset drives the
 * fade between the big header in the page and the small one on top of it.
 */
import { Image } from 'expo-image'
import { useRef, useState } from 'react'
import { Animated, View, type ViewInstance } from 'react-native'
import type { CriticalIllnessDetail, InsureListItem } from '@/api/answers/product'
import bigVS from '@/assets/product/bigVS.png'
import smallVS from '@/assets/product/smallVS.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { BottomBar } from '@/components/buttons/BottomBar'
import { Color } from '@/components/Color'
import { fadeIn, fadeOut, useFadeSnap, type FadeRange } from '@/components/headers/fades'
import { OffScreen } from '@/components/pictures/OffScreen'
import { scrollDefaults } from '@/components/ScrollView'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { onSaveToCameraRoll } from '@/features/share/viewShots'
import { NavigationService } from '@/navigation/NavigationService'
import { useScrollOffset } from '@/platform/scrollOffset'
import { useStore } from '@/store/hooks'
import { CoreAdvantageCell, CoreProgressCell } from './coreCells'
import { coreRowsOf } from './coreRows'
import { MIN_PRODUCTS } from './limits'
import { PictureBanner } from './PictureBanner'

/**
 * The order matters: `Names` maps over it, so the left product comes first in the header's row.
 */
const SIDES = ['left', 'right'] as const
type Side = (typeof SIDES)[number]
type Pair = Record<Side, CriticalIllnessDetail>

/** How far the page scrolls until the small header is fully there. */
const FADE_DISTANCE = px(202)
/**
 * Shared by the snap and by both fades, so that the big header's texts go over the same stretch in
 * which the small header comes.
 */
const FADE_RANGE: FadeRange = [0, FADE_DISTANCE]

interface Props {
  /** All products of the comparison. Each has its details in the store. */
  insureIdList: readonly number[]
  /** The pair that the page starts with. */
  leftInsureId: number
  rightInsureId: number
  /** The user has put another product on one side. */
  onChange(): void
}

/** Two critical-illness products face to face. */
export function ProductContrastCore({ insureIdList, leftInsureId, rightInsureId, onChange }: Props) {
  // The props only seed this state. Later changes to `leftInsureId` or `rightInsureId` do not move
  // the pair; a new pair needs a new mount.
  const [ids, setIds] = useState({ left: leftInsureId, right: rightInsureId })
  const left = useStore((state) => state.product.criticalIllnessDetailObj?.[ids.left])
  const right = useStore((state) => state.product.criticalIllnessDetailObj?.[ids.right])
  const [scrollY, onScroll] = useScrollOffset(FADE_DISTANCE)
  useFadeSnap(scrollY, FADE_RANGE)
  // Points at the off-screen copy, not at the scrolling page, so the picture holds all rows
  // however far the user has scrolled.
  const picture = useRef<ViewInstance>(null)

  // Offers the products of the comparison that are on neither side. With the ids 1, 2 and 3, and 1
  // against 2 on show, `addedList` is [1, 2] and `owerList` is [3]. The choice comes back through
  // `addCallback`.
  function openChooser(side: Side) {
    const addedList = [ids.left, ids.right]
    const owerList = insureIdList.filter((id) => !addedList.includes(id))
    function addCallback({ insureId }: InsureListItem) {
      // Only the chosen side is replaced; the spread keeps the other product where it is.
      setIds({ ...ids, [side]: insureId })
      onChange()
    }
    NavigationService.navigate('AddProductList', { addedList, owerList, insureType: 'CRITICAL_ILLNESS', addCallback })
  }

  // Must stay below the hooks, which have to run in the same order on every render. Nothing is
  // drawn until both details are in the store.
  if (!left || !right) return null

  const pair = { left, right }
  // With just `MIN_PRODUCTS` products both are on show already and the chooser would have none to
  // offer, so the links are left out.
  const onChangeSide = insureIdList.length > MIN_PRODUCTS ? openChooser : undefined
  // The opacity follows the whole range, while the shift below is over after the first unit of
  // scrolling: offset 0 gives `-FADE_DISTANCE`, 0.5 gives half of that, and 1 or more gives 0. So
  // the small header is in its place before it can be seen well, and cannot catch taps meant for
  // the big one at the top of the page.
  const { opacity } = fadeIn(scrollY, FADE_RANGE)
  // Out of reach while it is invisible.
  const translateY = scrollY.interpolate({ inputRange: [0, 1], outputRange: [-FADE_DISTANCE, 0], extrapolate: 'clamp' })

  return (
    <View style={styles.page}>
      <OffScreen ref={picture} style={styles.content}>
        <PictureBanner kind="core" />
        <Names pair={pair} />
        <Rows pair={pair} />
      </OffScreen>
      <Animated.ScrollView
        {...scrollDefaults}
        scrollEventThrottle={10}
        contentContainerStyle={styles.content}
        onScroll={onScroll}
      >
        <Names pair={pair} onChangeSide={onChangeSide} textStyle={fadeOut(scrollY, FADE_RANGE)} />
        <Rows pair={pair} />
      </Animated.ScrollView>
      <Animated.View aria-hidden style={[styles.sticky, { opacity, transform: [{ translateY }] }]}>
        <Names isSmall pair={pair} onChangeSide={onChangeSide} />
      </Animated.View>
      <BottomBar>
        <BlockButton text="保存图片到相册" btnCellStyle={styles.save} onPress={() => onSaveToCameraRoll(picture)} />
      </BottomBar>
    </View>
  )
}

/**
 * The off-screen copy passes neither `onChangeSide` nor `textStyle`, so the picture has no links
 * and its names do not fade with the scrolling.
 */
interface NamesProps {
  pair: Pair
  isSmall?: boolean
  /**
   * Without it no link is drawn on either side.
   */
  onChangeSide?(side: Side): void
  /** The big header's texts give way to those of the small one, below which they can still be seen. */
  textStyle?: ReturnType<typeof fadeOut>
}

/**
 * Serves as both headers. In the big one the link is placed absolutely at the foot, so that it
 * does not push the name off centre; in the small one it stands beside the name, which shrinks to
 * leave it room. The image comes first because later siblings are painted over it.
 */
function Names({ pair, isSmall, onChangeSide, textStyle }: NamesProps) {
  return (
    <View style={isSmall ? styles.smallHeader : styles.bigHeader}>
      <Image source={isSmall ? smallVS : bigVS} style={StyleSheet.absoluteFill} />
      {SIDES.map((side) => (
        <Animated.View key={side} style={[styles.side, isSmall && styles.smallSide, textStyle]}>
          <Text numberOfLines={isSmall ? 1 : 3} style={[styles.name, isSmall && styles.smallName]}>
            {pair[side].basic.insureName}
          </Text>
          {onChangeSide && (
            <Touchable hitSlop={slop(24)} style={!isSmall && styles.foot} onPress={() => onChangeSide(side)}>
              <Text style={styles.link}>更改</Text>
            </Touchable>
          )}
        </Animated.View>
      ))}
    </View>
  )
}

/**
 * Rows with figures to weigh come first, then those with plain text. The titles are the keys, so
 * `coreRowsOf` must not return two rows with the same title.
 */
function Rows({ pair: { left, right } }: { pair: Pair }) {
  return (
    <>
      {coreRowsOf(left, right).map((row) => (
        <CoreProgressCell key={row.title} row={row} />
      ))}
      <CoreAdvantageCell
        title="保费缴费年期/投保年龄"
        leftDesc={left.paymentAgeRange}
        rightDesc={right.paymentAgeRange}
      />
      <CoreAdvantageCell title="额外升级保障" leftDesc={left.upgradeSupport} rightDesc={right.upgradeSupport} />
      <CoreAdvantageCell
        title="多重危疾权益"
        leftDesc={left.multipleDiseaseRights}
        rightDesc={right.multipleDiseaseRights}
      />
    </>
  )
}

/**
 * `page` clips its overflow because the small header waits above the top edge while the page is at
 * offset 0. `sticky` is taken out of the layout, so the header covers the scrolling rows and does
 * not push them down.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card, overflow: 'hidden' },
  content: { paddingBottom: '60px' },
  sticky: { position: 'absolute', top: 0, right: 0, left: 0 },
  bigHeader: {
    height: '280px',
    flexDirection: 'row',
    gap: '130px',
    paddingHorizontal: '30px',
    backgroundColor: '#A794A8',
  },
  smallHeader: {
    height: '88px',
    flexDirection: 'row',
    gap: '90px',
    paddingHorizontal: '20px',
    backgroundColor: '#A794A8',
  },
  side: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  smallSide: { flexDirection: 'row', gap: '12px' },
  foot: { position: 'absolute', bottom: '24px' },
  name: { fontSize: '32px', lineHeight: '46px', fontWeight: 'bold', textAlign: 'center', color: Color._fff },
  smallName: { flexShrink: 1, fontSize: '26px' },
  link: { fontSize: '24px', textDecorationLine: 'underline', color: Color._fff_85 },
  save: { flex: 1 },
})
