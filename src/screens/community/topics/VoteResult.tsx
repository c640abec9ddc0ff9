/*
 * Draws the shares of a vote as two labels over one track, in which a bar grows from each end.
 * `sideAt` maps an option's position to its colour, icon, picture and alignment, so the order of
 * `options` decides who stands left. With `progress`, the opacity and the bar widths follow that
 * animated value and the figures count up on their own timer. Without it, the final state appears
 * at once.
 */
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { TopicOption } from '@/api/answers/topic'
import voteBarLeft from '@/assets/topic/voteBarLeft.png'
import voteBarRight from '@/assets/topic/voteBarRight.png'
import voteLeftIcon from '@/assets/topic/voteLeftIcon.png'
import voteRightIcon from '@/assets/topic/voteRightIcon.png'
import { Color } from '@/components/Color'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

const TRACK_WIDTH = 420
/** The slanted ends of the two bars reach into each other by this much. */
const OVERLAP = 3

/**
 * The bar is pinned to the track's left end while its picture is aligned to the bar's right end.
 * As the bar widens, the slanted end of the picture therefore travels with the moving edge.
 */
const left = {
  color: Color.priceColor,
  icon: voteLeftIcon,
  picture: voteBarLeft,
  label: { alignItems: 'flex-start' },
  bar: { left: 0, alignItems: 'flex-end' },
} as const

/**
 * Mirrors `left`: pinned to the right end, with the picture held at the bar's left edge.
 */
const right = {
  color: Color.themeColor,
  icon: voteRightIcon,
  picture: voteBarRight,
  label: { alignItems: 'flex-end' },
  bar: { right: 0, alignItems: 'flex-start' },
} as const

/**
 * Position 0 is left and any later position is right, so more than two options would pile up on
 * the right.
 */
const sideAt = (index: number) => (index === 0 ? left : right)

interface Props {
  options: readonly TopicOption[]
  /**
   * Undefined when the vote ended without a choice by this user. No option then matches, and
   * neither gets the icon or the prefix.
   */
  selectedId?: number
  /** As this runs from 0 to 1, the result fades in and its bars grow. */
  progress?: Animated.Value
}

/** Each option's share of the votes. It fills the vote bar. */
export function VoteResult({ options, selectedId, progress }: Props) {
  function barWidth({ ratioE2 }: TopicOption) {
    // A share of 60 gives 60 / 100 * 420 + 3 = 255, and one of 40 gives 171. Together that is 426
    // on a track of 420, so the bars cross by 6. A missing share counts as 0 and leaves a sliver
    // of 3, while a full 100 gives 423 and is cut off by the track.
    const width = px(((ratioE2 || 0) / 100) * TRACK_WIDTH + OVERLAP)
    // The product stays bound to `progress`, so the bars grow without a React render per frame. As
    // a width, it needs an animation that runs without the native driver.
    return progress ? Animated.multiply(progress, width) : width
  }

  return (
    <Animated.View style={[styles.result, { opacity: progress ?? 1 }]}>
      {options.map(({ id, optionName, ratioE2 }, index) => {
        const { color, icon, label } = sideAt(index)
        return (
          <View key={id} style={[styles.label, label]}>
            <View style={styles.nameLine}>
              {id === selectedId && <Image source={icon} style={styles.icon} />}
              <Text numberOfLines={1} style={[styles.name, { color }]}>
                {id === selectedId && '我选择'}
                {optionName}
              </Text>
            </View>
            <Text style={[styles.share, { color }]}>{progress ? <CountUp to={ratioE2 || 0} /> : ratioE2 || 0}%</Text>
          </View>
        )
      })}
      <View style={styles.track}>
        {options.map((option, index) => (
          <Animated.View key={option.id} style={[styles.bar, sideAt(index).bar, { width: barWidth(option) }]}>
            <Image source={sideAt(index).picture} style={styles.barPicture} />
          </Animated.View>
        ))}
      </View>
    </Animated.View>
  )
}

/**
 * Counts in steps of 2 every 10 ms, independently of `progress`. For 61 it takes 31 ticks, about
 * 310 ms.
 */
function CountUp({ to }: { to: number }) {
  const [count, setCount] = useState(0)
  // The effect depends on this flag instead of on `count`, so one interval serves the whole count.
  // It is cleared when the flag turns true, and a target of 0 starts none.
  const isDone = count >= to

  useEffect(() => {
    if (isDone) return
    const timer = setInterval(() => setCount((current) => current + 2), 10)
    return () => clearInterval(timer)
  }, [isDone])

  // The step of 2 overshoots odd targets: at 62 of 61, this still shows 61.
  return Math.min(count, to)
}

/**
 * The bar's picture keeps the full track width and is clipped by the bar, so it is uncovered as
 * the bar grows, not stretched.
 */
const styles = StyleSheet.create({
  result: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    gap: '20px',
    paddingTop: '16px',
    paddingHorizontal: '30px',
  },
  label: { flex: 1 },
  nameLine: { maxWidth: '100%', height: '40px', flexDirection: 'row', alignItems: 'center', gap: '8px' },
  icon: { width: '28px', height: '28px' },
  name: { flexShrink: 1, fontSize: '26px' },
  share: { fontSize: '44px', lineHeight: '64px', fontWeight: 'bold' },
  track: {
    position: 'absolute',
    top: '76px',
    left: px((750 - TRACK_WIDTH) / 2),
    width: px(TRACK_WIDTH),
    height: '24px',
    borderRadius: '12px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  bar: { position: 'absolute', top: 0, bottom: 0, overflow: 'hidden' },
  barPicture: { width: px(TRACK_WIDTH), height: '24px' },
})
