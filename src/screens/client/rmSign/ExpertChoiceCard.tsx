/*
 * Draws one selectable card for a kind of expert and animates it in two independent ways. On mount
 * it fades in with a bounce, later for cards further along the row. When the parent's `choice` is
 * first set, the card shrinks, drops its picture and takes on smaller text styles. The card holds
 * no selection of its own: a press reports the role to the parent, and the new `choice` comes back
 * as a prop.
 */
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useNativeDriver } from '@/platform/animation'
import type { ExpertRole } from '@/slices/rmSign'
import type { EExperts } from './experts'

interface Props {
  expert: (typeof EExperts)[number]
  index: number
  /** The chosen kind. With the first choice, all cards become small. */
  choice: ExpertRole | undefined
  onItemClick(role: ExpertRole): void
}

/**
 * Converted by `px` because `Animated.Value` needs plain numbers, unlike the style sheet with its
 * strings such as '332px'.
 */
const LARGE_HEIGHT = px(746)
const SMALL_HEIGHT = px(197)

/**
 * Scale steps played one after another, 400 ms in all: over the full size, under it, and back with
 * a smaller swing. The last step must end at 1, or the card would rest at a wrong size.
 */
const bounce = [
  { toValue: 1.08, duration: 150 },
  { toValue: 0.95, duration: 100 },
  { toValue: 1, duration: 80 },
  { toValue: 0.98, duration: 50 },
  { toValue: 1, duration: 20 },
]

export function ExpertChoiceCard({ expert, index, choice, onItemClick }: Props) {
  // True for all the cards at once, whereas `isChosen` holds for the one whose key matches.
  const isSmall = choice !== undefined
  const isChosen = choice === expert.itemKey
  // Staggers the row: index 0 starts after 100 ms, index 1 after 200 ms.
  const entrance = useEntrance(100 * (index + 1))
  const [height] = useState(() => new Animated.Value(LARGE_HEIGHT))

  // Depends on whether there is a choice, not on which one, so switching from one card to another
  // does not restart the shrinking. There is no way back to the large height while the card stays
  // mounted.
  useEffect(() => {
    if (!isSmall) return
    const shrink = Animated.timing(height, { toValue: SMALL_HEIGHT, duration: 300, useNativeDriver: false })
    shrink.start()
    return shrink.stop
  }, [height, isSmall])

  // Two animated views, because a height cannot be driven natively.
  return (
    <Animated.View style={entrance}>
      <Animated.View style={[styles.ground, { height }]}>
        <Touchable
          role="radio"
          aria-checked={isChosen}
          activeOpacity={0.9}
          style={[styles.card, isSmall && styles.smallCard, isChosen && styles.chosenCard]}
          onPress={() => onItemClick(expert.itemKey)}
        >
          <Text style={[styles.recommend, isSmall && styles.smallRecommend]}>{expert.recommend}</Text>
          {!isSmall && <Image source={expert.iconImg} alt="" style={[styles.picture, expert.imgStyle]} />}
          <Text style={[styles.title, isSmall && styles.smallTitle, isChosen && styles.chosenTitle]}>
            {expert.title}
          </Text>
          {isChosen && <Icon name="rmSign_selected" size={styles.badge} style={styles.badge} />}
        </Touchable>
      </Animated.View>
    </Animated.View>
  )
}

/** The style of a card that fades in with a bounce. */
function useEntrance(delay: number) {
  // Created lazily and kept in state, so that re-renders go on using the same animated values.
  const [opacity] = useState(() => new Animated.Value(0))
  const [scale] = useState(() => new Animated.Value(1))

  // The fade and the bounce run in parallel on separate values. Opacity starts at 0, so the card
  // is invisible until its delay has passed.
  useEffect(() => {
    const entrance = Animated.parallel([
      Animated.spring(opacity, { toValue: 1, useNativeDriver }),
      Animated.sequence(bounce.map((step) => Animated.timing(scale, { ...step, useNativeDriver }))),
    ])
    const timer = setTimeout(() => entrance.start(), delay)
    // Covers both moments of leaving: before the delay is over the timer is cleared, and after it
    // the running animation is stopped.
    return () => {
      clearTimeout(timer)
      entrance.stop()
    }
  }, [delay, opacity, scale])

  return { opacity, transform: [{ perspective: 1000 }, { scale }] }
}

const styles = StyleSheet.create({
  ground: { borderRadius: '8px', backgroundColor: Color.card },
  card: {
    flex: 1,
    width: '332px',
    alignItems: 'center',
    paddingTop: '120px',
    borderWidth: '1px',
    borderColor: Color.card,
    borderRadius: '8px',
    overflow: 'hidden',
  },
  smallCard: { paddingTop: '30px' },
  chosenCard: { borderColor: Color.brand, backgroundColor: Color._ffc900_05 },
  recommend: { fontSize: '24px', lineHeight: '36px', fontWeight: 'bold', textAlign: 'center', color: Color._000_65 },
  smallRecommend: { color: Color._000_45 },
  picture: { marginTop: '111px' },
  title: { marginTop: '54px', fontSize: '32px', lineHeight: '46px', fontWeight: 'bold', color: Color._000_85 },
  smallTitle: { marginTop: '16px', color: Color._000_25 },
  chosenTitle: { color: Color.brand },
  badge: { position: 'absolute', top: 0, right: 0, width: '39px', height: '36px' },
})
