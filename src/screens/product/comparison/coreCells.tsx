// The rows of the core comparison. The left product is orange, the right one blue.
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import type { CoreRow } from './coreRows'
import { orAbsent } from './tableRows'

/** Two figures, and a bar that grows from the centre to each side. */
export function CoreProgressCell({ row: { title, texts, bars } }: { row: CoreRow }) {
  // Both bars start at the centre, and their widths are percentages of the whole track, so 50
  // reaches the edge. For [33.33, 50] the left bar covers 16.67% to 50% of the track and the right
  // one 50% to 100%; [0, 0] leaves the bare track. The centre mark comes last, so that it is
  // painted over the point where the bars meet.
  return (
    <View style={styles.progress}>
      <View style={styles.line}>
        <Text style={[styles.figure, styles.leftFigure]}>{texts[0]}</Text>
        <Text style={styles.label}>{title}</Text>
        <Text style={[styles.figure, styles.rightFigure]}>{texts[1]}</Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.bar, styles.leftBar, { width: `${bars[0]}%` }]} />
        <View style={[styles.bar, styles.rightBar, { width: `${bars[1]}%` }]} />
        <View style={styles.centre} />
      </View>
    </View>
  )
}

/**
 * For rows whose values are text and cannot be weighed: the two descriptions stand side by side
 * without bars. It takes plain props, since there is no `CoreRow` to build for them.
 */
export function CoreAdvantageCell({
  title,
  leftDesc,
  rightDesc,
}: {
  title: string
  /**
   * May be missing, like `rightDesc`. `orAbsent` handles that case, and the box is drawn all the
   * same, so the other side keeps its half of the row.
   */
  leftDesc?: string
  rightDesc?: string
}) {
  // Both boxes have `flex: 1`, which makes them equally wide. A row stretches its children by
  // default, so the shorter text gets a box as tall as the longer one.
  return (
    <View style={styles.advantage}>
      <View style={[styles.line, styles.heading]}>
        <Icon name="product_core" size="tiny" />
        <Text style={styles.title}>{title}</Text>
        <Icon name="product_core" size="tiny" />
      </View>
      <View style={styles.boxes}>
        <View style={[styles.box, styles.leftBox]}>
          <Text style={styles.desc}>{orAbsent(leftDesc)}</Text>
        </View>
        <View style={[styles.box, styles.rightBox]}>
          <Text style={styles.desc}>{orAbsent(rightDesc)}</Text>
        </View>
      </View>
    </View>
  )
}

/**
 * `leftBar` is pinned by its right edge and `rightBar` by its left, which is why a wider bar grows
 * outwards. The bars are out of the layout, so `centre` is the track's only child in the flow and
 * fills its height. The two figures share the space beside the label equally, which keeps the
 * label over the centre mark.
 */
const styles = StyleSheet.create({
  progress: {
    gap: '20px',
    marginHorizontal: '30px',
    paddingVertical: '32px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: '16px' },
  figure: { flex: 1, fontSize: '30px', fontWeight: '600' },
  leftFigure: { color: Color._fe7849 },
  rightFigure: { textAlign: 'right', color: Color._207be4 },
  label: { fontSize: '26px', textAlign: 'center', color: Color._000_65 },
  track: { height: '14px', alignItems: 'center', borderRadius: '7px', backgroundColor: Color._eee, overflow: 'hidden' },
  bar: { position: 'absolute', top: 0, bottom: 0 },
  leftBar: { right: '50%', backgroundColor: Color._fe7849 },
  rightBar: { left: '50%', backgroundColor: Color._207be4 },
  centre: { flex: 1, width: '4px', backgroundColor: Color.card },

  advantage: { gap: '28px', marginTop: '48px', marginHorizontal: '30px' },
  heading: { justifyContent: 'center' },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color._000_85 },
  boxes: { flexDirection: 'row', gap: '20px' },
  box: { flex: 1, padding: '24px', borderTopWidth: '6px' },
  leftBox: { borderColor: Color._fe7849_65, backgroundColor: Color._fe7849_05 },
  rightBox: { borderColor: Color._207be4_65, backgroundColor: Color._207be4_05 },
  desc: { fontSize: '26px', lineHeight: '40px', color: Color._000_65 },
})
