import { useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { HEADER_HEIGHT, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useNativeDriver } from '@/platform/animation'
import { ShareEarnBadge } from './ShareEarnBadge'

interface Props {
  /** How far the screen has scrolled. */
  yOffset: Animated.Value
  /** The height of the picture at the top, in device units. */
  imageH: number
  title?: string
  needShare?: boolean
  handleShare?(): void
  showSharePop?: boolean
  /** What a share earns, in yuan. */
  showIncome?: number
}

/** Lies over a page that begins with a picture: its buttons float at first, and a title bar comes as the picture goes. */
export function HeaderOpacity({ yOffset, imageH, title, needShare, handleShare, showSharePop, showIncome = 0 }: Props) {
  const { key } = useRoute()
  const bubble = useBubble()

  const turn = imageH - HEADER_HEIGHT
  const fade = (inputRange: number[], outputRange: number[]) => ({
    opacity: yOffset.interpolate({ inputRange, outputRange, extrapolate: 'clamp' }),
  })
  const overPicture = fade([turn - 20, turn], [1, 0])
  const overPage = fade([turn, imageH], [0, 1])

  const faces = (icon: 'back' | 'share', fill: string, backdrop: string) => (
    <>
      <Animated.View style={[styles.face, { backgroundColor: backdrop }, overPicture]}>
        <Icon name={icon} size="small" fill={fill} />
      </Animated.View>
      <Animated.View style={[styles.face, overPage]}>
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
      <Touchable aria-label="返回" hitSlop={reach} style={styles.back} onPress={() => NavigationService.back(key)}>
        {faces('back', Color.defaultTextColor, Color._fff_45)}
      </Touchable>
      {needShare && (
        <Touchable aria-label="分享" hitSlop={reach} style={styles.share} onPress={() => handleShare?.()}>
          {faces('share', Color._fff, Color._000_20)}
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

const reach = slop(48)

/** The style of a bubble that drops in once, a second after the page opens, and stays for five. */
function useBubble() {
  const [shown] = useState(() => new Animated.Value(0))

  useEffect(() => {
    const fade = (toValue: number, delay: number) =>
      Animated.timing(shown, { toValue, delay, duration: 1000, useNativeDriver, isInteraction: false })
    const visit = Animated.sequence([fade(1, 1000), fade(0, 5000)])
    visit.start()
    return () => visit.stop()
  }, [shown])

  return {
    opacity: shown,
    transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [-10, 0] }) }],
  }
}

const button = { position: 'absolute', top: STATUSBAR_HEIGHT + 7, width: '60px', height: '60px' } as const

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
  face: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', borderRadius: '30px' },
  bubble: { position: 'absolute', right: '20px', bottom: '-70px', pointerEvents: 'none' },
})
