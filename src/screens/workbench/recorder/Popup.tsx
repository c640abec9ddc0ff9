/*
 * Frames its children in a box at the bottom, with the question in a band at the top and a dark
 * veil behind both. One animated value, progress, runs from 0 (hidden) to 1 (shown) and drives the
 * opacity, both slides and the turn of the close icon. The parent owns isOpen: the frame asks to
 * be closed through onClose, and the end of a completed slide calls onShown or onHidden.
 */
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react'
import { Animated, Pressable, View } from 'react-native'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import { HeaderStatusBar } from '@/components/headers/PageHeader'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET, HEADER_HEIGHT } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { useNativeDriver } from '@/platform/animation'

interface Props {
  quotaTitle?: string
  isOpen: boolean
  /** The overlay, the close button and the back key. */
  onClose(): void
  /** A link, a push or a reset is about to open another screen. */
  onDismiss(): void
  onShown(): void
  /**
   * The frame stays mounted, though invisible, after its closing slide, so the parent has to
   * remove it here.
   */
  onHidden(): void
  children: ReactNode
}

/** The recorder's frame: the question comes down from the top, and the content rises from the bottom. */
export function Popup({ quotaTitle, isOpen, onClose, onDismiss, onShown, onHidden, children }: Props) {
  const [progress] = useState(() => new Animated.Value(0))
  // An effect event reads the latest isOpen and callbacks when the slide ends. As effect
  // dependencies, the parent's inline callbacks would restart the slide on each of its renders.
  const onEnd = useEffectEvent(() => (isOpen ? onShown() : onHidden()))

  useEffect(() => {
    const toValue = isOpen ? 1 : 0
    const slide = Animated.timing(progress, { toValue, duration: 500, easing: Easings.easeOutCubic, useNativeDriver })
    // A stopped slide has finished false and reports nothing. Closing 200 ms into the opening
    // therefore skips onShown, and only onHidden follows.
    slide.start(({ finished }) => finished && onEnd())
    return () => slide.stop()
  }, [isOpen, progress])
  useBackPress(onClose, true, onDismiss)

  // The offset shrinks to 0 as progress reaches 1: with -100, a progress of 0.25 gives a
  // translateY of -75 and an opacity of 0.25.
  const slidingFrom = (offset: number) => ({
    opacity: progress,
    transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [offset, 0] }) }],
  })
  const rotate = progress.interpolate({ inputRange: [0, 1], outputRange: ['135deg', '0deg'] })

  return (
    <View role="dialog" aria-label="语音解答" style={[styles.screen, !isOpen && styles.leaving]}>
      <HeaderStatusBar barStyle="light-content" />
      <Animated.View style={[styles.overlay, { opacity: progress }]}>
        <Pressable testID="overlay" accessible={false} tabIndex={-1} style={styles.veil} onPress={onClose} />
      </Animated.View>
      <Animated.View style={[styles.top, slidingFrom(-100)]}>
        <View style={styles.band}>
          <ScrollView>
            <Text style={styles.title}>{quotaTitle}</Text>
          </ScrollView>
        </View>
        <Touchable aria-label="关闭" activeOpacity={1} hitSlop={slop(20)} style={styles.close} onPress={onClose}>
          <Animated.View style={{ transform: [{ rotate }] }}>
            <Icon name="close" size="small" fill={Color._fff} />
          </Animated.View>
        </Touchable>
      </Animated.View>
      <Animated.View style={[styles.box, slidingFrom(100)]}>{children}</Animated.View>
    </View>
  )
}

/**
 * The leaving style lets taps through during the closing slide, so a second tap cannot call
 * onClose again. The box-none on top lets a tap beside the close button reach the veil.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-between' },
  leaving: { pointerEvents: 'none' },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  veil: { flex: 1, cursor: 'auto' },
  top: { pointerEvents: 'box-none' },
  band: {
    height: px(290) + HEADER_HEIGHT,
    paddingTop: HEADER_HEIGHT,
    paddingBottom: '30px',
    paddingHorizontal: '50px',
    backgroundColor: Color.themeColor,
  },
  title: { fontSize: '32px', lineHeight: '50px', color: Color._fff },
  close: {
    alignSelf: 'flex-end',
    marginTop: -1,
    marginRight: '50px',
    padding: '25px',
    borderBottomLeftRadius: '40px',
    borderBottomRightRadius: '40px',
    backgroundColor: Color.themeColor,
  },
  box: { height: px(650) + BOTTOM_INSET, paddingBottom: BOTTOM_INSET, backgroundColor: Color.card, overflow: 'hidden' },
})
