/*
 * Draws a horizontal progress line above a row of labels. The start, the optional middle steps and
 * the end are merged into one list, and a step's index in it decides whether it is ticked, how its
 * label is aligned and how far the bar reaches. Nothing is remembered between renders, so the
 * caller moves the line on by passing another index.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

/** A step's name, and the text beneath it. */
interface Step {
  k: string
  v: string
}

interface Props {
  start: Step
  /**
   * The steps between `start` and `end`, in order; without them the line has two nodes.
   */
  steps?: readonly Step[]
  end: Step
  /** The step that is reached; `start` is 0. */
  currentIndex?: number
  style?: StyleProp<ViewStyle>
}

/** A progress line. Its bar ends half-way between the step that is reached and the next. */
export function Steps({ start, steps = [], end, currentIndex = 0, style }: Props) {
  const nodes = [start, ...steps, end]
  const lastIndex = nodes.length - 1
  // With four nodes and `currentIndex` 1 this is 1.5 / 3, so the bar fills 50%. At the last node
  // `Math.min` holds it to 3 / 3 instead of letting it run past the track. `start` and `end` are
  // required, so `lastIndex` is at least 1 and the division is sound.
  const progress = Math.min(currentIndex + 0.5, lastIndex) / lastIndex

  // `space-between` puts the outer nodes at the very edges, so the outer labels must lean the same
  // way to stand under them.
  function alignmentAt(index: number) {
    if (index === 0) return 'flex-start'
    return index === lastIndex ? 'flex-end' : 'center'
  }

  // The track comes before the nodes so that they are painted over it.
  return (
    <View style={style}>
      <View style={styles.line}>
        <View style={styles.track}>
          <View style={[styles.bar, { width: `${progress * 100}%` }]} />
        </View>
        {nodes.map((_, index) => (
          <View key={index} style={[styles.node, index <= currentIndex && styles.reached]}>
            {index <= currentIndex && <Icon name="tick" fill={Color._fff} size={styles.tick} />}
          </View>
        ))}
      </View>
      <View style={styles.labels}>
        {nodes.map(({ k, v }, index) => (
          <View key={index} style={[styles.label, { alignItems: alignmentAt(index) }]}>
            <Text style={styles.name}>{k}</Text>
            <Text style={styles.detail}>{v}</Text>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * The track is positioned absolutely and so takes no share of the space between the nodes. Its 8px
 * offset centres the 4px bar on the 20px nodes: 8 + 4 + 8.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  track: { position: 'absolute', top: '8px', right: 0, left: 0, backgroundColor: Color.divider },
  bar: { height: '4px', backgroundColor: Color.themeColor },
  node: {
    width: '20px',
    height: '20px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '10px',
    backgroundColor: Color.divider,
  },
  reached: { backgroundColor: Color.themeColor },
  tick: { width: '20px', height: '15px' },
  labels: { flexDirection: 'row', marginTop: '20px' },
  label: { flex: 1, gap: '12px' },
  name: { fontSize: '24px', fontWeight: '500', color: Color.defaultTextColor },
  detail: { fontSize: '20px', lineHeight: '28px', color: Color.lightTextColor },
})
