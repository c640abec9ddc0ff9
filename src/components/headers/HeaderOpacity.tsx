/*
 * Lays a transparent header over a page and ties its look to the scroll offset that the page
 * passes in. Two fades are derived from that one value: the icons made for the picture go first,
 * then the title bar and the dark icons come. `useFadeSnap` moves the same value when scrolling
 * stops halfway, so all the layers settle together. The earnings bubble runs on a timer of its own
 * and does not depend on the scroll.
 */
import { useRoute } from '@react-navigation/native'
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { HEADER_HEIGHT, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { fadeIn, fadeOut, useFadeSnap } from './fades'
import { ShareEarnBadge, useBubble } from './ShareEarnBadge'

interface Props {
  /** How far the screen has scrolled. */
  yOffset: Animated.Value
  /** The height of the picture at the top, in device units. */
  imageH: number
  title?: string
  needShare?: boolean
  handleShare?(): void
  /**
   * Not enough alone: the bubble also needs a `showIncome` above zero, and `ShareEarnBadge` hides
   * itself from users who may not earn.
   */
  showSharePop?: boolean
  /** What a share earns, in yuan. */
  showIncome?: number
}

/** The header over a page that begins with a picture. Its title bar fades in as the picture scrolls away. */
export function HeaderOpacity({ yOffset, imageH, title, needShare, handleShare, showSharePop, showIncome = 0 }: Props) {
  const { key } = useRoute()
  const bubble = useBubble()

  // With a picture of 300 and a header of 100, `fadeStart` is 200: the icons over the picture fade
  // out from 180 to 200, and the bar fades in from 200 to 300. The two sets of icons are therefore
  // never visible at once.
  const fadeStart = imageH - HEADER_HEIGHT
  const overPicture = fadeOut(yOffset, [fadeStart - 20, fadeStart])
  const overPage = fadeIn(yOffset, [fadeStart, imageH])
  // The range spans both fades. In the same example a stop at 230 goes back to 180, and a stop at
  // 240, the exact middle, goes on to 300.
  useFadeSnap(yOffset, [fadeStart - 20, imageH])

  // Both versions of an icon stay mounted, stacked by `absoluteFill`, and only their opacity
  // changes, so scrolling needs no render.
  const renderIcons = (icon: 'back' | 'share', fill: string, backdrop: string) => (
    <>
      <Animated.View style={[styles.iconLayer, { backgroundColor: backdrop }, overPicture]}>
        <Icon name={icon} size="small" fill={fill} />
      </Animated.View>
      <Animated.View style={[styles.iconLayer, overPage]}>
        <Icon name={icon} fill={Color._000} />
      </Animated.View>
    </>
  )

  return (
    <View style={styles.header}>
      <Animated.View testID="title-bar" style={[styles.bar, overPage]}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </Animated.View>
      <Touchable aria-label="返回" hitSlop={HIT_SLOP} style={styles.back} onPress={() => NavigationService.back(key)}>
        {renderIcons('back', Color.defaultTextColor, Color._fff_45)}
      </Touchable>
      {needShare && (
        <Touchable aria-label="分享" hitSlop={HIT_SLOP} style={styles.share} onPress={() => handleShare?.()}>
          {renderIcons('share', Color._fff, Color._000_20)}
        </Touchable>
      )}
      {showSharePop && showIncome > 0 && (
        <Animated.View style={[styles.bubble, bubble]}>
          <ShareEarnBadge price={showIncome} />
        </Animated.View>
      )}
    </View>
  )
}

const HIT_SLOP = slop(48)

/**
 * Shared by both buttons. The 60px side matches the 30px radius of `iconLayer`, which makes the
 * backdrop a full circle.
 */
const button = { position: 'absolute', top: STATUSBAR_HEIGHT + 7, width: '60px', height: '60px' } as const

/**
 * The title's padding of 100px clears the buttons, which reach 25 + 60 = 85px from the left and 20
 * + 60 = 80px from the right. The bubble hangs below the header, over the page, so it must let
 * touches through.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', zIndex: 10, top: 0, right: 0, left: 0, height: HEADER_HEIGHT },
  bar: {
    flex: 1,
    justifyContent: 'center',
    paddingTop: STATUSBAR_HEIGHT,
    paddingHorizontal: '100px',
    backgroundColor: Color.card,
  },
  title: { fontSize: '36px', fontWeight: 'bold', textAlign: 'center', color: Color.defaultTextColor },
  back: { ...button, left: '25px' },
  share: { ...button, right: '20px' },
  iconLayer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', borderRadius: '30px' },
  bubble: { position: 'absolute', right: '20px', bottom: '-70px', pointerEvents: 'none' },
})
