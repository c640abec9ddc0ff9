import { memo, useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { NewsFlash } from '@/api/answers/news'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import { hourFormat } from '@/components/format/timeFormats'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { NavigateTo } from '@/features/feed/weShare'
import { useNativeDriver } from '@/platform/animation'
import { useStore } from '@/store/hooks'
import { isAndroidAudit } from '@/store/reviewMode'

const PAUSE = 4000
const ROLL = 400
const LINE_HEIGHT = px(96)

interface Props {
  navigateTo: NavigateTo
  /** Leaves out the line on top. */
  hiddenLine?: boolean
}

/** The five newest flashes, one at a time. */
export const NewsTicker = memo(function NewsTicker({ navigateTo, hiddenLine = false }: Props) {
  const newsList = useStore(({ home }) => home.news.newsList)

  if (isAndroidAudit() || !newsList?.length) return null
  return (
    <View style={styles.block}>
      {!hiddenLine && <View style={styles.line} />}
      <Touchable style={styles.row} onPress={() => navigateTo('NewsList')}>
        <Icon name="home_newsA" size={{ width: '103px', height: '38px' }} />
        <Roll flashes={newsList.slice(0, 5)} />
      </Touchable>
      <View style={[styles.line, styles.inset]} />
    </View>
  )
})

function Roll({ flashes }: { flashes: readonly NewsFlash[] }) {
  // Places are counted on past the last flash, so the first follows it without a seam.
  const [place, setPlace] = useState(0)
  const [position] = useState(() => new Animated.Value(0))
  const rolls = flashes.length > 1

  useEffect(() => {
    const glide = { duration: ROLL, easing: Easings.easeInOut, useNativeDriver, isInteraction: false }
    if (place > 0) Animated.timing(position, { toValue: place, ...glide }).start()
    const timer = rolls ? setTimeout(() => setPlace(place + 1), place === 0 ? PAUSE : ROLL + PAUSE) : undefined
    return () => clearTimeout(timer)
  }, [place, position, rolls])

  return (
    <View style={styles.window}>
      {(place === 0 ? [place] : [place - 1, place]).map((at) => {
        const flash = flashes[at % flashes.length]
        const translateY = position.interpolate({ inputRange: [at, at + 1], outputRange: [0, -LINE_HEIGHT] })
        return (
          <Animated.View key={at} aria-hidden={at !== place} style={[styles.flash, { transform: [{ translateY }] }]}>
            <Text numberOfLines={2} style={styles.text}>
              {hourFormat(flash?.time)} {flash?.content}
            </Text>
          </Animated.View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { backgroundColor: Color.card },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: Color._000_05 },
  inset: { marginHorizontal: '30px' },
  row: { height: '152px', flexDirection: 'row', alignItems: 'center', paddingHorizontal: '30px' },
  window: { flex: 1, height: LINE_HEIGHT, overflow: 'hidden' },
  flash: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  text: { marginLeft: '24px', fontSize: '24px', lineHeight: '36px', color: Color.descTextColor },
})
