// What lies behind and over the home feed, and follows its scroll offset.
import { useIsFocused } from '@react-navigation/native'
import { memo, useEffect, useState } from 'react'
import { Animated, StatusBar, View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { useFadeSnap } from '@/components/headers/fades'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { emitRocketStateChange } from '@/navigation/rocket'
import { feedTitle } from './homeNavigation'
import { watchDepth } from './watchDepth'

/** The offset at which the title bar has faded in. */
export const TITLE_BAND = STATUSBAR_HEIGHT + px(67)
/** Beyond this scroll offset the bars no longer change. */
export const MAX_BAR_OFFSET = px(3000)
/** For a key visual that names no colour: the white drawer button shows on it before the picture does. */
export const KEY_VISUAL_BACKGROUND = '#33353F'

const fade = (scrollY: Animated.Value, inputRange: number[], outputRange: number[]) => ({
  opacity: scrollY.interpolate({ inputRange, outputRange, extrapolate: 'clamp' }),
})

/** Continues the key visual upwards, for a list that is pulled down beyond its top. */
export function HomeBackdrop({ scrollY, color }: { scrollY: Animated.Value; color?: string }) {
  const backgroundColor = color || KEY_VISUAL_BACKGROUND
  return <Animated.View style={[styles.backdrop, { backgroundColor }, fade(scrollY, [0, px(100)], [1, 0])]} />
}

interface Props {
  scrollY: Animated.Value
  hasKeyVisual: boolean
  /** Where the section title lies in the list, and how high it is; 0 until it is laid out. */
  titlePageY: number
  titleHeight: number
}

/** While scrolling, the tab's title replaces the drawer button, and then the section's title replaces that. */
export const HomeBars = memo(function HomeBars({ scrollY, hasKeyVisual, titlePageY, titleHeight }: Props) {
  const isFocused = useIsFocused()
  const [isNearTop, setNearTop] = useState(true)
  /** The most visible bar. Only it receives touches. */
  const [front, setFront] = useState<'button' | 'title' | 'section'>('button')

  const start = titlePageY - titleHeight
  const hasSection = titleHeight > 0 && start > TITLE_BAND
  useFadeSnap(scrollY, [0, TITLE_BAND])
  useFadeSnap(scrollY, hasSection ? [start, titlePageY] : [0, 0])

  useEffect(() => {
    const handOver = hasSection ? (start + titlePageY) / 2 : Infinity
    const listener = scrollY.addListener(({ value: y }) => {
      setFront(y >= handOver ? 'section' : y >= TITLE_BAND / 2 ? 'title' : 'button')
    })
    return () => scrollY.removeListener(listener)
  }, [scrollY, hasSection, start, titlePageY])

  useEffect(() => watchDepth(scrollY, px(1238), emitRocketStateChange), [scrollY])
  useEffect(() => watchDepth(scrollY, px(50), (isBeyond) => setNearTop(!isBeyond)), [scrollY])

  const layer = (name: typeof front) => [styles.layer, name !== front && styles.untouchable]
  const isOnPicture = hasKeyVisual && isFocused && isNearTop
  const titleFade = hasSection
    ? fade(scrollY, [0, TITLE_BAND, start, titlePageY], [0, 1, 1, 0])
    : fade(scrollY, [0, TITLE_BAND], [0, 1])

  return (
    <>
      <StatusBar barStyle={isOnPicture ? 'light-content' : 'dark-content'} />
      {front === 'button' && <DrawerButton fill={hasKeyVisual ? Color._fff : '#555555'} style={styles.loneButton} />}
      <Animated.View aria-hidden={front !== 'title'} style={[layer('title'), titleFade]}>
        <HomeTitleBar title="获客" />
      </Animated.View>
      {hasSection && (
        <Animated.View
          aria-hidden={front !== 'section'}
          style={[layer('section'), fade(scrollY, [start, titlePageY], [0, 1])]}
        >
          <HomeTitleBar {...feedTitle} />
        </Animated.View>
      )}
    </>
  )
})

function HomeTitleBar({ title, moreTxt, onPress }: { title: string; moreTxt?: string; onPress?(): void }) {
  return (
    <View style={styles.bar}>
      <DrawerButton fill={Color.defaultTextColor} style={styles.barButton} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {Boolean(moreTxt) && (
        <Touchable style={styles.more} onPress={onPress}>
          <Text style={styles.moreText}>{moreTxt}</Text>
          <Icon name="rightArrow" size={{ width: '13px', height: '23px' }} />
        </Touchable>
      )}
    </View>
  )
}

function DrawerButton({ fill, style }: { fill: string; style: StyleProp<ViewStyle> }) {
  return (
    <Touchable aria-label="个人中心" hitSlop={slop(24)} style={style} onPress={NavigationService.openDrawer}>
      <Icon name="home_drawer" fill={fill} size={{ width: '40px', height: '40px' }} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: -STATUSBAR_HEIGHT, width: '750px', height: '579px' },
  loneButton: {
    position: 'absolute',
    top: STATUSBAR_HEIGHT,
    width: '176px',
    height: '76px',
    paddingTop: '24px',
    paddingLeft: '30px',
  },
  layer: { position: 'absolute', top: 0, right: 0, left: 0 },
  untouchable: { pointerEvents: 'none' },
  bar: {
    height: STATUSBAR_HEIGHT + px(88),
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: STATUSBAR_HEIGHT,
    paddingHorizontal: '30px',
    backgroundColor: '#F9F9F9',
  },
  barButton: { width: '50px', zIndex: 1 },
  title: {
    flex: 1,
    paddingRight: '50px',
    fontSize: '36px',
    fontWeight: '600',
    color: Color.defaultTextColor,
    textAlign: 'center',
  },
  more: {
    position: 'absolute',
    right: '30px',
    bottom: 0,
    height: '88px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '12px',
  },
  moreText: { fontSize: '26px', color: Color._000_45 },
})
